import { inject } from '@angular/core';
import { type Action, Store } from '@ngrx/store';

/** What a control calls that does nothing but send an action. Made while the page is created. */
export function dispatches<P extends unknown[]>(action: (...payload: P) => Action): (...payload: P) => void {
  const store = inject(Store);
  return (...payload) => store.dispatch(action(...payload));
}
