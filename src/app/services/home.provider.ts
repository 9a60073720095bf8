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

  readonly getBonusRanking = (size: number) => this.http.get<ApiResponse<unknown[]>>(path`/app/order/bonus/ranking/${size}`);
  /** How many red packets the member may open. */
  readonly getRedPacketNumber = () => this.http.get<ApiResponse<number>>('/app/reward/count');
  readonly getRedPacket = () => this.http.put<ApiResponse<RedPacketPrize>>('/app/reward/receive', null);
}
