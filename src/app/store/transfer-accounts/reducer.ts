/*
 * Keeps the wallets of the page. `Load` leaves the rows in place but sets their balances to null
 * until `LoadSuccess` replaces the whole list, and `OpenGameSuccess` marks the matching wallet
 * with status 1 without waiting for that.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { CasinoBalance } from '../../services/casino.provider';
import { LoginActions } from '../login/actions';
import { TransferAccountsActions } from './actions';

export interface TransferAccountsState {
  items: CasinoBalance[];
}

/**
 * Also restored at login, so wallets of an earlier session are not carried over.
 */
const initial: TransferAccountsState = { items: [] };

export const transferAccountsReducer = createReducer(
  initial,
  on(TransferAccountsActions.LoadSuccess, (_, { payload }) => ({ items: payload })),
  on(TransferAccountsActions.OpenGameSuccess, ({ items }, { payload }) => ({
    items: items.map((wallet) => (sameCode(wallet.casinoCode, payload) ? { ...wallet, casinoStatus: 1 } : wallet)),
  })),
  // Games and transfers change them: none is shown that is older than the last question.
  on(TransferAccountsActions.Load, ({ items }) => ({ items: items.map((wallet) => ({ ...wallet, balanceAmount: null })) })),
  on(TransferAccountsActions.RevertPage, LoginActions.LoginSuccess, () => initial),
);
