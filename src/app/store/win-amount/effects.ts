import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { HomeProvider } from '../../services/home.provider';
import { HomeActions } from '../home/actions';
import { read, unnoticed } from '../request';
import { getWinAmountState } from '../slices';

@Injectable()
export class WinAmountEffects {
  private readonly homeProvider = inject(HomeProvider);
  private readonly state = inject(Store).selectSignal(getWinAmountState);

  readonly getBonusRanking$ = createEffect(
    read({
      ...unnoticed,
      on: HomeActions.GetWinAmount,
      call: () => this.homeProvider.getBonusRanking(this.state().size),
      done: (winners) => HomeActions.GetWinAmountSuccess(winners),
      expects: 'list',
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );
}
