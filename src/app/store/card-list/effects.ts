/*
 * Loads the member's bank cards, loads them again after a card has been created, and decides
 * whether the page for a new card may open. Both ways of loading go through CardListActions.Load,
 * so an answer is checked and stored in one place.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { AccountProvider, cardShape } from '../../services/account.provider';
import { AddCardActions } from '../add-card/actions';
import { follow } from '../follow';
import { anew, read } from '../request';
import { pageOrSettings } from '../setting/offer-settings';
import { CardListActions } from './actions';

@Injectable()
export class CardListEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly pageOrSettings = pageOrSettings();

  readonly load$ = createEffect(
    read({
      on: CardListActions.Load,
      fills: 'cardList',
      call: () => this.accountProvider.getCardList(),
      expects: [cardShape],
      done: (cards) => CardListActions.LoadSuccess(cards),
      // Carries no text of its own.
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );

  /** By an action of its own: asking again for a list that got lost must not announce the new card once more. */
  readonly reload$ = createEffect(follow(AddCardActions.CreateCardSuccess, () => anew(CardListActions.Load())));

  /**
   * Both the fund password and the account name must be there; an empty name fails the condition
   * just as a missing one does. The text names these two requirements.
   */
  readonly toAddCardPage$ = createEffect(
    follow(CardListActions.ToAddCardPage, () =>
      this.pageOrSettings(
        { page: 'AddCardPage' },
        ({ cashPwdStatus, bankAccountName }) => cashPwdStatus && bankAccountName,
        '请先绑定【银行卡账户名】和【资金密码】信息，才可以进行添加银行卡操作!',
      ),
    ),
  );
}
