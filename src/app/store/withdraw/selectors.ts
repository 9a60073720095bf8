import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getWithdrawState } from '../slices';

const getCards = createSelector(getWithdrawState, ({ cardOptions }) => cardOptions);

export const getWithdrawCardOptions = createSelector(getCards, (cards) =>
  cards.map(({ memberCardID, bankName, cardNO }) => ({ value: memberCardID, name: bankName, card: cardNO })),
);

/** The chosen target is a wallet, which is paid in a digital currency. */
export const getWithdrawIsCoin = createSelector(
  getCards,
  (state: object) => getWithdrawState(state).memberCardID,
  (cards, chosen) => cards.some(({ memberCardID, isCoin }) => sameCode(memberCardID, chosen) && isCoin === 1),
);
