import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { CasinoLobby } from '../../services/casino.provider';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { LobbySegment, NewGameLobbyActions } from './actions';

export interface NewGameLobbyState {
  segments: readonly Segment[];
  segment: number;
  /** The halls have arrived. */
  isLoad: boolean;
  casinos: CasinoLobby[];
}

const initial: NewGameLobbyState = {
  segments: [
    { displayName: '购彩大厅', code: LobbySegment.LOTTERIES },
    { displayName: '真人娱乐', code: LobbySegment.CASINOS },
  ],
  segment: LobbySegment.LOTTERIES,
  isLoad: false,
  casinos: [],
};

export const newGameLobbyReducer = createReducer(
  initial,
  on(NewGameLobbyActions.Load, NewGameLobbyActions.ChangeSegment, (state, { payload }) => ({ ...state, segment: payload })),
  on(NewGameLobbyActions.LoadCasinoSuccess, (state, { payload }) => ({ ...state, casinos: payload, isLoad: true })),
  // Opened here or in the wallets: a second account would be refused.
  on(NewGameLobbyActions.OpenGameSuccess, TransferAccountsActions.OpenGameSuccess, (state, { payload }) => ({
    ...state,
    casinos: state.casinos.map((hall) => (sameCode(hall.casinoPfCode, payload) ? { ...hall, casinoStatus: 1 } : hall)),
  })),
  // Games and transfers change them: none is shown that is older than the last question.
  on(NewGameLobbyActions.LoadCasino, NewGameLobbyActions.Refresher, (state) => ({
    ...state,
    casinos: state.casinos.map((hall) => ({ ...hall, balanceAmount: null })),
  })),
  // They show balances.
  on(LoginActions.LoginSuccess, (state) => ({ ...state, casinos: [], isLoad: false })),
);
