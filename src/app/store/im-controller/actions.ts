import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** The steps in which the instant-messaging core starts. */
export const ImControllerActions = {
  InitDb: createAction('[im-controller] Init DB', payload<{ token: string; userName: string }>()),
  InitDbSuccess: createAction('[im-controller] Init DB Success', payload<string>()),
  CreateTableSuccess: createAction('[im-controller] Create Table Success', payload<string>()),
  /** True on the first authentication since the socket's client was created or closed. */
  ImLoginSuccess: createAction('[im-controller] Login Success', payload<boolean>()),
};
