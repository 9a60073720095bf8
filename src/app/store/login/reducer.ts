import { inject } from '@angular/core';
import { createReducer, on } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { TokenProvider } from '../../core/token.provider';
import { GaStatus } from '../../services/ga-status';
import { UnlockActions } from '../unlock/actions';
import { LoginActions, RememberedLogin } from './actions';

export interface LoginState extends RememberedLogin {
  /** The token opens everything. Until then it only leads to the next step of the login. */
  accepted: boolean;
  /** Ties a captcha to the requests that answer it. */
  deviceID: string;
  captcha?: string;
  status: GaStatus;
  qrCode: string;
  userName: string;
  secretKey: string;
  domain: string;
}

const now = () => String(Date.now());

const initial: LoginState = {
  username: null,
  password: null,
  token: null,
  accepted: false,
  deviceID: now(),
  status: GaStatus.NO_GOOGLE,
  qrCode: '',
  userName: '',
  secretKey: '',
  domain: '',
};

/** The slice as the store starts: with what the device remembers. */
export function rememberedLogin(): LoginState {
  return withRemembered(initial, inject(TokenProvider).remembered());
}

/** Only a token that was accepted is ever stored. */
const withRemembered = (state: LoginState, remembered: RememberedLogin) => ({
  ...state,
  ...remembered,
  accepted: remembered.token !== null,
});

export const loginReducer = createReducer(
  initial,
  on(LoginActions.LoadSuccess, (state, { payload }) => withRemembered(state, payload)),
  on(LoginActions.ChangeUsername, (state, { payload }) => ({ ...state, username: payload })),
  on(LoginActions.ChangePwd, (state, { payload }) => ({ ...state, password: payload })),
  on(LoginActions.ChangeCaptcha, (state, { payload }) => ({ ...state, captcha: payload })),
  on(LoginActions.ChangeDeviceID, (state, { payload }) => ({ ...state, deviceID: payload })),
  on(LoginActions.LoginSuccess, (state, { payload }) => ({
    ...state,
    token: payload.token,
    accepted: false,
    status: payload.status,
    qrCode: payload.qrCode,
    userName: payload.username,
    secretKey: payload.secretKey,
    domain: payload.domain,
    captcha: undefined,
  })),
  on(LoginActions.LoginFail, (state) => ({ ...state, token: null, deviceID: now() })),
  on(LoginActions.VerifySuccess, UnlockActions.UnlockSuccess, (state) => ({ ...state, accepted: true })),
  on(AppActions.SessionEnded, (state) => ({ ...state, password: null, token: null })),
  on(LoginActions.GaAuthenticateSuccess, (state, { payload }) => ({ ...state, token: payload })),
  on(LoginActions.Logout, (state) => ({ ...state, token: null, captcha: undefined, deviceID: now() })),
);
