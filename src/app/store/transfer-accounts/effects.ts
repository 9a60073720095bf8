import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { map } from 'rxjs';
import { CasinoProvider } from '../../services/casino.provider';
import { showPrompt, showSuccess } from '../app/actions';
import { request } from '../request';
import { TransferAccountsActions } from './actions';

@Injectable()
export class TransferAccountsEffects {
  private readonly actions = inject(Actions);
  private readonly casinoProvider = inject(CasinoProvider);

  readonly openGame$ = createEffect(
    request({
      on: TransferAccountsActions.OpenGame,
      call: ({ payload }) => this.casinoProvider.openCasino(payload),
      done: (_, { payload }) => TransferAccountsActions.OpenGameSuccess(payload),
      refused: showPrompt,
      meet: 'first',
    }),
  );

  readonly openGameSuccess$ = createEffect(() =>
    this.actions.pipe(
      ofType(TransferAccountsActions.OpenGameSuccess),
      map(() => showSuccess('开通成功!')),
    ),
  );
}
