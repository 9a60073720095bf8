import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from './api-response';

/** One draw of one lottery. */
export interface OpenCode {
  issueNO: string;
  /** The drawn numbers joined by ",". */
  openCode: string;
  lotteryID: string;
  lotteryName: string;
  lotteryGroupID: string;
  imgURL: string;
}

@Injectable({ providedIn: 'root' })
export class OpenCodeProvider {
  private readonly http = inject(HttpClient);

  getOpenCodeList() {
    return this.http.get<ApiResponse<OpenCode[]>>('app/open_code/list');
  }

  getOpenCodeHistList(query: { lotteryID: string; page: number; pageSize: number }) {
    return this.http.post<ApiResponse<OpenCode[]>>('app/open_code/hist', query);
  }
}
