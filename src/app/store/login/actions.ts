import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { LoginAnswer } from '../../services/user.provider';

/** What the device keeps of the last login. */
export interface RememberedLogin {
  username: string | null;
  password: string | null;
  token: string | null;
}

export const LoginActions = {
  Load: createAction('[login] Load', payload()),
  LoadSuccess: createAction('[login] Load Success', payload<RememberedLogin>()),
  LoadFail: createAction('[login] Load Fail', payload()),
  ChangeUsername: createAction('[login] Change Username', payload<string>()),
  ChangePwd: createAction('[login] Change Pwd', payload<string>()),
  ChangeCaptcha: createAction('[login] Change Captcha', payload<string>()),
  ChangeDeviceID: createAction('[login] Change Device ID', payload<string>()),
  CheckLogin: createAction('[login] Check Login', payload()),
  CheckSuccess: createAction('[login] Check Success', payload()),
  Login: createAction('[login] Login', payload()),
  LoginSuccess: createAction('[login] Login Success', payload<LoginAnswer>()),
  LoginFail: createAction('[login] Login Fail', payload<string>()),
  /** Its payload is the back button's floor: 2, or 3 after the authenticator page. */
  Verify: createAction('[login] Verify', payload<number>()),
  VerifySuccess: createAction('[login] Verify Success', payload()),
  VerifyFail: createAction('[login] Verify Fail', payload<string>()),
  GaAuthenticate: createAction('[login] Ga Authenticate', payload<string>()),
  GaAuthenticateSuccess: createAction('[login] Ga Authenticate Success', payload<string>()),
  Logout: createAction('[login] Logout', payload()),
};

/** Servers take a captcha once, and draw another for each ID of the device. */
export const anotherCaptcha = () => LoginActions.ChangeDeviceID(String(Date.now()));
