import { createSelector } from '@ngrx/store';
import { getUserInfoState } from '../slices';

/** Until then all the rest is a stand-in: nothing of it is shown, and nothing concluded from it. */
export const isUserKnown = createSelector(getUserInfoState, (user) => user.userName !== '');
export const getUserInfoGaSwitch = createSelector(getUserInfoState, (user) => user.gaSwitch);
export const getUserInfoNickname = createSelector(getUserInfoState, (user) => user.nickname ?? '');
export const getUserInfoBankAccountName = createSelector(getUserInfoState, (user) => user.bankAccountName ?? '');
export const getUserInfoCashPwdStatus = createSelector(getUserInfoState, (user) => user.cashPwdStatus ?? 0);
export const getUserInfoRebate = createSelector(getUserInfoState, (user) => user.rebate);
export const getUserInfoTest = createSelector(getUserInfoState, (user) => user.test);

/** What the limits leave of the balance. */
export const getWithdrawableAmount = createSelector(
  (state: object) => getUserInfoState(state).balanceAmount,
  (state: object) => getUserInfoState(state).minWithdrawAmount,
  (state: object) => getUserInfoState(state).maxWithdrawAmount,
  (balance, least, most) => balance && (balance < least ? 0 : Math.min(balance, most)),
);
