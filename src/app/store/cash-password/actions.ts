/*
 * Names the steps by which the cash password is changed or bound. Either way the form sends a
 * check action, the same request goes on under the second action once it has passed, and the
 * success action carries a text.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { PasswordRequest } from '../login-password/actions';

export const CashPasswordActions = {
  CheckUpdate: createAction('[cash-password] Check Update', payload<PasswordRequest>()),
  Update: createAction('[cash-password] Update', payload<PasswordRequest>()),
  UpdateSuccess: createAction('[cash-password] Update Success', payload<string>()),
  CheckBind: createAction('[cash-password] Check Bind', payload<PasswordRequest>()),
  Bind: createAction('[cash-password] Bind', payload<PasswordRequest>()),
  BindSuccess: createAction('[cash-password] Bind Success', payload<string>()),
};
