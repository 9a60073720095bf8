/*
 * Loads the draws of one lottery: newestDraws builds the two effects for the first page, pagedList
 * the one for the pages behind it. Both read page and size from the store after the reducer has
 * handled the action.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { openCodesShape } from '../../core/issue-info';
import { OpenCodeProvider } from '../../services/open-code.provider';
import { follow } from '../follow';
import { pagedList } from '../paged-list';
import { getOpenCodeDetailState } from '../slices';
import { OpenCodeDetailActions } from './actions';
import { newestDraws } from './newest-draws';

const { Load, Refresh, LoadSuccess, AppendPage, AppendList, AppendListSuccess, RevertPage } = OpenCodeDetailActions;

@Injectable()
export class OpenCodeDetailEffects {
  private readonly openCodeProvider = inject(OpenCodeProvider);
  private readonly state = inject(Store).selectSignal(getOpenCodeDetailState);

  /**
   * Has to be built while the class is constructed, because newestDraws calls inject, and above
   * the two effects that take their streams from it.
   */
  private readonly newest = newestDraws({
    fills: 'openCodeDetail',
    load: Load,
    refresh: Refresh,
    ends: [RevertPage],
    // The reducer has stored the size of a Load by now: after a Load with 30, each later refresh
    // asks for 30 too.
    pageSize: () => this.state().pageSize,
    done: (openCodeDetail, { lotteryID, lotteryName }, totalPage) => LoadSuccess({ openCodeDetail, totalPage, lotteryID, lotteryName }),
  });

  readonly loadOpenCodeDetailList$ = createEffect(this.newest.load);
  readonly refOpenCodeDetailList$ = createEffect(this.newest.refresh);

  /**
   * The reducer handles AppendPage first; only then does AppendList start the request, so the
   * query sees the updated paging.
   */
  readonly appendList$ = createEffect(follow(AppendPage, () => AppendList()));

  readonly appendPage$ = createEffect(
    pagedList({
      fills: 'openCodeDetail',
      // Whatever first page comes meanwhile starts the list anew.
      begun: [LoadSuccess],
      next: [AppendList],
      ends: [Load, RevertPage],
      expects: openCodesShape,
      // The id is null until a first page has arrived, so a next page may be asked for only after
      // a LoadSuccess.
      query: () => {
        const { lotteryID, page, pageSize } = this.state();
        return { lotteryID: lotteryID!, page, pageSize };
      },
      call: (query) => this.openCodeProvider.getOpenCodeHistList(query),
      nextArrived: (openCodeDetail, totalPage) => AppendListSuccess({ openCodeDetail, totalPage }),
    }),
  );
}
