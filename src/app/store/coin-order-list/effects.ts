import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { LotteryProvider } from '../../services/lottery.provider';
import { listRequests } from '../list-requests';
import { coinOrderList } from './reducer';

@Injectable()
export class CoinOrderListEffects {
  private readonly lotteryProvider = inject(LotteryProvider);

  readonly reLoadPage = createEffect(listRequests(coinOrderList, (query) => this.lotteryProvider.getCoinOrderList(query)));
}
