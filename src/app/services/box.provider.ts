import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** In-site mail. */
@Injectable({ providedIn: 'root' })
export class BoxProvider {
  private readonly http = inject(HttpClient);

  noneReadCount() {
    return this.http.get<ApiResponse<number>>('/app/inbox/unread_count');
  }
}
