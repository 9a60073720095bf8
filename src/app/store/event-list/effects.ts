/*
 * Fetches the events when Load is dispatched and hands the list on in LoadSuccess, from which the
 * reducer stores it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { EventProvider, eventShape } from '../../services/event.provider';
import { read } from '../request';
import { EventListActions } from './actions';

@Injectable()
export class EventListEffects {
  private readonly eventProvider = inject(EventProvider);

  readonly loadEventList$ = createEffect(
    read({
      on: EventListActions.Load,
      // Load has no payload, so the request takes nothing from the action.
      call: () => this.eventProvider.getEventStaticHist(),
      expects: [eventShape, 'eventID'],
      done: (events) => EventListActions.LoadSuccess(events),
      fills: 'eventList',
      ownPage: true,
    }),
  );
}
