import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** Their payload is a platform's code. */
export const TransferAccountsActions = {
  OpenGame: createAction('[transfer-accounts] Open Game', payload<string>()),
  OpenGameSuccess: createAction('[transfer-accounts] Open Game Success', payload<string>()),
};
