import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** The page on which a deposit method is used. */
export enum PayPageType {
  CARD = 'CARD',
  QR = 'QR',
  H5 = 'H5',
  TRANSFER = 'TRANSFER',
  QR_TRANSFER = 'QR_TRANSFER',
}

/** Deposits. */
@Injectable({ providedIn: 'root' })
export class PayProvider {
  private readonly http = inject(HttpClient);

  getBankList() {
    return this.http.get<ApiResponse<Bank[]>>('app/pay/withdraw/bank/list');
  }

  getBankGroupList() {
    return this.http.get<ApiResponse<BankGroups>>('app/pay/bank/group/list');
  }
}

export interface Bank {
  bankCode: string;
  bankName: string;
  /** 3 an Alipay account, 30 to 40 a wallet address, anything else a bank card. */
  payType: number | string;
}

/** Banks by deposit platform. */
export type BankGroups = Record<string, Pick<Bank, 'bankCode' | 'bankName'>[]>;
