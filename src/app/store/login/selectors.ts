import { createSelector } from '@ngrx/store';
import { getLoginState } from '../slices';

export const getLoginUsername = createSelector(getLoginState, (login) => login.username);
export const getLoginPassword = createSelector(getLoginState, (login) => login.password);
/** The token of whoever is logged in: the platform has accepted password, code and place. Null for anybody else. */
export const getSession = createSelector(getLoginState, ({ accepted, token }) => (accepted ? token : null));
/** What requests carry, also those of a login that has only begun: nothing else may go by it. */
export const getLoginToken = createSelector(getLoginState, (login) => login.token);
export const getLoginDeviceID = createSelector(getLoginState, (login) => login.deviceID);
