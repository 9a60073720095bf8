import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { MY_LOTTERY_KEY } from '../core/constants';
import type { Shape } from '../core/door';
import { lzmaCompress } from '../core/helpers/lzma';
import { path } from '../core/helpers/path';
import type { IssueInfo } from '../core/issue-info';
import { AppStorage } from '../device/app-storage';
import type { PrizeConfig } from '../rules/check-result';
import type { FdServerGame } from '../rules/chip/fd-game';
import type { PageQuery } from './queries';
/** How a lottery can be played: officially, with chips, or both. */
export enum GameMode {
  ALL,
  NORMAL,
  CREDIT,
}

export interface Lottery {
  lotteryID: string;
  lotteryName: string;
  /** The family: it selects rules, configurations and displays. */
  lotteryGroupID: string;
  /** 1 is open for play. */
  enableStatus: number;
  gameMode: GameMode;
  /** 2 marks chip play. */
  type?: number;
  imgURL: string;
  /** Only on games of an outside platform. */
  casinoPfCode?: string;
  /** Opens an outside game; absent while the member has no account there. */
  connectURL?: string;
}

export interface LotteryGroup {
  lotteryGroupID: string;
  lotteryGroupName: string;
  /** "VR" marks the games of that platform. */
  pfCode?: string;
  lotteries: Lottery[];
}

const lotteryShape: Shape<Lottery> = {
  lotteryID: '',
  lotteryName: '',
  lotteryGroupID: '',
  enableStatus: 0,
  gameMode: Number,
  type: Number,
};
export const lotteryGroupsShape: Shape<LotteryGroup[]> = [
  { lotteryGroupID: '', lotteryGroupName: '', lotteries: [lotteryShape, 'lotteryID'] },
  'lotteryGroupID',
];

/** Plays that the picker shows under one heading. */
export interface GameGroup {
  gameGroupID: string;
  gameGroupName: string;
  games: { gameID: string; gameName: string }[];
}

export const gameGroupsShape: Shape<GameGroup[]> = [
  { gameGroupID: '', gameGroupName: '', games: [{ gameID: '', gameName: '' }, 'gameID'] },
  'gameGroupID',
];

export interface UpcomingIssue {
  issueNO: string;
  endTime: string;
}

export interface GameConfig extends PrizeConfig {
  gameName: string;
  maxMode: number;
  /** Most bets that one order may hold. */
  maxBet?: number;
  /** The most that can be won. */
  maxAmount?: number;
}

/** A lottery's plays by their keys. */
export interface PlaysConfig<Play> {
  lotteryName: string;
  /** 0 where the prize mode is fixed. */
  isDragMode: number;
  games: Record<string, Play>;
}

export type LotteryConfig = PlaysConfig<GameConfig>;
export type CreditLotteryConfig = PlaysConfig<Omit<FdServerGame, 'gameID'>>;

const modes = { gameName: '', minMode: 0, maxMode: 0 } as const;
export const lotteryConfigShape: Shape<LotteryConfig> = {
  lotteryName: '',
  isDragMode: 0,
  games: { '*': { ...modes, maxBet: Number, maxAmount: Number, minBonus: 0, oddsList: [{ oddsName: '', odds: 0 }] } },
};
export const creditConfigShape: Shape<CreditLotteryConfig> = {
  lotteryName: '',
  isDragMode: 0,
  games: { '*': { ...modes, oddsList: [{ oddsCode: '', oddsName: '', odds: 0 }, 'oddsCode'] } },
};

export interface CoinGame {
  gameID: string;
  gameName: string;
  /** Addresses joined by ",". */
  imgURL: string;
  minMode: number;
  maxMode: number;
  /** Server HTML. */
  gameDesc: string;
  odds: { oddsName: string; odds: number; walletAddress: string }[];
}

export interface CoinGameConfig {
  coinID: string;
  coinName: string;
  minMode: number;
  maxMode: number;
  maxBonus: number;
  games: CoinGame[];
}

export interface CoinOrderQuery extends PageQuery {
  createTimeFrom: string;
  createTimeTo: string;
  /** Null for every status. */
  orderStatus: number | null;
}

export interface CoinOrderRecord {
  gameName: string;
  txHash: string;
  betAmount: number;
  bonusAmount: number;
  plAmount: number;
  orderStatus: number;
  createTime: string;
  checkTxURL?: string;
}

/** Lotteries, their issues and their plays, and the lotteries that this device's members chose. */
@Injectable({ providedIn: 'root' })
export class LotteryProvider {
  private readonly http = inject(HttpClient);
  private readonly storage = inject(AppStorage);

  readonly getLotteryList = () => this.http.get<ApiResponse<LotteryGroup[]>>('app/cty/list');
  readonly refLotteryList = () => this.getLotteryList();
  readonly getFavList = () => this.http.get<ApiResponse<string[]>>('app/cty/fav/list');
  readonly getIssueInfo = (lotteryID: string) => this.http.get<ApiResponse<IssueInfo>>(path`app/issue/info/${lzmaCompress(lotteryID)}`);
  readonly getIssueInfos = (lotteryID: string) =>
    this.http.get<ApiResponse<UpcomingIssue[]>>(path`app/issue/infos/${lzmaCompress(lotteryID)}`);
  readonly getLotteryConfig = (lotteryID: string) =>
    this.http.get<ApiResponse<LotteryConfig>>(path`app/cty/config/${lzmaCompress(lotteryID)}`);
  readonly getGameGroupList = (lotteryID: string) => this.http.get<ApiResponse<GameGroup[]>>(path`app/cty/game/${lzmaCompress(lotteryID)}`);
  readonly getDfLotteryConfig = (lotteryID: string) =>
    this.http.get<ApiResponse<CreditLotteryConfig>>(path`app/cty/credit/config/${lzmaCompress(lotteryID)}`);
  readonly getCoinGameList = (coinID: string) => this.http.get<ApiResponse<CoinGameConfig>>(path`app/coin/config/${coinID}`);
  readonly getCoinGameWalletAddress = (coinID: string) =>
    this.http.get<ApiResponse<{ walletAddress: string }>>(path`app/coin/wallet/${coinID}`);
  readonly getCoinOrderList = (query: CoinOrderQuery) => this.http.post<ApiResponse<CoinOrderRecord[]>>('app/coin/order/list', query);
  /** Null when nothing is stored or can be read. */
  readonly getMyLotteryList = (): Promise<string[] | null> => this.storage.get<string[]>(MY_LOTTERY_KEY).catch(() => null);
  readonly saveMyLotteryList = (lotteryIds: readonly string[]): Promise<void> => this.storage.set(MY_LOTTERY_KEY, lotteryIds);
}
