import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';

export type MemberQuery = { page: number; pageSize: number } & ({ userName: string } | { juniorName: string });

/** An agent's junior members. */
@Injectable({ providedIn: 'root' })
export class MemberProvider {
  private readonly http = inject(HttpClient);

  getMemberList(query: MemberQuery) {
    return this.http.post<ApiResponse<Record<string, unknown>[]>>('app/mem/list', query);
  }

  getMember(userID: string | number) {
    return this.http.get<ApiResponse<Record<string, unknown>>>(path`app/mem/${userID}`);
  }
}
