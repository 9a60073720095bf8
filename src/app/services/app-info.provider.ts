import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { compressToBase64 } from 'lz-string';
import { Observable, of } from 'rxjs';
import { AppIdentity, environment } from '../../settings/settings';
import type { ApiResponse } from '../core/api-response';
import { UtilProvider } from '../core/util.provider';

@Injectable({ providedIn: 'root' })
export class AppInfoProvider {
  private readonly http = inject(HttpClient);
  private readonly util = inject(UtilProvider);

  readonly getTestDomainList = (): Observable<ApiResponse<string[]>> =>
    of({ success: true, items: [environment.baseDomainUrl], errorMessage: '' });
  /** Any answer will do: what it says is the server's own business. */
  readonly checkHealth = (domainUrl: string) => this.http.get(`${domainUrl}/app/health`, { responseType: 'text' });
  readonly getServiceContact = () => this.http.get<ApiResponse<string>>('/app/merchant/cs');
  readonly getMerch = () => this.http.get<ApiResponse>('app/merchant');

  getDomainList(): Observable<ApiResponse<string[]>> {
    if (!environment.production || !this.util.isNative()) return this.getTestDomainList();
    const headers = { 'X-Client-Id': compressToBase64(AppIdentity.CLIENT_ID) };
    return this.http.get<ApiResponse<string[]>>(environment.baseDomainUrl, { headers });
  }
}
