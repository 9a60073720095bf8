/*
 * Declares the actions that fetch the play groups of one lottery, choose the group on show and
 * switch what a tap on a play does.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { GameGroup } from '../../services/lottery.provider';

/** What a tap does in the play pickers. */
export enum GameEditMode {
  ADD,
  DELETE,
}

export const GameGroupActions = {
  Load: createAction('[game-group] Load', payload<string>()),
  LoadSuccess: createAction('[game-group] Load Success', payload<GameGroup[]>()),
  UpdateGameGroupID: createAction('[game-group] Update Game Group ID', payload<string>()),
  UpdateMode: createAction('[game-group] Update Mode', payload<GameEditMode>()),
};
