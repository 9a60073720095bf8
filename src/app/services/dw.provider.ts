/*
 * Describes money movements and the requests that make or list them, and sends those through
 * `HttpClient`. Nothing leaves before a caller subscribes to the returned observable, and each
 * further subscription sends the request again. The type arguments hold at compile time only; for
 * lists of records `dwRecordsShape` can be given to `received` at run time.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import type { PageQuery, Span } from './queries';

export interface DwQuery extends Span, PageQuery {
  dwType: number;
  /** Null for every status. */
  dwStatus: number | null;
  relationType: number;
  userName?: string | null;
}

export interface DwRecord {
  userName: string;
  createTime: string;
  dwStatus: number;
  requestAmount: number;
  fee?: number | null;
  beforeBalanceAmount: number;
  afterBalanceAmount: number;
  memberBankName: string;
  orderID: string | number;
  remark: string;
}

/** By their account: money that moved without an order has no number, and is shown all the same. */
export const dwRecordsShape: Shape<DwRecord[]> = [{ userName: '', orderID: true, dwStatus: Number, remark: String }];

/** Fees are shares of the amount, or yuan. */
export interface WithdrawConfig {
  remainWithdrawDailyCount?: number;
  withdrawSecondFee?: number;
  withdrawFeePercent?: number;
  withdrawMinFee?: number;
  withdrawMaxFee?: number;
}

export interface WithdrawRequest {
  memberCardID: string | number;
  requestAmount: string | number;
  cashPwd: string;
}

export interface TransferRequest {
  /**
   * An `EncryptType`: 0 for `unencrypt`, 1 for `encrypt`.
   */
  encrypt: number;
  requestAmount: string | number;
  userName: string;
  cashPwd: string;
  remark: string;
  pwdQuestion: string | number;
  pwdAnswer: string;
  transferType: number;
}

/** Deposits, withdrawals and transfers. */
@Injectable({ providedIn: 'root' })
export class DwProvider {
  private readonly http = inject(HttpClient);

  /**
   * The query is sent as JSON, where a null `dwStatus` stays in the body, while an undefined field
   * would drop out of it.
   */
  readonly getDWHist = (query: DwQuery) => this.http.post<ApiResponse<DwRecord[]>>('app/dw/list', query);
  readonly getWithdrawConfig = () => this.http.get<ApiResponse<WithdrawConfig>>('app/dw/withdraw/config');
  /**
   * Subscribing twice posts two withdrawals, so subscribe once for each one that is meant.
   */
  readonly saveWithdraw = (request: WithdrawRequest) => this.http.post<ApiResponse>('app/dw/withdraw', request);
  /**
   * Takes the same body as `saveWithdraw`; the address alone tells them apart.
   */
  readonly saveCoinWithdraw = (request: WithdrawRequest) => this.http.post<ApiResponse>('app/dw/withdraw/coin', request);
  readonly createTransfer = (request: TransferRequest) => this.http.post<ApiResponse>('/app/dw/transfer', request);
}
