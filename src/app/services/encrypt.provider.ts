/*
 * Fetches a key as text, anew for each subscription, since nothing is kept here.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** The `encrypt` field of requests that carry passwords. */
export enum EncryptType {
  /**
   * 0, and `encrypt` is 1, by position: reordering them changes the numbers.
   */
  unencrypt,
  encrypt,
}

@Injectable({ providedIn: 'root' })
export class EncryptProvider {
  private readonly http = inject(HttpClient);

  readonly getEncryptKey = () => this.http.get<ApiResponse<string>>('app/encrypt/key');
}
