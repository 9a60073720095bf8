import { createSelector } from '@ngrx/store';
import { getAddCardState, getMasterState } from '../slices';

/** What a form adds: each is asked for other things. */
export enum CardKind {
  BANK = 'bank',
  ALIPAY = 'alipay',
  WALLET = 'wallet',
}

export const getAddCardPayType = createSelector(
  (state: object) => getMasterState(state).banks,
  (state: object) => getAddCardState(state).bankCode,
  (banks, chosen) => banks.find(({ bankCode }) => bankCode === chosen)?.payType ?? null,
);

export const getAddCardKind = createSelector(getAddCardPayType, (payType) => {
  const type = Number(payType);
  if (type === 3) return CardKind.ALIPAY;
  return type >= 30 && type <= 40 ? CardKind.WALLET : CardKind.BANK;
});
