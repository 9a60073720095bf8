import { createAction } from '@ngrx/store';
import { payload } from '../payload';

/** The signed-in member's account, as the server tells it. Amounts are yuan. */
export interface UserInfo {
  userName: string;
  nickname: string;
  /** Holder of the member's bank accounts, bound once. */
  bankAccountName: string;
  /** 1 when a cash password is bound. */
  cashPwdStatus: number;
  /** Above 0: an agent. */
  userType: number;
  rebate: number;
  mode: number;
  balanceAmount: number;
  actualWithdrawAmount: number;
  minDepositAmount: number;
  maxDepositAmount: number;
  minWithdrawAmount: number;
  maxWithdrawAmount: number;
  salary: number;
  dividend: number;
  dailyDividend: number;
  /** 0 without security questions. */
  pwdQaStatus: number;
  /** 0 without a bank card. */
  cardStatus: number;
  /** May switch between the real and the test servers. */
  test: boolean;
  /** 1 when logins ask for an authenticator code. */
  gaSwitch: number;
  isCrossOpenAccount: number;
  /** Balance in USDT; absent until the server has answered. */
  coinAmount?: number;
}

export const UserInfoActions = {
  Load: createAction('[user-info] LOAD', payload()),
  LoadSuccess: createAction('[user-info] Load Success', payload<UserInfo>()),
  UpdateNickname: createAction('[user-info] Update Nickname', payload<string>()),
  UpdateNicknameSuccess: createAction('[user-info] Update Nickname Success', payload<string>()),
  UpdateNickAccountName: createAction('[user-info] Update Nick Account Name', payload<string>()),
  UpdateNickAccountNameSuccess: createAction('[user-info] Update Nick Account Name Success', payload<string>()),
  UpdateCashPasswordStatus: createAction('[user-info] Update Cash Password Status', payload<number>()),
  UpdatePwdQuestionStatus: createAction('[user-info] Update Pwd Question Status', payload<number>()),
  UpdateBalanceAmount: createAction('[user-info] Update Balance Amount', payload<number>()),
  UpdateGaSwitch: createAction('[user-info] Update GA Switch', payload()),
  UpdateGaSwitchSuccess: createAction('[user-info] Update GA Switch Success', payload<number>()),
};
