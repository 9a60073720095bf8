import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
/** Where a member's money is paid out to: a bank card, an Alipay account or a wallet. */
export interface BankCard {
  memberCardID: string | number;
  /** Code of the bank or wallet kind. */
  bankNO: string;
  bankName: string;
  cardNO: string;
  /** 1 for a digital-currency wallet. */
  isCoin: number;
}

export const cardShape: Shape<BankCard> = { bankNO: '', memberCardID: true, bankName: '', cardNO: '', isCoin: Number };

export interface CardRequest {
  cardNO: string;
  bankCode: string | null;
  accountName: string;
  /** As typed. */
  cashPwd: string;
  bankProvince: string;
  bankCity: string;
  bankBranch: string;
}

/** Both passwords are encrypted. */
export interface PasswordChange {
  encrypt: number;
  oldPwd: string;
  newPwd: string;
}

/** The questions are plain, the answers and the cash password encrypted. */
export interface SecurityRequest {
  encrypt: number;
  pwdQ1: string;
  pwdA1: string;
  pwdQ2: string;
  pwdA2: string;
  pwdQ3: string;
  pwdA3: string;
  cashPwd: string;
}

export interface SecurityQuestion {
  id: string | number;
  question: string;
}

/** The member's own account. */
@Injectable({ providedIn: 'root' })
export class AccountProvider {
  private readonly http = inject(HttpClient);

  readonly getUserInfo = () => this.http.get<ApiResponse<UserInfo>>('app/account/user_info');
  readonly updateNickname = (nickname: string) => this.http.put<ApiResponse>('app/account/nickname', { nickname });
  readonly updateAccountName = (request: { accountName: string }) => this.http.put<ApiResponse>('app/account/account_name/bind', request);
  readonly updateAccountGa = (value: number) => this.http.put<ApiResponse>(path`app/account/ga/${value}`, null);
  readonly updateUserPwd = (request: PasswordChange) => this.http.put<ApiResponse>('app/account/user_pwd', request);
  /** Binds the first cash password too. */
  readonly updateCashPwd = (request: PasswordChange) => this.http.put<ApiResponse>('app/account/cash_pwd', request);
  readonly savePasswordSecurity = (request: SecurityRequest) => this.http.put<ApiResponse>('app/account/pwd_qa', request);
  readonly getPwdQuestions = () => this.http.get<ApiResponse<SecurityQuestion[]>>('app/account/pwd/question');
  readonly getCardList = () => this.http.get<ApiResponse<BankCard[]>>('app/account/card_list');
  readonly createCard = (request: CardRequest) => this.http.post<ApiResponse>('app/account/card', request);
}

/** The signed-in member's account, as the server tells it. Amounts are yuan. */
export interface UserInfo {
  userName: string;
  nickname: string;
  /** Holder of the member's bank accounts, bound once. */
  bankAccountName: string;
  /** 1 when a cash password is bound. */
  cashPwdStatus: number | null;
  /** Above 0: an agent. */
  userType: number;
  rebate: number;
  /** Null until the server has told it. */
  mode: number | null;
  /** Amounts are null until the server has told them, and again when money has moved. */
  balanceAmount: number | null;
  actualWithdrawAmount: number | null;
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
  /** Balance in USDT; absent where there is none. */
  coinAmount?: number | null;
}

/** Amounts are shown in whatever form they come. */
export const userInfoShape: Shape<UserInfo> = {
  userName: String,
  nickname: String,
  bankAccountName: String,
  cashPwdStatus: Number,
  userType: Number,
  pwdQaStatus: Number,
  cardStatus: Number,
  gaSwitch: Number,
  isCrossOpenAccount: Number,
};
