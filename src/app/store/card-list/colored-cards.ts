import { createSelector } from '@ngrx/store';
import { getCardListState } from '../slices';
import { bankColors } from './bank-colors';

/**
 * In the colour table's order. Cards of banks that it doesn't know aren't shown. Only one page needs this: the table comes with
 * it, and not through `store/selectors.ts` with the first load.
 */
export const getColoredCardList = createSelector(getCardListState, (cards) =>
  bankColors.flatMap(({ bankNO, bankColor }) =>
    cards.filter((card) => card.bankNO === bankNO).map((card) => ({ ...card, bankColor: bankColor.join() })),
  ),
);
