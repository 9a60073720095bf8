import { createAction } from '@ngrx/store';
import type { BankCard } from '../../services/account.provider';
import { payload } from '../payload';

export const CardListActions = {
  Load: createAction('[card-list] Load', payload()),
  LoadSuccess: createAction('[card-list] Load Success', payload<BankCard[]>()),
  ToAddCardPage: createAction('[card-list] To Add Card Page', payload()),
};
