import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AccountProvider } from '../../services/account.provider';
import { CardListActions } from '../card-list/actions';
import { formCheck, formSaved } from '../form';
import { orAsk, request } from '../request';
import { UserInfoActions } from '../user-info/actions';
import { getUserInfoBankAccountName } from '../user-info/selectors';
import { AddCardActions } from './actions';
import { addCardRules } from './rules';
import { getAddCardKind, getAddCardState } from './selectors';

@Injectable()
export class AddCardEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly store = inject(Store);
  private readonly accountName = this.store.selectSignal(getUserInfoBankAccountName);
  private readonly form = this.store.selectSignal(getAddCardState);
  private readonly kind = this.store.selectSignal(getAddCardKind);

  readonly checkAddCard$ = createEffect(
    formCheck({
      on: AddCardActions.CheckAddCard,
      form: () => this.form(),
      rules: () => addCardRules[this.kind()],
      pass: () => AddCardActions.CreateCard(),
    }),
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
      failed: orAsk(CardListActions.Load(), UserInfoActions.Load()),
      meet: 'first',
      ends: [AddCardActions.LeaveAddCardPage],
    }),
  );

  readonly addCardSuccess$ = createEffect(formSaved(AddCardActions.CreateCardSuccess));
}
