import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import type { Span } from './queries';

/** A level of account that the agent may open. */
export interface AgentLevel {
  userType: number;
  userDesc: string;
  /** The highest rebate of an account of this level. */
  userRebate: number;
}

export const levelsShape: Shape<AgentLevel[]> = [{ userType: 0, userDesc: '', userRebate: 0 }, 'userType'];

export interface AgentRequest {
  userType: number | null;
  rebate: string;
  userName: string;
  userPwd: string;
  /** No screen sets it. */
  moistureStatus: null;
}

export interface TeamDetail {
  teamCount: number;
  agentCount: number;
  memberCount: number;
  balanceAmount: number;
}

export interface TeamStats {
  depositAmount: number;
  withdrawAmount: number;
  actualBetAmount: number;
  bonusAmount: number;
  rebateAmount: number;
  plAmount: number;
}

/** Five series without names: deposits, withdrawals, bets, rebates, new members. */
export interface TeamChart {
  date: string[];
  data: { data: number[] }[];
}

/** Their places say what series and points are: none may be left out. */
export const chartShape: Shape<TeamChart> = { date: [''], data: [() => ({ data: [Number] })] };

/** An agent's team as a whole, and the accounts opened in it. */
@Injectable({ providedIn: 'root' })
export class AgentProvider {
  private readonly http = inject(HttpClient);

  /** Answers with name, password and address of the new account, joined by "&". */
  readonly createAgent = (request: AgentRequest) => this.http.post<ApiResponse<string>>('app/agent', request);
  readonly getTeamDetail = () => this.http.get<ApiResponse<TeamDetail>>('app/agent/team/detail');
  readonly getTeamStats = (range: Span) => this.http.post<ApiResponse<TeamStats>>('app/agent/team/stats', range);
  readonly getTeamChart = (range: Span) => this.http.post<ApiResponse<TeamChart>>('app/agent/team/chart', range);
  readonly getLevel = () => this.http.get<ApiResponse<AgentLevel[]>>('app/agent/level');
}
