import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

export interface RankingBoard {
  status: number;
  startTime: string | null;
  endTime: string | null;
  myRanking: unknown;
  /** Best first. */
  rankings: unknown[];
}

@Injectable({ providedIn: 'root' })
export class OrderProvider {
  private readonly http = inject(HttpClient);

  getBetRealtime() {
    return this.http.get<ApiResponse<RankingBoard>>('app/order/bet/ranking/realtime');
  }

  getBonusRealtime() {
    return this.http.get<ApiResponse<RankingBoard>>('app/order/bonus/ranking/realtime');
  }
}
