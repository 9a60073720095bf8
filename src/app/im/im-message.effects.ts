import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { EMPTY, catchError, defaultIfEmpty, forkJoin, map, of, switchMap } from 'rxjs';
import { UtilProvider } from '../core/util.provider';
import { follow, perform } from '../store/follow';
import { ImMessageActions } from '../store/im-message/actions';
import { getImMessageState } from '../store/slices';
import { ImRoomType } from '../store/im-room/actions';
import { ImOp } from './im-op';
import { QueueService } from './queue.service';
import { ImMessageProvider } from './sql/im-message.provider';

@Injectable({ providedIn: 'root' })
export class ImMessageEffects {
  private readonly actions = inject(Actions);
  private readonly util = inject(UtilProvider);
  private readonly queueService = inject(QueueService);
  private readonly imMessageProvider = inject(ImMessageProvider);
  private readonly openChat = inject(Store).selectSignal(getImMessageState);

  readonly loadMessage$ = createEffect(() =>
    this.actions.pipe(
      ofType(ImMessageActions.LoadMessage, ImMessageActions.AppendMessages),
      switchMap(({ type, payload: roomID }) => {
        const { offset, limit, messages } = this.openChat();
        const appends = type === ImMessageActions.AppendMessages.type;
        const oldest = appends ? messages[0] : undefined;
        const { imMessageProvider } = this;
        const read = oldest
          ? forkJoin([imMessageProvider.selectOlderLimit(oldest), imMessageProvider.selectOlder(oldest, limit)])
          : forkJoin([imMessageProvider.selectAllLimit(roomID), imMessageProvider.selectList(roomID, 0, limit)]);
        return read.pipe(
          map(([[count], rows]) => {
            const page = { messages: rows.reverse(), allLimit: count?.num ?? 0 };
            if (!appends) return ImMessageActions.LoadMessageSuccess(page);
            // A new message has cut the list to its newest page meanwhile. The page that was read no longer joins on to it.
            if (this.openChat().offset !== offset) return null;
            // The database has counted what is older than the list. The list counts itself: some of it may not be stored
            // yet.
            return ImMessageActions.AppendMessagesSuccess({ ...page, allLimit: page.allLimit + messages.length });
          }),
          catchError(() => of(null)),
          // The database was closed meanwhile: whoever waits for the page may ask again.
          defaultIfEmpty(null),
        );
      }),
      switchMap((action) => {
        if (action) return of(action);
        this.util.scrollToComplete();
        return EMPTY;
      }),
    ),
  );

  readonly addMessage$ = createEffect(
    follow(ImMessageActions.AddMessage, ({ payload }) => (this.isOpen(payload.roomID) ? ImMessageActions.AddMessageSuccess(payload) : [])),
  );

  readonly addMessages$ = createEffect(
    follow(ImMessageActions.AddMessages, ({ payload }) =>
      payload.length && this.isOpen(payload[0].roomID) ? ImMessageActions.AddMessagesSuccess(payload) : [],
    ),
  );

  /** Queues what an earlier run left unsent, in the order in which it was written, and sends whatever waits in the queue. */
  readonly getPaddingMessage$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(ImMessageActions.GetPaddingMessages),
        switchMap(() => this.imMessageProvider.selectPaddingList().pipe(catchError(() => of([])))),
        map((rows) => {
          for (const row of rows) {
            if (row.type === ImRoomType.GROUP) this.queueService.put(row.id, ImOp.OpRoomMsg, row);
            else this.queueService.put(row.id, ImOp.OpPushMsg, { ...row, receiver: row.roomID });
          }
          this.queueService.handleQueue();
        }),
      ),
    { dispatch: false },
  );

  readonly appendMessageSuccess$ = createEffect(perform(ImMessageActions.AppendMessagesSuccess, () => this.util.scrollToComplete()));

  private isOpen(roomID: string): boolean {
    return this.openChat().roomID === roomID;
  }
}
