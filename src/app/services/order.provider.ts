import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';
import type { PageQuery, Span } from './queries';

/** One line of official play. Amounts are yuan. */
export interface OrderRequest {
  betCount: number;
  betAmount: number;
  /** The prize of one winning bet. */
  bonusAmount: number;
  lotteryID: string;
  lotteryName: string;
  gameID: string;
  gameName: string;
  originalBetNum: string;
  /** `originalBetNum`, always compressed. */
  betNum: string;
  /** A digit for each position, 1 where it is chosen; empty for plays without positions. */
  subID: string;
  /** Null while no issue is known. */
  issueNO: string | null;
  endTime: string;
  multiCount: number;
  mode: number;
  unit: number;
}

/** One bet on odds. */
export interface CreditOrderItem {
  /** The stake. */
  betAmount: number;
  betCount: number;
  orgNum: string;
  /** `orgNum`, always compressed. */
  betNum: string;
  bonusAmount: number;
  gameID: string;
  issueNO: string;
  lotteryID: string;
  mode: number;
  /** The stake again. */
  multiCount: number;
  subID: '';
  unit: 1;
}

/** One issue of a chase. */
export interface AddInfo {
  issueNO: string;
  multiCount: number | null;
  betAmount: number;
  endTime: string;
  isChecked: boolean;
}

export interface AddOrdersBody {
  addInfos: readonly AddInfo[];
  lotteryID: string;
  /** 1 ends the chase after a win. */
  overType: number;
  orders: readonly OrderRequest[];
}

/** An earlier order, placed again. */
export interface OneMoreBody {
  issueNO: string | null;
  lotteryID: string;
  multiCount: number | null;
  orderID: string;
  unit: number;
}

export interface PlacedBet {
  /** 0 when the bet earned none. */
  redPacketAmount: number;
}

/** Bets or chases of a member or a team. */
export interface OrderHistQuery extends Span, PageQuery {
  lotteryID: string;
  /** Null for every status. */
  orderStatus: number | null;
  relationType: number;
  /** In lists of a team's orders: whose. */
  userName?: string | null;
}

/** A bet that was placed. */
export interface OrderRecord {
  orderID: string;
  userName: string;
  lotteryID: string;
  lotteryName: string;
  imgURL: string;
  gameName: string;
  issueNO: string;
  betNum: string;
  /** A character for each position, "0" where it isn't chosen. */
  subID?: string | null;
  multiCount: number;
  mode: number;
  unit: number;
  rebate?: number;
  betAmount: number;
  bonusAmount: number;
  actualBonusAmount: number;
  /** Drawn numbers joined by ","; empty before the draw. */
  openCode?: string | null;
  /** An `OrderStatus`; 0 in a chase whose issue has no order yet. */
  orderStatus: number;
  /** Null on the platform's own lotteries. */
  pfType: number | string | null;
  createTime: string;
}

/** A bet repeated over several issues. */
export interface AddOrderRecord {
  addOrderID: string;
  userName?: string;
  lotteryName: string;
  imgURL: string;
  gameName: string;
  betNum: string;
  beginIssueNO: string;
  overIssueCount: number;
  totalIssueCount: number;
  totalBetAmount: number;
  totalBonusAmount: number;
  createTime: string;
  /** An `AddOrderStatus`. */
  orderStatus: number;
  /** One for each issue; only in the answer about a single chase. */
  orders?: ChasedOrder[];
}

export type ChasedOrder = Pick<
  OrderRecord,
  'orderID' | 'issueNO' | 'multiCount' | 'betAmount' | 'actualBonusAmount' | 'openCode' | 'orderStatus'
>;

export interface OrderReportQuery extends Span {
  /** A row for each day ("1d") or for each month ("1M"). */
  dateInterval: string;
}

export interface TeamReportQuery extends Span {
  /** Null for the member's own level. */
  juniorName: string | null;
  /** That junior's agent, when a row leads there. */
  agentName?: string;
}

/** Its bounds are hours, "YYYY-MM-DD HH:00:00". */
export type HourReportQuery = TeamReportQuery;

export interface OrderReportRow {
  /** The day or month. */
  statsDate: string;
  actualBetAmount: number;
  bonusAmount: number;
  rebateAmount: number;
  plAmount: number;
}

export interface OrderLotteryReportRow {
  lotteryName: string;
  betAmount: number;
  actualBetAmount: number;
  revokeAmount: number;
  bonusAmount: number;
  rebateAmount: number;
  plAmount: number;
}

/** The first row is the member asked for, the last one the total, and those between are the juniors. */
export interface TeamReportRow {
  userName: string;
  agentName: string;
  actualBetAmount: number;
  bonusAmount: number;
  rebateAmount: number;
  eventAmount: number;
  depositAmount: number;
  withdrawAmount: number;
  plAmount: number;
  /** Who bet in the time asked for, and the day before: by days only. */
  auCount?: number;
  prevAuCount?: number;
}

export interface RankingBoard {
  status: number;
  startTime: string | null;
  endTime: string | null;
  myRanking: unknown;
  /** Best first. */
  rankings: unknown[];
}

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
  readonly getOrderLotteryReport = (query: Span) => this.http.post<ApiResponse<OrderLotteryReportRow[]>>('app/order/cty', query);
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
