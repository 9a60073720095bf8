import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Option } from '../core/option';
import type { PageQuery, Span } from './queries';

/** A movement of money. */
export interface CashRecord {
  cashID: string | number;
  userName: string;
  cashType: number;
  cashTypeName: string;
  cashAmount: number;
  beforeCashAmount?: number;
  afterCashAmount?: number;
  createTime: string;
}

/** One on a casino platform. */
export interface CasinoCashRecord extends CashRecord {
  pfType: string;
  pfTypeName: string;
  gameTypeName: string;
}

/** Of a member's own records: without scope and name. */
export interface CashQuery extends Span, PageQuery {
  /** Null for every type. */
  cashType: number | null;
  relationType?: number | string;
  userName?: string | null;
}

export type CasinoCashQuery = CashQuery & { pfType: string; gameType: string };

/** Fund records. */
@Injectable({ providedIn: 'root' })
export class CashProvider {
  private readonly http = inject(HttpClient);

  readonly getCashTypes = () => this.http.get<ApiResponse<Option<number>[]>>('app/cash/type/list');
  readonly getCashList = (query: CashQuery) => this.http.post<ApiResponse<CashRecord[]>>('app/cash/list', query);
  readonly getCasinoCashTypes = () => this.http.get<ApiResponse<Option<number>[]>>('app/sin/cash/types');
  readonly getCasinoCashList = (query: CasinoCashQuery) => this.http.post<ApiResponse<CasinoCashRecord[]>>('app/sin/cash/list', query);
  /** The jackpot, as the text that is shown. */
  readonly getBonusAmount = () => this.http.get<ApiResponse<string>>('app/discover/bonus_amt');
}
