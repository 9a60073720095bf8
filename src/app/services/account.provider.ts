import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { path } from '../shared/helpers/path';
import type { UserInfo } from '../store/user-info/actions';
import type { ApiResponse } from './api-response';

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

  getUserInfo() {
    return this.http.get<ApiResponse<UserInfo>>('app/account/user_info');
  }

  updateNickname(nickname: string) {
    return this.http.put<ApiResponse>('app/account/nickname', { nickname });
  }

  updateAccountName(request: { accountName: string }) {
    return this.http.put<ApiResponse>('app/account/account_name/bind', request);
  }

  updateAccountGa(value: number) {
    return this.http.put<ApiResponse>(path`app/account/ga/${value}`, null);
  }

  updateUserPwd(request: PasswordChange) {
    return this.http.put<ApiResponse>('app/account/user_pwd', request);
  }

  /** Binds the first cash password too. */
  updateCashPwd(request: PasswordChange) {
    return this.http.put<ApiResponse>('app/account/cash_pwd', request);
  }

  savePasswordSecurity(request: SecurityRequest) {
    return this.http.put<ApiResponse>('app/account/pwd_qa', request);
  }

  getPwdQuestions() {
    return this.http.get<ApiResponse<SecurityQuestion[]>>('app/account/pwd/question');
  }

  getCardList() {
    return this.http.get<ApiResponse<BankCard[]>>('app/account/card_list');
  }

  createCard(request: CardRequest) {
    return this.http.post<ApiResponse>('app/account/card', request);
  }
}
