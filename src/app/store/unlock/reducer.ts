import { createReducer, on } from '@ngrx/store';
import { UnlockActions } from './actions';

/** Why the last unlock was refused. */
export type UnlockState = string | null;

export const unlockReducer = createReducer<UnlockState>(
  null,
  on(UnlockActions.UnlockFail, (_, { payload }) => payload),
  on(UnlockActions.ResetUnlock, () => null),
);
