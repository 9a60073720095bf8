import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { map } from 'rxjs';
import { showSuccess } from '../app/actions';
import { TransferAccountsActions } from './actions';
import { openAccount } from './open-account';

@Injectable()
export class TransferAccountsEffects {
  private readonly actions = inject(Actions);

  readonly openGame$ = createEffect(openAccount(TransferAccountsActions.OpenGame, TransferAccountsActions.OpenGameSuccess));

  readonly openGameSuccess$ = createEffect(() =>
    this.actions.pipe(
      ofType(TransferAccountsActions.OpenGameSuccess),
      map(() => showSuccess('开通成功!')),
    ),
  );
}
