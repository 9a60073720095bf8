import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import type { Option } from '../core/option';
import { once } from './once';
import type { CasinoOrderDetail, CasinoOrderDetailQuery, CasinoOrderRow } from './casino-orders';
import type { PageQuery, Span } from './queries';

/** A game category of a platform. Whatever else it holds travels on to the game list. */
export interface CasinoLobbyType {
  casinoTypeCode: string;
  casinoTypeName: string;
  /** How many games stand side by side: "1", "2" or "3". */
  cols: string;
}

/** A casino platform as the lobby shows it. */
export interface CasinoLobby {
  casinoPfCode: string;
  casinoPfName: string;
  /** 1 when the member has an account there. */
  casinoStatus: number;
  /** 0 while the platform is only announced. */
  enableStatus: number;
  /** Null from each question for it until the answer. */
  balanceAmount: number | null;
  remark?: string | null;
  casinoLobbyTypes: CasinoLobbyType[];
}

export const hallsShape: Shape<CasinoLobby[]> = [
  {
    casinoPfCode: '',
    casinoPfName: '',
    casinoStatus: 0,
    enableStatus: 0,
    balanceAmount: Number,
    remark: String,
    casinoLobbyTypes: [{ casinoTypeCode: '', casinoTypeName: '', cols: '' }, 'casinoTypeCode'],
  },
  'casinoPfCode',
];

/** A casino platform in the lobby of one kind of game. */
export interface LobbyPlatform {
  casinoCode: string;
  casinoName: string;
  casinoStatus: number;
  enableStatus: number;
  /** Where the member's next visit begins; good for one. */
  casinoURL: string;
}

export const platformsShape: Shape<LobbyPlatform[]> = [
  { casinoCode: '', casinoName: '', casinoStatus: 0, enableStatus: 0, casinoURL: '' },
  'casinoCode',
];

/** The answer to an opened account and to each request for a game address. */
export interface CasinoAccess {
  /** May be missing: the answer's success says that the account is open. */
  status?: number | null;
  connectURL: string;
}

export const accessShape: Shape<CasinoAccess> = { status: Number, connectURL: '' };

export interface CasinoGame {
  casinoPfCode: string;
  /** Without one the game is entered like its whole platform. */
  gameID: string;
  gameName: string;
  imgURL: string;
  /** A notice about the game or its category. */
  remake: string;
  enableStatus: number;
}

export const gamesShape: Shape<CasinoGame[]> = [{ casinoPfCode: '', gameID: '', gameName: '', imgURL: '', remake: '', enableStatus: 0 }];

/** The empty text stands for all platforms or kinds of games. */
export interface CasinoReportQuery extends Span {
  pfType: string;
  gameType: string;
}

export type TeamCasinoReportQuery = CasinoReportQuery & { juniorName: string };
/** Its bounds are hours, "YYYY-MM-DD HH:00:00". */
export type CasinoHourReportQuery = CasinoReportQuery & { userName: string };
export type CasinoOrderHistQuery = CasinoReportQuery & PageQuery;

export interface CasinoGameQuery extends PageQuery {
  casinoPfCode: string;
  casinoTypeCode: string;
}

/** The member's wallet on a platform. */
export interface CasinoBalance {
  casinoCode: string;
  casinoName: string;
  /** Null from each question for it until the answer. */
  balanceAmount: number | null;
  enableStatus: number;
  casinoStatus: number;
}

export const walletsShape: Shape<CasinoBalance[]> = [
  { casinoCode: '', casinoName: '', balanceAmount: Number, enableStatus: 0, casinoStatus: 0 },
  'casinoCode',
];

export interface CasinoTransferRequest {
  /** Into the platform's wallet, or back to the main balance. */
  transferType: 'IN' | 'OUT';
  credit: number;
  casinoCode: string;
}

/** What moved on casino platforms: on a day, or for a member and everybody below. */
export interface CasinoReportRow {
  userName: string;
  /** Only in the member's own report. */
  statsDate: string;
  inAmount: number;
  outAmount: number;
  betAmount: number;
  bonusAmount: number;
  rebateAmount: number;
  eventAmount: number;
  actualPlAmount: number;
  /** How many members played, on that day and on the day before. */
  auCount: number;
  prevAuCount: number;
}

/** Casino platforms of other operators. */
@Injectable({ providedIn: 'root' })
export class CasinoProvider {
  private readonly http = inject(HttpClient);

  readonly getPfTypes = () => this.http.get<ApiResponse<Option<string>[]>>('app/sin/pf/types');
  readonly getGameTypes = () => this.http.get<ApiResponse<Option<string>[]>>('app/sin/game/types');
  /** Opens the member's account on a platform. */
  readonly openCasino = (casinoCode: string) => this.http.get<ApiResponse<CasinoAccess>>(path`app/sin/open/${casinoCode}`, once);
  /** Asks for an address at which the member plays: a platform's code, or that with "_" and a game's id. */
  readonly connectCasino = (target: string) => this.http.get<ApiResponse<CasinoAccess>>(path`app/sin/connect/${target}`, once);
  readonly getCasinoList = (lobbyType: number) => this.http.get<ApiResponse<LobbyPlatform[]>>(path`app/sin/${lobbyType}`);
  readonly getCasinoLobbyList = () => this.http.get<ApiResponse<CasinoLobby[]>>('app/sin/lobby/list');
  readonly getCasinoGameList = (query: CasinoGameQuery) => this.http.post<ApiResponse<CasinoGame[]>>('app/sin/lobby/game/list', query);
  readonly getCasinoBalanceList = () => this.http.put<ApiResponse<CasinoBalance[]>>('app/sin/balance/sync', null);
  readonly doTransfer = (request: CasinoTransferRequest) => this.http.post<ApiResponse>('app/sin/transfer', request);
  readonly getCasinoReport = (query: CasinoReportQuery) => this.http.post<ApiResponse<CasinoReportRow[]>>('app/sin/report', query);
  readonly getTeamCasinoReport = (query: TeamCasinoReportQuery) =>
    this.http.post<ApiResponse<CasinoReportRow[]>>('app/sin/team/report', query);
  readonly getCasinoTeamHourReport = (query: CasinoHourReportQuery) =>
    this.http.post<ApiResponse<CasinoReportRow[]>>('app/sin/team/hour/report', query);
  readonly getCasinoOrderHist = (query: CasinoOrderHistQuery) => this.http.post<ApiResponse<CasinoOrderRow[]>>('app/sin/order/list', query);
  readonly getCasinoOrderDetail = (query: CasinoOrderDetailQuery) =>
    this.http.post<ApiResponse<CasinoOrderDetail>>('app/sin/order/info', query);
}
