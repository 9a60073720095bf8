import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action, ActionCreator, ReducerTypes } from '@ngrx/store';
import { EMPTY, Observable, defer, filter, switchMap, tap } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { PAGE_SIZE } from '../core/constants';
import type { Shape } from '../core/door';
import { UtilProvider } from '../core/util.provider';
import { Trigger, ask, ofTriggers, sessionEnds } from './request';

/** How a load was started, where a slice has to remember it. */
export enum LoadType {
  LOAD,
  APPEND,
  REFRESHER,
  ADD_MESSAGE,
}

/** Travels with the failure of a list that loads without the overlay: the server refused, or could not be asked. */
export enum LoadErrorType {
  BUSINESS,
  SYSTEM,
}

/** What every slice of a paged list holds beside its rows and filters. */
export interface Paging {
  /** The page last asked for, from 1. */
  page: number;
  pageSize: number;
  totalPage: number;
  /** A next page can be asked for. */
  enabled: boolean;
  /** The last page that arrived: a page that failed is asked for again. */
  loadedPage: number;
}

export const startPaging: Paging = { page: 1, pageSize: PAGE_SIZE, totalPage: 0, enabled: false, loadedPage: 0 };

type Arrives<S> = ActionCreator<string, (page: any) => Action & { payload: Partial<S> }>;

interface PagedRowsOptions<S> {
  /** Whatever asks for the first page, a refresh too. */
  first?: readonly ActionCreator[];
  next: ActionCreator;
  /** These two carry `totalPage`, and the rows under their name in the slice. What else a first page brings is kept too. */
  arrived: Arrives<S>;
  nextArrived: Arrives<S>;
}

/**
 * What the actions of a paged list do to its slice, for `createReducer(initial, ...pagedRows<State>('orders', {...}))`.
 * The action of a filter stands here among the `first`, and in an `on(...)` of its own that sets the filter.
 */
export function pagedRows<S extends Paging>(
  rows: keyof S,
  { first = [], next, arrived, nextArrived }: PagedRowsOptions<S>,
): ReducerTypes<S, readonly ActionCreator[]>[] {
  const when = (creators: readonly ActionCreator[], change: (state: S, page: Partial<S>) => object) => ({
    types: creators.map(({ type }) => type),
    reducer: (state: S, action: Action) => ({ ...state, ...change(state, (action as ReturnType<Arrives<S>>).payload) }),
  });
  return [
    // Until it has arrived there is nothing to continue, and no end to be told.
    when(first, () => ({ page: 1, totalPage: 0, enabled: false, loadedPage: 0 })),
    when([arrived], (_, page) => ({ ...page, ...upTo(1, page) })),
    when([next], ({ loadedPage }) => ({ page: loadedPage + 1 })),
    when([nextArrived], (state, page) => ({
      [rows]: [...(state[rows] as unknown[]), ...(page[rows] as unknown[])],
      ...upTo(state.page, page),
    })),
  ];
}

function upTo(page: number, { totalPage }: Partial<Paging>): Omit<Paging, 'pageSize'> {
  const last = totalPage ?? 0;
  return { page, loadedPage: page, totalPage: last, enabled: last > page };
}

interface PagedListOptions<Q extends { page: number }, Row> {
  /** First loads and filter changes: with the loading overlay. */
  first: readonly Trigger[];
  /** Pull to refresh, or a reload that nobody asked for: without it. */
  refresh?: readonly Trigger[];
  next?: readonly Trigger[];
  /** The query, from the slice as the action left it. */
  query: (action: Action) => Q;
  call: (query: Q) => Observable<ApiResponse<Row[]>>;
  /** The shape of the rows that code counts on. */
  expects?: Shape<Row[]>;
  arrived: (rows: Row[], totalPage: number | undefined, action: Action) => Action;
  nextArrived?: (rows: Row[], totalPage: number | undefined) => Action;
  refused?: (message: string) => Action;
  failed?: (error: unknown) => Action;
  ends?: readonly Trigger[];
}

/**
 * The requests of a paged list, for `createEffect(pagedList({...}))`. One list, one running request: a first page drops
 * whatever still runs, a next page continues the query whose rows are shown, whatever has been typed since.
 */
export function pagedList<Q extends { page: number }, Row>(options: PagedListOptions<Q, Row>): () => Observable<Action> {
  const actions = inject(Actions);
  const util = inject(UtilProvider);
  const { first, refresh = [], next = [] } = options;
  const ends = [...(options.ends ?? []), ...sessionEnds];
  const over = { first: () => undefined, refresh: () => util.refresherComplete(), next: () => util.scrollToComplete() };

  return () =>
    defer(() => {
      let shown: Q | null = null;
      return actions.pipe(
        ofTriggers([...first, ...refresh, ...next, ...ends]),
        filter((action) => {
          // Asked for while the first page runs or has failed: there is nothing to continue, and nothing to interrupt.
          const early = isOneOf(next, action) && !shown;
          if (early) util.scrollToComplete();
          return !early;
        }),
        switchMap((action) => {
          const kind = isOneOf(next, action) ? 'next' : isOneOf(refresh, action) ? 'refresh' : 'first';
          const continued = kind === 'next' ? shown : null;
          shown = continued;
          if (isOneOf(ends, action)) return EMPTY;
          const asked = options.query(action);
          const query = continued ? { ...continued, page: asked.page } : asked;
          return ask(
            util,
            {
              on: action.type,
              overlay: kind === 'first',
              expects: options.expects ?? 'list',
              call: () => options.call(query),
              done: (rows: Row[], _, { totalPage }) => {
                if (kind === 'next') return options.nextArrived!(rows, totalPage);
                shown = query;
                return options.arrived(rows, totalPage, action);
              },
              ...(options.refused && { refused: options.refused }),
              ...(options.failed && { failed: options.failed }),
              finally: over[kind],
            },
            action as never,
          ).pipe(
            tap(() => {
              if (kind === 'first' && shown === query) util.scrollToTop();
            }),
          );
        }),
      );
    });
}

const isOneOf = (triggers: readonly Trigger[], { type }: Action) =>
  triggers.some((trigger) => (typeof trigger === 'string' ? trigger : trigger.type) === type);
