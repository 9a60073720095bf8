/*
 * Lists the member's cards on coloured grounds and leads on to the form for a new one. The cards
 * are requested each time the page is created, and the list follows the store from then on.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { underWhite } from '../../../core/helpers/readable';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { CardListActions } from '../../../store/card-list/actions';
import { getColoredCardList } from '../../../store/card-list/colored-cards';

@Component({
  selector: 'page-card-list',
  imports: [IconComponent, LoadStateComponent, PageComponent],
  templateUrl: './card-list.html',
  styleUrl: './card-list.scss',
})
export class CardListPage {
  private readonly store = inject(Store);
  /**
   * Templates reach only members of their class, so the imported function has to be held in a
   * field.
   */
  protected readonly underWhite = underWhite;
  protected readonly cards = this.store.selectSignal(getColoredCardList);

  protected readonly handelToAddCardPage = dispatches(CardListActions.ToAddCardPage);

  constructor() {
    this.store.dispatch(CardListActions.Load());
  }
}
