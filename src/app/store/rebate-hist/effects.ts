/*
 * Connects the rebate list's table to the cash provider. getCashList is handed over detached from
 * its object, so it must not depend on the caller's this.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { listRequests } from '../list-requests';
import { rebateHist } from './reducer';

@Injectable()
export class RebateHistEffects {
  readonly loadRebateHist$ = createEffect(listRequests(rebateHist, inject(CashProvider).getCashList));
}
