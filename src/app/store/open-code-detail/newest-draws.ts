import { inject } from '@angular/core';
import type { Action, ActionCreator } from '@ngrx/store';
import { OpenCode, OpenCodeProvider } from '../../services/open-code.provider';
import { Trigger, request } from '../request';

type Asks<Q> = ActionCreator<string, (payload: Q) => Action & { payload: Q }>;

interface NewestDraws<Q> {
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
 * The requests for the first page of a lottery's draws. A new draw refreshes what is held, and that may still be the
 * lottery which the member has just left: so a refresh asks again for whatever was loaded last.
 */
export function newestDraws<Q extends { lotteryID: string }>({ load, refresh, ends, pageSize, done, refused }: NewestDraws<Q>) {
  const openCodeProvider = inject(OpenCodeProvider);
  let wanted: Q | null = null;
  const ask = (query: Q) => openCodeProvider.getOpenCodeHistList({ lotteryID: query.lotteryID, page: 1, pageSize: pageSize(query) });

  return {
    load: request({
      on: load,
      ends: [refresh, ...ends],
      expects: 'list',
      call: ({ payload }) => ask((wanted = payload)),
      done: (draws: OpenCode[], { payload }, { totalPage }) => done(draws, payload, totalPage),
      refused,
    }),
    refresh: request({
      on: refresh,
      ends: [load, ...ends],
      expects: 'list',
      overlay: false,
      call: ({ payload }) => ask(wanted ?? payload),
      done: (draws: OpenCode[], { payload }, { totalPage }) => done(draws, wanted ?? payload, totalPage),
      refused,
    }),
  };
}
