import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';
import type { PageQuery } from './queries';

export interface Registration {
  username: string;
  /** As typed. */
  password: string;
  againPassword: string;
  /** Whose link it was. */
  refid: string;
}

/** A link by which others register below its agent. */
export interface RegLink {
  linkID: string | number;
  regLink: string;
  userDesc: string;
  createTime: string;
  rebate: number;
  /** Of one that nobody has used, servers may say null. */
  useCnt: number | null;
  totalCnt: number;
  expireTime: string;
}

export interface RegLinkRequest {
  linkType: number;
  userType: number | null;
  /** -1: for ever. */
  validDays: number;
  totalCnt: number | null;
  rebate: string;
  moistureStatus: null;
}

/** Links with which agents invite new members. */
@Injectable({ providedIn: 'root' })
export class RegLinkProvider {
  private readonly http = inject(HttpClient);

  /** Answers with a text to be handed on. */
  readonly createRegLink = (request: RegLinkRequest) => this.http.post<ApiResponse<string>>('app/reglink', request);
  readonly deleteRegLink = (linkID: string | number) => this.http.delete<ApiResponse>(path`app/reglink/${linkID}`);
  readonly getRegLinks = (query: PageQuery) => this.http.post<ApiResponse<RegLink[]>>('app/reglink/list', query);
  readonly createReg = (registration: Registration) => this.http.post<ApiResponse>('/app/register', registration);
}
