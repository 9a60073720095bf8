/*
 * Fetches the games of a category page by page. `pagedList` gets the triggers, the request and an
 * action for each outcome. The query comes from the state, where the reducer puts the codes of
 * `Load`, and the success actions bring the rows back to it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showError } from '../../core/app-actions';
import { CasinoProvider, gamesShape } from '../../services/casino.provider';
import { pagedList } from '../paged-list';
import { LoadErrorType } from '../paged-rows';
import { getCasionListState } from '../slices';
import { CasionListActions } from './actions';

/** The games of a platform. */
@Injectable()
export class CasionListEffects {
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly state = inject(Store).selectSignal(getCasionListState);

  readonly loadCasionList$ = createEffect(
    pagedList({
      fills: 'casionList',
      first: [CasionListActions.Load],
      refresh: [CasionListActions.Refresher],
      next: [CasionListActions.AppendList],
      // Reads the state when it is called, not when the effect is built. NgRx runs the reducers
      // before the effects, so after `Load` the codes here are already the new ones.
      query: () => {
        const { casinoPfCode, casinoTypeCode, page, pageSize } = this.state();
        return { casinoPfCode, casinoTypeCode, page, pageSize };
      },
      call: (query) => this.casinoProvider.getCasinoGameList(query),
      expects: gamesShape,
      arrived: (casionList, totalPage) => CasionListActions.LoadSuccess({ casionList, totalPage }),
      refreshed: (casionList, totalPage) => CasionListActions.RefresherSuccess({ casionList, totalPage }),
      nextArrived: (casionList, totalPage) => CasionListActions.AppendListSuccess({ casionList, totalPage }),
      // A refusal goes out twice, as a `LoadFail` of the business kind and as a message to show.
      refused: (message) => [CasionListActions.LoadFail({ error: message, errorType: LoadErrorType.BUSINESS }), showError(message)],
      // An error on the first page goes to `HandleError` alone; on a refresh or a next page a
      // `LoadFail` of the system kind goes before it.
      failed: (error, kind) => [
        ...(kind === 'first' ? [] : [CasionListActions.LoadFail({ error, errorType: LoadErrorType.SYSTEM })]),
        AppActions.HandleError(error),
      ],
      ends: [CasionListActions.RevertPage],
    }),
  );
}
