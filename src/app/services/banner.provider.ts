import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
export interface BannerRecord {
  imgURL: string;
}

export const bannersShape: Shape<BannerRecord[]> = [{ imgURL: '' }, 'imgURL'];

@Injectable({ providedIn: 'root' })
export class BannerProvider {
  private readonly http = inject(HttpClient);

  readonly getBannerList = () => this.http.get<ApiResponse<BannerRecord[]>>('app/banner/list');
}
