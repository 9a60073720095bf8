/*
 * Turns the table that describes a list or report into the stream of actions that createEffect
 * runs. The query is built from the slice's current state at each request, and the callbacks
 * translate an answer, refusal or failure into the table's own actions. withRange merges in the
 * step from a chosen period to its dates. listRequests and reportRequests inject as they are
 * called, so call them where injection works, as in a field initialiser.
 */
import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { Store } from '@ngrx/store';
import { EMPTY, Observable, merge } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions, showError } from '../core/app-actions';
import { SCROLL_TOP_EVENT } from '../core/app-events';
import { ALL } from '../core/constants';
import { DateUtil } from '../core/helpers/date-util';
import { UtilProvider } from '../core/util.provider';
import { follow, perform } from './follow';
import { Asking, FilterTable, PagedTable, RowsTable, firstLoads, listName, listState, unsent } from './list-table';
import { pagedList } from './paged-list';
import { Creator, LoadErrorType, Paging, following } from './paged-rows';
import { caughtUp } from './passing-rows';
import { read } from './request';

/** What the table asks for, or the filters in their order. The number -1 is "全部" and travels as null. */
export function queryOf<S extends object, Q>({ query }: Asking<S, Q>, list: S): Q {
  // Widened to plain strings, because includes on the literal tuple would not accept any field
  // name.
  const kept: readonly string[] = unsent;
  // Rows and other objects stay behind. null needs its own test, since typeof null is 'object' too
  // and an empty filter would otherwise be left out.
  const isSent = ([field, value]: [string, unknown]) => !kept.includes(field) && (value === null || typeof value !== 'object');
  const fields = query ? Object.entries(query(list) as object) : Object.entries(list).filter(isSent);
  // The comparison is strict: a cashType of -1 becomes null, while a lotteryID of '-1' is sent as
  // it is. It applies to the fields of a table's own query as well.
  return Object.fromEntries(fields.map(([field, value]) => [field, value === ALL ? null : value])) as Q;
}

/** The requests of a list and what follows them, for `createEffect(listRequests(orderHist, (query) => ...))`. */
export function listRequests<S extends Paging, Q extends { page: number }>(
  table: PagedTable<S> & Asking<S, Q>,
  call: (query: Q) => Observable<ApiResponse<any[]>>,
): () => Observable<Action> {
  const list = inject(Store).selectSignal(listState(table));
  const { carried = table.rows, arrived, refreshed, nextArrived, refresh, next, fail, brings, asks, refused } = table;
  const success = (creator: Creator) => (items: unknown[], totalPage: number | undefined) => creator({ [carried]: items, totalPage });
  const requests = pagedList<Q, any>({
    fills: listName(table),
    first: asks ? [asks.first] : firstLoads(table),
    refresh: refresh && [refresh],
    next: [asks?.next ?? next],
    ends: [table.reset],
    // Only a plain false holds the request back; a table without ready yields undefined here and
    // asks.
    query: () => (table.ready?.(list()) === false ? null : queryOf(table, list())),
    // Page 2 may no longer begin where page 1 ended: if 3 of the first 20 rows have left, the
    // server's second page starts at the former 24th row and 21 to 23 would be missed. Lists with
    // passing rows therefore fetch next pages through caughtUp, which is given the rows already
    // held.
    call: (query) =>
      query.page > 1 && table.passing?.(list()) ? caughtUp(query, call, following(list()[table.rows] as [], table)) : call(query),
    expects: table.expects,
    arrived: (items, totalPage, _, answer) => arrived({ [carried]: items, totalPage, ...brings?.(answer) }),
    refreshed: refreshed && success(refreshed),
    // A page number goes along only when the answer names one; listChanges hands it on to the
    // reducer of the rows.
    nextArrived: (items, totalPage, _, { page }) => nextArrived({ [carried]: items, totalPage, ...(page && { page }) }),
    // The slice hears of the refusal before the message is shown. Whatever isn't a next page
    // counts as first for the table's refused actions.
    refused: (message, kind) => [
      ...(fail ? [fail({ error: message, errorType: LoadErrorType.BUSINESS })] : []),
      ...(refused ? [refused[kind === 'next' ? 'next' : 'first'](message)] : []),
      showError(message),
    ],
    // A first page that failed raises only the general error; for the other kinds the slice's fail
    // action goes ahead of it.
    failed: (error, kind) => [
      ...(fail && kind !== 'first' ? [fail({ error, errorType: LoadErrorType.SYSTEM })] : []),
      AppActions.HandleError(error),
    ],
  });
  // With asks, the page's own actions only lead to asks.first and asks.next, and pagedList listens
  // to those instead, so a choice still makes one request.
  return withRange(
    table,
    requests,
    ...(asks ? [follow(firstLoads(table), () => asks.first(undefined))] : []),
    ...(asks?.next ? [follow(next, () => asks.next!(undefined))] : []),
  );
}

/** The same for a report. */
export function reportRequests<S extends object, Q>(
  table: RowsTable<S> & Asking<S, Q>,
  call: (query: Q) => Observable<ApiResponse<any[]>>,
): () => Observable<Action> {
  const list = inject(Store).selectSignal(listState(table));
  const { arrived, fail } = table;
  const name = listName(table);
  const query = () => queryOf(table, list());
  return withRange(
    table,
    beginsAtTop(arrived, name),
    read({
      on: firstLoads(table),
      fills: name,
      ends: [table.reset],
      expects: table.expects ?? 'list',
      query,
      call: () => call(query()),
      done: (rows) => arrived(rows),
      refused: (message) => [...(fail ? [fail({ error: message, errorType: LoadErrorType.BUSINESS })] : []), showError(message)],
    }),
  );
}

export function beginsAtTop(arrived: Creator, name: string): () => Observable<Action> {
  const util = inject(UtilProvider);
  return perform(arrived, () => util.scrollToTop(SCROLL_TOP_EVENT, name));
}

/**
 * The period itself is not among firstLoads, but the dateRange that follows from it is; listening
 * to both would ask twice for one choice.
 */
export function withRange<S>({ dateType, dateRange }: FilterTable<S>, ...effects: (() => Observable<Action>)[]): () => Observable<Action> {
  const range = dateType && dateRange && follow(dateType, ({ payload }) => dateRange(DateUtil.getDate(payload)));
  // EMPTY completes at once, so a table without a period adds nothing to the merge and doesn't end
  // the other effects.
  return () => merge(...effects.map((effect) => effect()), range?.() ?? EMPTY);
}
