/*
 * Names the events of the bank card list: loading it, its arrival, and the wish to add a card.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { BankCard } from '../../services/account.provider';

export const CardListActions = {
  Load: createAction('[card-list] Load', payload()),
  LoadSuccess: createAction('[card-list] Load Success', payload<BankCard[]>()),
  ToAddCardPage: createAction('[card-list] To Add Card Page', payload()),
};
