/*
 * Runs the check-in and the draw that goes with it. Each sends its request, tells the member the
 * result, and has the status loaded again, so the stored status comes from the server and isn't
 * worked out here.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { EventProvider } from '../../services/event.provider';
import { follow } from '../follow';
import { change, read } from '../request';
import { EventSignDetailActions } from './actions';

@Injectable()
export class EventSignDetailEffects {
  private readonly eventProvider = inject(EventProvider);

  readonly loadCheckinStatus$ = createEffect(
    read({
      on: [EventSignDetailActions.Load, EventSignDetailActions.EventCheckinSuccess, EventSignDetailActions.EventCheckinDrawSuccess],
      call: () => this.eventProvider.getEventCheckinStatus(),
      expects: 'record',
      done: (status) => EventSignDetailActions.LoadSuccess(status),
      overlay: false,
      fills: 'eventSignDetail',
      ends: [EventSignDetailActions.RevertPage],
    }),
  );

  readonly eventCheckin$ = createEffect(
    change({
      on: EventSignDetailActions.EventCheckin,
      call: () => this.eventProvider.doCheckin(),
      done: () => EventSignDetailActions.EventCheckinSuccess(),
      // Asks for the status after a refusal, when no EventCheckinSuccess comes to trigger the
      // load.
      shows: () => EventSignDetailActions.Load(),
    }),
  );

  readonly eventCheckinSuccessAction$ = createEffect(follow(EventSignDetailActions.EventCheckinSuccess, () => showSuccess('签到成功！')));

  readonly eventCheckinDraw$ = createEffect(
    change({
      on: EventSignDetailActions.EventCheckinDraw,
      call: () => this.eventProvider.doCheckinDraw(),
      // 88 and "8,888.5" count as wins: the latter becomes NaN, which isn't 0 either, and is shown
      // as it came. With 0, "0", an empty string or null the number is 0, and the text says that
      // nothing was won.
      done: (relief) =>
        EventSignDetailActions.EventCheckinDrawSuccess(
          Number(relief || 0) !== 0 ? `恭喜您获得救济金${relief}元！` : '您未中奖，再接再厉！',
        ),
      shows: () => EventSignDetailActions.Load(),
      money: true,
    }),
  );

  readonly eventCheckinDrawSuccessAction$ = createEffect(
    follow(EventSignDetailActions.EventCheckinDrawSuccess, ({ payload }) => showSuccess(payload)),
  );
}
