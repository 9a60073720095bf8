import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { Observable, ignoreElements, merge, mergeMap, tap } from 'rxjs';
import { AppActions } from '../core/app-actions';
import { pageRemoved } from '../core/nav/page-life';
import { Trigger, Triggered, ofTriggers } from './request';

/** For `createEffect(follow(Saved, () => ...))`: the action that follows another one at once, several, or none. */
export function follow<const C extends Trigger>(
  on: C | readonly C[],
  next: (action: Triggered<C>) => Action | readonly Action[],
): () => Observable<Action> {
  const actions = inject(Actions);
  return () =>
    actions.pipe(
      ofTriggers(on),
      mergeMap((action) => [next(action as Triggered<C>)].flat()),
    );
}

/** For `createEffect(perform(Saved, () => ...))`: what an action does outside the store. */
export function perform<const C extends Trigger>(on: C | readonly C[], act: (action: Triggered<C>) => void): () => Observable<Action> {
  const actions = inject(Actions);
  return () =>
    actions.pipe(
      ofTriggers(on),
      tap((action) => act(action as Triggered<C>)),
      ignoreElements(),
    );
}

/** The member goes to another page, or back: an answer that was to lead on from here comes too late. */
export const goesElsewhere = (): Observable<unknown> => merge(pageRemoved, inject(Actions).pipe(ofTriggers(AppActions.NavPush)));
