import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AccountProvider } from '../../services/account.provider';
import { CardListActions } from '../card-list/actions';
import { formCheck, formSaved } from '../form';
import { change } from '../request';
import { getAddCardState } from '../slices';
import { UserInfoActions } from '../user-info/actions';
import { getUserInfoBankAccountName } from '../user-info/selectors';
import { AddCardActions } from './actions';
import { addCardRules } from './rules';
import { getAddCardKind } from './selectors';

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
    change({
      on: AddCardActions.CreateCard,
      // Also what only another kind of target is asked for: servers expect all seven.
      sends: () => {
        const { cardNO, bankCode, cashPwd, bankProvince, bankCity, bankBranch } = this.form();
        return { cardNO, bankCode, accountName: this.accountName(), cashPwd, bankProvince, bankCity, bankBranch };
      },
      call: (card) => this.accountProvider.createCard(card),
      done: () => AddCardActions.CreateCardSuccess('添加银行卡成功!'),
      shows: () => [AddCardActions.EnterAddCardPage(), CardListActions.Load(), UserInfoActions.Load()],
      ends: [AddCardActions.LeaveAddCardPage],
    }),
  );

  readonly addCardSuccess$ = createEffect(formSaved(AddCardActions.CreateCardSuccess));
}
