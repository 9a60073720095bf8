import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { path } from '../shared/helpers/path';
import type { Option } from '../store/master/option-tables';
import type { ApiResponse } from './api-response';

/** Casino platforms of other operators. */
@Injectable({ providedIn: 'root' })
export class CasinoProvider {
  private readonly http = inject(HttpClient);

  getPfTypes() {
    return this.http.get<ApiResponse<Option<string>[]>>('app/sin/pf/types');
  }

  getGameTypes() {
    return this.http.get<ApiResponse<Option<string>[]>>('app/sin/game/types');
  }

  /** Opens the member's account on a platform. */
  openCasino(casinoCode: string) {
    return this.http.get<ApiResponse<unknown>>(path`app/sin/open/${casinoCode}`);
  }
}
