import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';

/** A red packet's content, as the server tells it when it is opened. */
export interface RedPacketPrize {
  /** In yuan; nothing or 0 without a prize. */
  prizeAmount?: number;
  /** The answer got lost: there may be a prize. */
  lost?: boolean;
}

@Injectable({ providedIn: 'root' })
export class HomeProvider {
  private readonly http = inject(HttpClient);

  getBonusRanking(size: number) {
    return this.http.get<ApiResponse<unknown[]>>(path`/app/order/bonus/ranking/${size}`);
  }

  /** How many red packets the member may open. */
  getRedPacketNumber() {
    return this.http.get<ApiResponse<number>>('/app/reward/count');
  }

  getRedPacket() {
    return this.http.put<ApiResponse<RedPacketPrize>>('/app/reward/receive', null);
  }
}
