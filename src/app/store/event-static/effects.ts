/*
 * Fetches the event whose ID comes with Load and passes it on in LoadSuccess, which puts it into a
 * slice of its own, apart from the one for rewards.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { EventProvider, eventShape } from '../../services/event.provider';
import { read } from '../request';
import { EventStaticActions } from './actions';

@Injectable()
export class EventStaticEffects {
  private readonly eventProvider = inject(EventProvider);

  readonly load$ = createEffect(
    read({
      on: EventStaticActions.Load,
      call: ({ payload: eventID }) => this.eventProvider.getEvent(eventID),
      expects: eventShape,
      done: (event) => EventStaticActions.LoadSuccess(event),
      fills: 'eventStatic',
      ownPage: true,
    }),
  );
}
