import type { ActionReducer } from '@ngrx/store';
import { rememberedLogin } from '../../store/login/reducer';
import * as reducers from '../../store/reducers';

/** A reducer that throws leaves its slice as it was: a broken answer must not take the other screens along. */
function guarded<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  return (state, action) => {
    try {
      return reducer(state, action);
    } catch (error) {
      console.error(`"${action.type}" could not be taken in:`, error);
      return state ?? reducer(undefined, { type: '' });
    }
  };
}

export const rootReducers = Object.fromEntries(
  Object.entries(reducers).map(([slice, reducer]) => [slice, guarded(reducer as ActionReducer<unknown>)]),
) as typeof reducers;

/** What the device remembers stands in the store from the start. */
export const rememberedState = () => ({ login: rememberedLogin() });
