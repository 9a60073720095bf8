/*
 * The form's fields enter the store one at a time through the first four actions; CheckReg and
 * CheckSuccess carry nothing, since the effects read the form from there, and RegSuccess carries
 * the message to show.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const LinkRegActions = {
  LoadRefid: createAction('[link-reg] Load Refid', payload<string>()),
  ChangeUsername: createAction('[link-reg] Change Username', payload<string>()),
  ChangePwd: createAction('[link-reg] Change Pwd', payload<string>()),
  ChangeAgainPwd: createAction('[link-reg] Change Again Pwd', payload<string>()),
  CheckReg: createAction('[link-reg] Check Reg', payload()),
  CheckSuccess: createAction('[link-reg] Check Success', payload()),
  RegSuccess: createAction('[link-reg] Reg Success', payload<string>()),
};
