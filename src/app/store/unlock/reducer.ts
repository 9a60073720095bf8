import { createReducer, on } from '@ngrx/store';
import { UnlockActions } from './actions';

/** Why the last unlock was refused. */
export const unlockReducer = createReducer(
  null as string | null,
  on(UnlockActions.UnlockFail, (_, { payload }) => payload),
  on(UnlockActions.ResetUnlock, () => null),
);
