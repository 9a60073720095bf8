import { createReducer, on } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import type { UserInfo } from '../../services/account.provider';
import { LoginActions } from '../login/actions';
import { UserInfoActions } from './actions';

/** No 0: until the server tells them, nobody knows. */
const unknown = { balanceAmount: null, actualWithdrawAmount: null, coinAmount: null };

/** Servers may say null where there is nothing. Here it means that nobody knows. */
function told(user: UserInfo): UserInfo {
  const none = Object.keys(unknown).filter((amount) => user[amount as keyof UserInfo] === null);
  return { ...user, ...Object.fromEntries(none.map((amount) => [amount, 0])) };
}

const initial: UserInfo = {
  userName: '',
  nickname: '',
  bankAccountName: '',
  cashPwdStatus: 0,
  userType: 1,
  rebate: 0,
  mode: null,
  ...unknown,
  minDepositAmount: 0,
  maxDepositAmount: 0,
  minWithdrawAmount: 0,
  maxWithdrawAmount: 0,
  salary: 0,
  dividend: 0,
  dailyDividend: 0,
  pwdQaStatus: 0,
  cardStatus: 0,
  test: false,
  gaSwitch: 0,
  isCrossOpenAccount: 1,
};

export const userInfoReducer = createReducer(
  initial,
  // The next member on this device must not see the last one's data while their own is on its way.
  on(LoginActions.LoginSuccess, () => initial),
  on(UserInfoActions.LoadSuccess, (_, { payload }) => told(payload)),
  on(UserInfoActions.UpdateCashPasswordStatus, (state, { payload }) => ({ ...state, cashPwdStatus: payload })),
  on(UserInfoActions.UpdatePwdQuestionStatus, (state, { payload }) => ({ ...state, pwdQaStatus: payload })),
  on(UserInfoActions.UpdateBalanceAmount, (state, { payload }) => ({ ...state, balanceAmount: payload, actualWithdrawAmount: null })),
  on(AppActions.MoneyMoved, (state) => ({ ...state, ...unknown })),
  on(UserInfoActions.UpdateGaSwitchSuccess, (state, { payload }) => ({ ...state, gaSwitch: payload })),
);
