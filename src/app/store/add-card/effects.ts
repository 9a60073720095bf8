import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { from, map, mergeMap } from 'rxjs';
import { AccountProvider } from '../../services/account.provider';
import { AppActions, showError, showSuccess } from '../app/actions';
import { firstFault } from '../form-check';
import { request } from '../request';
import { getUserInfoBankAccountName } from '../user-info/selectors';
import { AddCardActions } from './actions';
import { addCardRules } from './rules';
import { getAddCardKind, getAddCardState } from './selectors';

@Injectable()
export class AddCardEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly actions = inject(Actions);
  private readonly store = inject(Store);
  private readonly accountName = this.store.selectSignal(getUserInfoBankAccountName);
  private readonly form = this.store.selectSignal(getAddCardState);
  private readonly kind = this.store.selectSignal(getAddCardKind);

  readonly checkAddCard$ = createEffect(() =>
    this.actions.pipe(
      ofType(AddCardActions.CheckAddCard),
      map(() => {
        const fault = firstFault(this.form(), addCardRules[this.kind()]);
        return fault === null ? AddCardActions.CreateCard() : showError(fault);
      }),
    ),
  );

  readonly addCard$ = createEffect(
    request({
      on: AddCardActions.CreateCard,
      // Also what only another kind of target is asked for: servers expect all seven.
      call: () => {
        const { cardNO, bankCode, cashPwd, bankProvince, bankCity, bankBranch } = this.form();
        const accountName = this.accountName();
        return this.accountProvider.createCard({ cardNO, bankCode, accountName, cashPwd, bankProvince, bankCity, bankBranch });
      },
      done: () => AddCardActions.CreateCardSuccess('添加银行卡成功!'),
      meet: 'first',
      ends: [AddCardActions.LeaveAddCardPage],
    }),
  );

  readonly addCardSuccess$ = createEffect(() =>
    this.actions.pipe(
      ofType(AddCardActions.CreateCardSuccess),
      mergeMap(({ payload }) => from([showSuccess(payload), AppActions.NavPop()])),
    ),
  );
}
