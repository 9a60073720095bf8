/*
 * Builds the requests for the coin orders from the coinOrderList table.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { LotteryProvider } from '../../services/lottery.provider';
import { listRequests } from '../list-requests';
import { coinOrderList } from './reducer';

@Injectable()
export class CoinOrderListEffects {
  /**
   * The provider's method is handed over without its instance.
   */
  readonly reLoadPage = createEffect(listRequests(coinOrderList, inject(LotteryProvider).getCoinOrderList));
}
