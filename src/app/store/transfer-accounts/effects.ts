import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { follow } from '../follow';
import { TransferAccountsActions } from './actions';
import { openAccount } from './open-account';

@Injectable()
export class TransferAccountsEffects {
  readonly openGame$ = createEffect(openAccount(TransferAccountsActions.OpenGame, TransferAccountsActions.OpenGameSuccess));

  readonly openGameSuccess$ = createEffect(follow(TransferAccountsActions.OpenGameSuccess, () => showSuccess('开通成功!')));
}
