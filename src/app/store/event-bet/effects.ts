/*
 * Turns the event-reward actions into calls of the event provider, and the answers into further
 * actions. Load fetches one event by its ID; CheckReceive looks at the stored event and leads
 * either to Receive or to an error message. The check needs the event in the slice, so Load has to
 * succeed first.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { showError, showSuccess } from '../../core/app-actions';
import { EventProvider, eventShape } from '../../services/event.provider';
import { follow } from '../follow';
import { change, read } from '../request';
import { getEventBetState } from '../slices';
import { EventBetActions } from './actions';

@Injectable()
export class EventBetEffects {
  private readonly eventProvider = inject(EventProvider);
  private readonly event = inject(Store).selectSignal(getEventBetState);

  readonly load$ = createEffect(
    read({
      on: EventBetActions.Load,
      call: ({ payload: eventID }) => this.eventProvider.getEvent(eventID),
      expects: eventShape,
      done: (event) => EventBetActions.LoadSuccess(event),
    }),
  );

  readonly checkReceive$ = createEffect(
    follow(EventBetActions.CheckReceive, () =>
      this.event()?.enableStatus === 1 ? EventBetActions.Receive() : showError('未达到领取条件!'),
    ),
  );

  readonly receive$ = createEffect(
    change({
      on: EventBetActions.Receive,
      // The assertion rests on the check above, which lets Receive through for a loaded event and
      // not for null.
      call: () => this.eventProvider.doReceive(this.event()!.eventID),
      done: () => EventBetActions.ReceiveSuccess('领取成功!'),
      money: true,
    }),
  );

  readonly receiveSuccess$ = createEffect(follow(EventBetActions.ReceiveSuccess, ({ payload }) => showSuccess(payload)));
}
