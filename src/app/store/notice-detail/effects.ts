/*
 * Turns a Load into a request for one notice and its answer into LoadSuccess, which puts the
 * record into the slice. RevertPage ends a request that is still running, so no late notice fills
 * the emptied slice.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { NoticeProvider, noticeShape } from '../../services/notice.provider';
import { read } from '../request';
import { NoticeDetailActions } from './actions';

@Injectable()
export class NoticeDetailEffects {
  private readonly noticeProvider = inject(NoticeProvider);

  readonly load$ = createEffect(
    read({
      on: NoticeDetailActions.Load,
      fills: 'noticeDetail',
      call: ({ payload: noticeID }) => this.noticeProvider.getNotice(noticeID),
      done: (notice) => NoticeDetailActions.LoadSuccess(notice),
      expects: noticeShape,
      ends: [NoticeDetailActions.RevertPage],
    }),
  );
}
