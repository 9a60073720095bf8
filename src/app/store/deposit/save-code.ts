import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { Observable, ignoreElements, switchMap, takeUntil, tap, timer } from 'rxjs';
import { AppEvents, QR_SCREENSHOT_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { Trigger, ofTriggers } from '../request';

/** For `createEffect(saveCode(...))`: in the installed app, the page that shows a code is asked to save it into the album. */
export function saveCode(on: readonly Trigger[], ends: Trigger): () => Observable<Action> {
  const actions = inject(Actions);
  const events = inject(AppEvents);
  const native = inject(UtilProvider).isNative();
  return () =>
    actions.pipe(
      ofTriggers(on),
      switchMap(() => timer(500).pipe(takeUntil(actions.pipe(ofTriggers(ends))))),
      tap(() => native && events.publish(QR_SCREENSHOT_EVENT, undefined)),
      ignoreElements(),
    );
}
