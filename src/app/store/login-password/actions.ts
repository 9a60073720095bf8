/*
 * The typed form travels inside the actions, from Check to the rules and from Update to the
 * request, while UpdateSuccess carries only the message to show.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** A password form as typed. */
export interface PasswordRequest {
  oldPwd: string;
  newPwd: string;
  againNewPwd: string;
}

export const LoginPasswordActions = {
  Check: createAction('[login-password] Check', payload<PasswordRequest>()),
  Update: createAction('[login-password] Update', payload<PasswordRequest>()),
  UpdateSuccess: createAction('[login-password] Update Success', payload<string>()),
};
