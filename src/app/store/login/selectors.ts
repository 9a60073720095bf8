import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { LoginState } from './reducer';

export const getLoginState = createFeatureSelector<LoginState>('login');
export const getLoginUsername = createSelector(getLoginState, (login) => login.username);
export const getLoginPassword = createSelector(getLoginState, (login) => login.password);
export const getLoginToken = createSelector(getLoginState, (login) => login.token);
export const getLoginDeviceID = createSelector(getLoginState, (login) => login.deviceID);
