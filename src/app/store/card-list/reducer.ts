/*
 * Holds the bank cards; a new answer replaces them all.
 */
import { createReducer, on } from '@ngrx/store';
import type { BankCard } from '../../services/account.provider';
import { LoginActions } from '../login/actions';
import { CardListActions } from './actions';

/**
 * Also restored at each login, so that one member's cards don't stay for the next.
 */
const initial: BankCard[] = [];

export const cardListReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(CardListActions.LoadSuccess, (_, { payload }) => payload),
);
