import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** Fund records. */
@Injectable({ providedIn: 'root' })
export class CashProvider {
  private readonly http = inject(HttpClient);

  /** The jackpot, as the text that is shown. */
  getBonusAmount() {
    return this.http.get<ApiResponse<string>>('app/discover/bonus_amt');
  }
}
