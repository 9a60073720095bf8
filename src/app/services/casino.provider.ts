import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import { path } from '../core/helpers/path';
import type { Option } from '../core/option';

/** A game category of a platform. Whatever else it holds travels on to the game list. */
export interface CasinoLobbyType {
  casinoTypeCode: string;
  casinoTypeName: string;
  /** How many games stand side by side: "1", "2" or "3". */
  cols: string;
}

/** A casino platform as the lobby shows it. */
export interface CasinoLobby {
  casinoPfCode: string;
  casinoPfName: string;
  /** 1 when the member has an account there. */
  casinoStatus: number;
  /** 0 while the platform is only announced. */
  enableStatus: number;
  balanceAmount?: number | null;
  remark?: string | null;
  casinoLobbyTypes: CasinoLobbyType[];
}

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

  getCasinoLobbyList() {
    return this.http.get<ApiResponse<CasinoLobby[]>>('app/sin/lobby/list');
  }
}
