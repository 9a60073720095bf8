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

  getOrderHist(query: OrderHistQuery) {
    return this.http.post<ApiResponse<OrderRecord[]>>('app/order/list', query);
  }

  getAddOrderHist(query: OrderHistQuery) {
    return this.http.post<ApiResponse<AddOrderRecord[]>>('app/order/add/list', query);
  }

  getOrder(orderID: string) {
    return this.http.get<ApiResponse<OrderRecord>>(path`app/order/${orderID}`);
  }

  getAddOrder(addOrderID: string) {
    return this.http.get<ApiResponse<AddOrderRecord>>(path`app/order/add/${addOrderID}`);
  }

  createOrderAdd(body: AddOrdersBody) {
    return this.http.post<ApiResponse>('app/order/add', body);
  }

  createOrders(orders: readonly OrderRequest[]) {
    return this.http.post<ApiResponse<PlacedBet>>('app/order', orders);
  }

  getOrderReport(query: OrderReportQuery) {
    return this.http.post<ApiResponse<OrderReportRow[]>>('app/order/report', query);
  }

  getOrderLotteryReport(query: ReportDays) {
    return this.http.post<ApiResponse<OrderLotteryReportRow[]>>('app/order/cty', query);
  }

  getTeamReport(query: TeamReportQuery) {
    return this.http.post<ApiResponse<TeamReportRow[]>>('app/team/report', query);
  }

  revokeOrder(orderID: string) {
    return this.http.put<ApiResponse>(path`app/order/revoke/${orderID}`, null);
  }

  /** For an issue of a chase whose order isn't placed yet. */
  revokeNoOrder(orderID: string) {
    return this.http.put<ApiResponse>(path`app/order/revoke/add/info/${orderID}`, null);
  }

  /** Cancels a whole chase. */
  revokeAddOrder(addOrderID: string) {
    return this.http.put<ApiResponse>(path`app/order/add/revoke/${addOrderID}`, null);
  }

  oneMore(body: OneMoreBody) {
    return this.http.post<ApiResponse>('app/order/one_more', body);
  }

  getBetRealtime() {
    return this.http.get<ApiResponse<RankingBoard>>('app/order/bet/ranking/realtime');
  }

  getBonusRealtime() {
    return this.http.get<ApiResponse<RankingBoard>>('app/order/bonus/ranking/realtime');
  }

  /** Places bets on odds. */
  getCredit(items: readonly CreditOrderItem[]) {
    return this.http.post<ApiResponse<PlacedBet>>('app/order/credit', items);
  }

  getTeamHourReport(query: HourReportQuery) {
    return this.http.post<ApiResponse<TeamReportRow[]>>('app/agent/team/hour/report', query);
  }
}
