import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** A kind of contract that the platform grants an agent. */
export interface ContractTypeInfo {
  contractTypeCode: number | string;
  contractTypeName: string;
  maxRatio: number;
}

/** What agents and their juniors have agreed on. */
@Injectable({ providedIn: 'root' })
export class ContractProvider {
  private readonly http = inject(HttpClient);

  getContractType() {
    return this.http.get<ApiResponse<ContractTypeInfo[]>>('/app/contract/type/list');
  }
}
