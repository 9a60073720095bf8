import { HttpClient, HttpHeaders } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import type { GaStatus } from './ga-status';

export interface LoginRequest {
  /** "1" when the password is encrypted. */
  encrypt: string;
  username: string;
  password: string;
  sign: string;
  captcha?: string;
  /** Proves that the captcha belongs to the device identifier. */
  randtx: string;
  deviceID: string;
}

export interface QuotaInfo {
  quotaID: string | number;
  rebateLevel: number;
  quotaLeft: number;
  subQuotaLeft: number;
  quotaOffset?: number;
  userName?: string;
}

export const quotasShape: Shape<QuotaInfo[]> = [{ quotaID: true, quotaLeft: 0, subQuotaLeft: 0 }, 'quotaID'];

/** Logging in and out, and what else belongs to a member's account at the platform. */
@Injectable({ providedIn: 'root' })
export class UserProvider {
  private readonly http = inject(HttpClient);

  readonly login = (request: LoginRequest) => this.http.post<ApiResponse<LoginAnswer>>('app/login?ga=1', request);
  readonly verify = () => this.http.get<ApiResponse>('/app/mem/location/verify');
  readonly gaAuthenticate = (request: { code: string; deviceID: string }) =>
    this.http.post<ApiResponse<string>>('app/ga/authenticate', request);
  readonly unlock = (request: { bankAccountName: string; cardNO: string }) =>
    this.http.put<ApiResponse>('/app/mem/location/unlock', request);
  readonly rebateUpgradeSubmit = (request: { rebate: number; userName: string }) =>
    this.http.post<ApiResponse>('app/agent/rebate/upgrade', request);
  readonly getQuotaInfo = (userName: string) => this.http.get<ApiResponse<QuotaInfo[]>>(path`app/quota/${userName}`);
  readonly quotaRequestSubmit = (request: QuotaInfo[]) => this.http.put<ApiResponse>('app/agent/quota', request);
  readonly getDownload = () => this.http.get<ApiResponse<{ android: string; iphone: string }>>('app/download/info');

  /** Ends the session of that token: by then the app itself holds none. Nobody reads the answer: it may be anything. */
  logout(token: string | null) {
    const headers = new HttpHeaders(token ? { Authorization: token } : {});
    return this.http.get('app/logout', { headers, responseType: 'text' });
  }
}

export interface LoginAnswer {
  token: string;
  status: GaStatus;
  qrCode: string;
  username: string;
  secretKey: string;
  domain: string;
}
