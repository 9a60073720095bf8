import { createAction } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { payload } from '../../core/payload';

/** Proves to the platform who logs in from a new place. */
export interface UnlockRequest {
  bankAccountName: string;
  cardNO: string;
}

export const UnlockActions = {
  CheckUnlock: createAction('[unlock] Check Unlock', payload<UnlockRequest>()),
  Unlock: createAction('[unlock] Unlock', payload<UnlockRequest>()),
  UnlockSuccess: createAction('[unlock] Unlock Success', payload()),
  UnlockFail: createAction('[unlock] Unlock Fail', payload<string>()),
  ResetUnlock: createAction('[unlock] Reset Unlock', payload()),
};

/** The answer of a login's page to a refused location. */
export const openVerifyPage = (verifyMsg: string) =>
  AppActions.NavModal({ page: 'VerifyPage', param: { verifyMsg }, opts: { cssClass: 'verify-modal' } });
