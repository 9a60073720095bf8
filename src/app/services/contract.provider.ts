import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { lzmaCompress } from '../core/helpers/lzma';
import { path } from '../core/helpers/path';

type Value = number | string;

/** A kind of contract that the platform grants an agent. */
export interface ContractTypeInfo {
  contractTypeCode: number | string;
  contractTypeName: string;
  maxRatio: number;
}

export interface ContractGameType {
  name: string;
  value: string;
}

/** Where an agent stands with the contracts of one type and game type. */
export interface ContractSummary {
  ratio: Value;
  /** 1: signed with the agent above. */
  status: Value;
  contractAmount: Value;
  juniorContractAmount: Value;
  overJuniorContractAmount: Value;
  notJuniorContractCount: Value;
}

export enum BonusType {
  AMOUNT = 1,
  RATIO = 2,
}

/** What has to be reached in a period, and what it pays. */
export interface ContractRule {
  createTime?: string;
  maxAmount?: Value;
  maxPlAmount?: Value;
  betMemberCount?: Value;
  maxBcAmount?: Value;
  depositMultiCount?: Value;
  bonusAmount?: Value;
  bonusType?: Value;
}

export interface JuniorContract {
  userName: string;
  userDesc?: string;
  rebate?: Value;
  contractID?: Value | null;
  contractStatus: Value;
  gameType?: string;
  rules?: ContractRule[] | null;
}

/** What a junior has earned in one period. It goes back to the server as it came, with fields that nobody here reads. */
export interface ContractHist {
  userName: string;
  createTime?: string;
  statsDate?: string;
  betAmount?: Value;
  contractAmount?: Value;
  bonusAmount?: Value;
  bonusType?: Value;
  contractStatus: Value;
  enableStatus?: Value;
  auCount?: Value;
  plAmount?: Value;
  bcAmount?: Value;
  dmCount?: Value;
}

/** A condition as it is typed: what a type of contract doesn't ask for is left out. */
export interface ContractRuleRequest {
  userName: string;
  contractID?: Value | null;
  maxAmount?: number;
  maxBcAmount?: number;
  maxPlAmount?: number;
  betMemberCount?: number;
  bonusAmount?: number;
  bonusType?: number;
}

/** What agents and their juniors have agreed on. */
@Injectable({ providedIn: 'root' })
export class ContractProvider {
  private readonly http = inject(HttpClient);

  readonly getContractType = () => this.http.get<ApiResponse<ContractTypeInfo[]>>('/app/contract/type/list');
  readonly getContractGameType = (contractType: Value) =>
    this.http.get<ApiResponse<ContractGameType[]>>(path`/app/contract/game/type/list/${contractType}`);
  readonly getContractList = (query: object) => this.http.post<ApiResponse<JuniorContract[]>>('app/contract/junior/list', query);
  readonly getContractSummary = (contractType: Value, gameType: string) =>
    this.http.get<ApiResponse<ContractSummary>>(path`app/contract/summary/${contractType}/${lzmaCompress(gameType)}`);
  readonly getContractMyList = (contractType: Value, gameType: string) =>
    this.http.get<ApiResponse<{ rules?: ContractRule[] } | null>>(path`/app/contract/${contractType}/${lzmaCompress(gameType)}`);
  readonly getContractHistList = (query: object) => this.http.post<ApiResponse<ContractHist[]>>('app/contract/hist/list', query);
  readonly doSaveContractRule = (rule: object) => this.http.post<ApiResponse<JuniorContract | null>>('app/contract/rule', rule);
  readonly doContractPay = (row: ContractHist) => this.http.post<ApiResponse>('app/contract/pay', row);

  // Dividends by themselves: the older form of the same.

  readonly getDividendContractList = (query: object) =>
    this.http.post<ApiResponse<JuniorContract[]>>('app/dividend/junior/contract/list', query);
  readonly getDividendSummary = (query: object) => this.http.post<ApiResponse<ContractSummary>>('app/dividend/contract/summary', query);
  readonly getDividendHistList = (query: object) => this.http.post<ApiResponse<ContractHist[]>>('app/dividend/contract/hist/list', query);
  readonly getDividendMyList = (gameType: string) =>
    this.http.get<ApiResponse<{ rules?: ContractRule[] } | null>>(path`/app/contract/dividend/${lzmaCompress(gameType)}`);
  readonly doDividendPay = (row: ContractHist) => this.http.post<ApiResponse>('app/dividend/contract/pay', row);
  readonly doSaveDividendRule = (rule: object) =>
    this.http.post<ApiResponse<JuniorContract | null>>('app/dividend/junior/contract/rule', rule);
  readonly getDailyDividendContractList = (query: object) =>
    this.http.post<ApiResponse<JuniorContract[]>>('app/daily/dividend/junior/contract/list', query);
  readonly getDailyDividendSummary = (gameType: string) =>
    this.http.get<ApiResponse<ContractSummary>>(path`app/daily/dividend/contract/summary/${lzmaCompress(gameType)}`);
  readonly getDailyDividendHistList = (query: object) =>
    this.http.post<ApiResponse<ContractHist[]>>('app/daily/dividend/contract/hist/list', query);
  readonly doSaveDailyDividendRule = (rule: object) =>
    this.http.post<ApiResponse<JuniorContract | null>>('app/daily/dividend/junior/contract/rule', rule);
  readonly doDailyDividendPay = (row: ContractHist) => this.http.post<ApiResponse>('app/daily/dividend/pay', row);
}
