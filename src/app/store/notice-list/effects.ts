/*
 * Fetches three sets of notices from one provider and hands each to the reducer by its own success
 * action. The home page's actions bring the top notices, LoadModal brings those of the window, and
 * the paged list goes through ResetPage and AppendPage. The paged query takes its numbers from the
 * store and not from the action, so the reducer has to see the action first.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { NoticeProvider, type NoticeRecord, noticeShape } from '../../services/notice.provider';
import { follow } from '../follow';
import { HomeActions } from '../home/actions';
import { pagedList } from '../paged-list';
import { read, unnoticed } from '../request';
import { getNoticeListState } from '../slices';
import { NoticeListActions } from './actions';

@Injectable()
export class NoticeListEffects {
  private readonly noticeProvider = inject(NoticeProvider);
  /**
   * A signal, so each query reads the state of that moment and not the one at construction.
   */
  private readonly state = inject(Store).selectSignal(getNoticeListState);

  readonly loadNotice$ = createEffect(
    read({
      ...unnoticed,
      on: [HomeActions.Load, HomeActions.LoadNoticesTop],
      call: () => this.noticeProvider.getNoticeList({ page: 1, pageSize: 6 }),
      expects: [noticeShape, 'noticeId'],
      done: topArrived,
      // An answer that was refused may still bring items, and those are shown; without them only
      // NoneAction follows.
      refused: (_message, _action, { items }) => topArrived(items),
      network: 'silent',
    }),
  );

  /**
   * The reducer and loadNoticeList$ know nothing of Load: both wait for ResetPage.
   */
  readonly resetPage$ = createEffect(follow(NoticeListActions.Load, () => NoticeListActions.ResetPage()));

  readonly appendList$ = createEffect(follow(NoticeListActions.AppendList, () => NoticeListActions.AppendPage()));

  readonly loadNoticeList$ = createEffect(
    pagedList({
      fills: 'noticeList',
      first: [NoticeListActions.ResetPage],
      next: [NoticeListActions.AppendPage],
      // Reducers run before effects, so page and pageSize are read after the reducer has handled
      // the ResetPage or AppendPage that caused the query.
      query: () => ({ page: this.state().page, pageSize: this.state().pageSize }),
      call: (query) => this.noticeProvider.getNoticeList(query),
      expects: [noticeShape, 'noticeId'],
      arrived: (noticeList, totalPage) => NoticeListActions.LoadSuccess({ noticeList, totalPage }),
      nextArrived: (noticeList, totalPage) => NoticeListActions.AppendListSuccess({ noticeList, totalPage }),
    }),
  );

  readonly loadNoticeModalList$ = createEffect(
    read({
      on: NoticeListActions.LoadModal,
      call: () => this.noticeProvider.getNoticeModalList(),
      done: (notices) => NoticeListActions.LoadModalSuccess(notices),
      expects: [noticeShape, 'noticeId'],
      fills: 'greetings',
      overlay: false,
      timeout: false,
    }),
  );
}

/** The running line shows whatever the answer brings and never complains. */
function topArrived(notices: NoticeRecord[] | null) {
  return notices ? NoticeListActions.LoadTopSuccess(notices) : AppActions.NoneAction(null);
}
