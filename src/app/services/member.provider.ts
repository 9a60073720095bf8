import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import type { PageQuery } from './queries';

export type MemberQuery = PageQuery & ({ userName: string | null } | { juniorName: string });

/** Somebody below the agent. */
export interface Member {
  userID: string | number;
  userName: string;
  /** Empty for who never came. */
  lastLoginTime?: string;
  rebate: number;
  userDesc: string;
  /** Null after a transfer, until the list is asked for again. */
  balanceAmount: number | null;
}

export const memberShape: Shape<Member> = { userID: true, userName: '', rebate: 0, userDesc: '', balanceAmount: 0 };

/** An agent's junior members. */
@Injectable({ providedIn: 'root' })
export class MemberProvider {
  private readonly http = inject(HttpClient);

  readonly getMemberList = (query: MemberQuery) => this.http.post<ApiResponse<Member[]>>('app/mem/list', query);
  readonly getMember = (userID: string | number) => this.http.get<ApiResponse<Member>>(path`app/mem/${userID}`);
}
