/*
 * Fetches `OpenCode` lists, either without parameters or for one lottery, whose `lotteryID`
 * travels in one body with the paging fields. Nothing is sent before a caller subscribes.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { OpenCode } from '../core/issue-info';
import type { PageQuery } from './queries';

@Injectable({ providedIn: 'root' })
export class OpenCodeProvider {
  private readonly http = inject(HttpClient);

  readonly getOpenCodeList = () => this.http.get<ApiResponse<OpenCode[]>>('app/open_code/list');
  readonly getOpenCodeHistList = (query: PageQuery & { lotteryID: string }) =>
    this.http.post<ApiResponse<OpenCode[]>>('app/open_code/hist', query);
}
