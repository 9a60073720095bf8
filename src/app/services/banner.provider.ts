import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from './api-response';

@Injectable({ providedIn: 'root' })
export class BannerProvider {
  private readonly http = inject(HttpClient);

  getBannerList() {
    return this.http.get<ApiResponse<Record<string, unknown>[]>>('app/banner/list');
  }
}
