/*
 * Hands the shared contract requests the definition of the salary slice and the provider calls
 * that serve it, so what triggers a call and what follows from its answer is settled in
 * formerRequests.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ContractProvider } from '../../services/contract.provider';
import { formerRequests } from '../contract/former';
import { salaryContracts } from './reducer';

@Injectable()
export class SalaryEffects {
  private readonly contract = inject(ContractProvider);

  readonly requests$ = createEffect(
    formerRequests(salaryContracts, {
      // The first argument is fixed at 1 here and in own; the caller chooses only the game type.
      summary: (gameType) => this.contract.getContractSummary(1, gameType),
      list: (query) => this.contract.getContractList(query),
      own: (gameType) => this.contract.getContractMyList(1, gameType),
      hists: (query) => this.contract.getContractHistList(query),
      rule: (rule) => this.contract.doSaveContractRule(rule),
      pay: (row) => this.contract.doContractPay(row),
    }),
  );
}
