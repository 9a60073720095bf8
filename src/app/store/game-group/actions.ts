import { createAction } from '@ngrx/store';
import type { GameGroup } from '../../services/lottery.provider';
import { payload } from '../payload';

/** What a tap does in the play pickers. */
export enum GameEditMode {
  ADD,
  DELETE,
}

export const GameGroupActions = {
  LoadSuccess: createAction('[game-group] Load Success', payload<GameGroup[]>()),
  UpdateGameGroupID: createAction('[game-group] Update Game Group ID', payload<string>()),
  UpdateMode: createAction('[game-group] Update Mode', payload<GameEditMode>()),
};
