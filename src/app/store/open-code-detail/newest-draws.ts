import { inject } from '@angular/core';
import type { Action, ActionCreator } from '@ngrx/store';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showError } from '../../core/app-actions';
import { openCodesShape } from '../../core/issue-info';
import type { OpenCode } from '../../core/issue-info';
import { OpenCodeProvider } from '../../services/open-code.provider';
import { Trigger, read } from '../request';
type Asks<Q> = ActionCreator<string, (payload: Q) => Action & { payload: Q }>;

interface NewestDraws<Q> {
  /** The name by which pages know these draws. */
  fills: string;
  /** The member opens a lottery, or wants more of it. */
  load: Asks<Q>;
  /** Another number was drawn. */
  refresh: Asks<Q>;
  ends: readonly Trigger[];
  pageSize: (query: Q) => number;
  done: (draws: OpenCode[], query: Q, totalPage: number | undefined) => Action;
  refused?: (message: string) => Action;
}

/**
 * The requests for the first page of a lottery's draws. A new draw refreshes the lottery that is held, but the member
 * may be waiting for another one by then: a refresh asks for what is wanted.
 */
export function newestDraws<Q extends { lotteryID: string }>(options: NewestDraws<Q>) {
  const { fills, load, refresh, ends, pageSize, done, refused = showError } = options;
  const openCodeProvider = inject(OpenCodeProvider);
  let wanted: Q | null = null;

  const ask = (query: Q) => {
    wanted = query;
    return openCodeProvider.getOpenCodeHistList({ lotteryID: query.lotteryID, page: 1, pageSize: pageSize(query) });
  };
  /** What cannot be had is not asked for again with every draw of the lottery that stayed. */
  const giveUp = (result: Action) => {
    wanted = null;
    return result;
  };
  const common = {
    fills,
    expects: openCodesShape,
    done: (draws: OpenCode[], _: unknown, { totalPage }: ApiResponse) => done(draws, wanted!, totalPage),
    refused: (message: string) => giveUp(refused(message)),
    failed: (error: unknown) => giveUp(AppActions.HandleError(error)),
  } as const;

  return {
    load: read({ ...common, on: load, ends: [refresh, ...ends], call: ({ payload }) => ask(payload) }),
    refresh: read({ ...common, on: refresh, ends: [load, ...ends], overlay: false, call: ({ payload }) => ask(wanted ?? payload) }),
  };
}
