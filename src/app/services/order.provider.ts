import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';
import type {
  AddOrderRecord,
  AddOrdersBody,
  CreditOrderItem,
  HourReportQuery,
  OneMoreBody,
  OrderHistQuery,
  OrderLotteryReportRow,
  OrderRecord,
  OrderReportQuery,
  OrderReportRow,
  OrderRequest,
  PlacedBet,
  RankingBoard,
  ReportDays,
  TeamReportQuery,
  TeamReportRow,
} from './order-records';

export type * from './order-records';

/** Bets: placing, looking up, cancelling and summing them up. */
@Injectable({ providedIn: 'root' })
export class OrderProvider {
  private readonly http = inject(HttpClient);

  readonly getOrderHist = (query: OrderHistQuery) => this.http.post<ApiResponse<OrderRecord[]>>('app/order/list', query);
  readonly getAddOrderHist = (query: OrderHistQuery) => this.http.post<ApiResponse<AddOrderRecord[]>>('app/order/add/list', query);
  readonly getOrder = (orderID: string) => this.http.get<ApiResponse<OrderRecord>>(path`app/order/${orderID}`);
  readonly getAddOrder = (addOrderID: string) => this.http.get<ApiResponse<AddOrderRecord>>(path`app/order/add/${addOrderID}`);
  readonly createOrderAdd = (body: AddOrdersBody) => this.http.post<ApiResponse>('app/order/add', body);
  readonly createOrders = (orders: readonly OrderRequest[]) => this.http.post<ApiResponse<PlacedBet>>('app/order', orders);
  readonly getOrderReport = (query: OrderReportQuery) => this.http.post<ApiResponse<OrderReportRow[]>>('app/order/report', query);
  readonly getOrderLotteryReport = (query: ReportDays) => this.http.post<ApiResponse<OrderLotteryReportRow[]>>('app/order/cty', query);
  readonly getTeamReport = (query: TeamReportQuery) => this.http.post<ApiResponse<TeamReportRow[]>>('app/team/report', query);
  readonly revokeOrder = (orderID: string) => this.http.put<ApiResponse>(path`app/order/revoke/${orderID}`, null);
  /** For an issue of a chase whose order isn't placed yet. */
  readonly revokeNoOrder = (orderID: string) => this.http.put<ApiResponse>(path`app/order/revoke/add/info/${orderID}`, null);
  /** Cancels a whole chase. */
  readonly revokeAddOrder = (addOrderID: string) => this.http.put<ApiResponse>(path`app/order/add/revoke/${addOrderID}`, null);
  readonly oneMore = (body: OneMoreBody) => this.http.post<ApiResponse>('app/order/one_more', body);
  readonly getBetRealtime = () => this.http.get<ApiResponse<RankingBoard>>('app/order/bet/ranking/realtime');
  readonly getBonusRealtime = () => this.http.get<ApiResponse<RankingBoard>>('app/order/bonus/ranking/realtime');
  /** Places bets on odds. */
  readonly getCredit = (items: readonly CreditOrderItem[]) => this.http.post<ApiResponse<PlacedBet>>('app/order/credit', items);
  readonly getTeamHourReport = (query: HourReportQuery) =>
    this.http.post<ApiResponse<TeamReportRow[]>>('app/agent/team/hour/report', query);
}
