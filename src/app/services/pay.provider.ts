import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';

/** The page on which a deposit method is used. */
export enum PayPageType {
  CARD = 'CARD',
  QR = 'QR',
  H5 = 'H5',
  TRANSFER = 'TRANSFER',
  QR_TRANSFER = 'QR_TRANSFER',
}

/** One way to deposit. Its limits are shown, and judged by the server alone. */
export interface PayType {
  pfID: string | number;
  pfName: string;
  payTypeGroupID: string | number;
  payTypeCode: string;
  payTypeName: string;
  pageType: PayPageType;
  minDepositAmount?: number;
  maxDepositAmount?: number;
  /** A share of the amount. */
  depositFee?: number;
  minDepositFeeAmount?: number | null;
  maxDepositFeeAmount?: number | null;
  /** The number 1 draws the cents of each amount. As a text, it does so in a bank transfer alone. */
  randomDecimal?: number | string;
  /** Bonus, as a share of the amount. */
  extraAmount?: number;
  /** Fixed amounts joined by ",". */
  remark?: string | number | null;
}

export interface PayTypeGroup {
  payTypeGroupID: string | number;
  payTypeGroupName: string;
  payTypes: PayType[];
}

export const payTypeGroupsShape: Shape<PayTypeGroup[]> = [
  { payTypeGroupID: true, payTypeGroupName: '', payTypes: [{ pfID: true, payTypeCode: String }, 'pfID'] },
];

export interface DepositRequest {
  pfID: string | number;
  requestAmount: string | number | null;
  payType: string;
  bankCode?: string | null;
  /** The payer's name. */
  remark?: string | null;
}

/** Deposits. */
@Injectable({ providedIn: 'root' })
export class PayProvider {
  private readonly http = inject(HttpClient);

  readonly getPayTypeList = () => this.http.get<ApiResponse>('app/pay/type/pf/list');
  readonly getPayTypeGroupList = () => this.http.get<ApiResponse<PayTypeGroup[]>>('app/pay/type/group/list');
  /** What the answer holds depends on the method: an address, the text of a code, or an order. */
  readonly deposit = <T>(request: DepositRequest) => this.http.post<ApiResponse<T>>('app/pay/deposit', request);
  /** The member declares an order paid. */
  readonly sumbitOrder = (orderID: string | number) => this.http.put<ApiResponse>(path`app/dw/deposit/reviewing/${orderID}`, null);
  readonly cancelOrder = (orderID: string | number) => this.http.put<ApiResponse>(path`app/dw/deposit/cancel/${orderID}`, null);
  readonly getBankList = () => this.http.get<ApiResponse<Bank[]>>('app/pay/withdraw/bank/list');
  readonly getBankGroupList = () => this.http.get<ApiResponse<BankGroups>>('app/pay/bank/group/list');
}

export interface Bank {
  bankCode: string;
  bankName: string;
  /** 3 an Alipay account, 30 to 40 a wallet address, anything else a bank card. */
  payType: number | string;
}

/** Banks by deposit platform. */
export type BankGroups = Record<string, Pick<Bank, 'bankCode' | 'bankName'>[]>;
