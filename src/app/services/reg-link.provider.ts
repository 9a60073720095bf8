import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

export interface Registration {
  username: string;
  /** As typed. */
  password: string;
  againPassword: string;
  /** Whose link it was. */
  refid: string;
}

/** Links with which agents invite new members. */
@Injectable({ providedIn: 'root' })
export class RegLinkProvider {
  private readonly http = inject(HttpClient);

  createReg(registration: Registration) {
    return this.http.post<ApiResponse>('/app/register', registration);
  }
}
