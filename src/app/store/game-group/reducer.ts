/*
 * Holds the play groups of the opened lottery together with the picker's state. A new list
 * replaces all three fields at once, so the active group comes from the list beside it; the two
 * updates change one field each.
 */
import { createReducer, on } from '@ngrx/store';
import type { GameGroup } from '../../services/lottery.provider';
import { GameEditMode, GameGroupActions } from './actions';

export interface GameGroupState {
  gameGroups: GameGroup[];
  /** The group that the play picker shows. */
  activeGameGroupID: string | null;
  /**
   * Goes back to ADD with each new list.
   */
  mode: GameEditMode;
}

const initial: GameGroupState = { gameGroups: [], activeGameGroupID: null, mode: GameEditMode.ADD };

export const gameGroupReducer = createReducer(
  initial,
  on(GameGroupActions.LoadSuccess, (_, { payload }) => ({
    gameGroups: payload,
    activeGameGroupID: payload[0]?.gameGroupID ?? null,
    mode: GameEditMode.ADD,
  })),
  on(GameGroupActions.UpdateGameGroupID, (state, { payload }) => ({ ...state, activeGameGroupID: payload })),
  on(GameGroupActions.UpdateMode, (state, { payload }) => ({ ...state, mode: payload })),
);
