import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action, ActionCreator, ReducerTypes } from '@ngrx/store';
import { EMPTY, Observable, defer, filter, groupBy, ignoreElements, merge, mergeMap, switchMap, tap } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { SCROLL_TOP_EVENT } from '../core/app-events';
import { PAGE_SIZE } from '../core/constants';
import type { Shape } from '../core/door';
import { Loads } from '../core/loads';
import { UtilProvider } from '../core/util.provider';
import { Outcome, Trigger, ask, ofTriggers, sessionEnds } from './request';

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

/** What every paged list holds beside its rows and filters. */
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

type Creator = ActionCreator<string, (payload: any) => Action>;
/**
 * A success. Its payload carries `totalPage`, and the rows under their name in the list; where it doesn't, a function
 * takes them out of it.
 */
type Arrives<L> = Creator | readonly [Creator, (payload: any) => Partial<L>];
type Change<S> = ReducerTypes<S, readonly ActionCreator[]>;

interface PagedRowsOptions<L> {
  /** Whatever asks for a first page under the loading overlay. A pull isn't among them: until it succeeds the list stays. */
  first?: readonly ActionCreator[];
  /** Those among them that empty the list at once. */
  anew?: readonly ActionCreator[];
  next: ActionCreator;
  /** What else a first page brings is kept too. */
  arrived: Arrives<L>;
  /** Where a pull has a success of its own. */
  refreshed?: Arrives<L>;
  nextArrived: Arrives<L>;
  /** The field that names a row, or one for each kind of row: what new rows have pushed onto the next page isn't shown twice. */
  id?: string | readonly string[];
}

/**
 * What the actions of a paged list do to it, for `createReducer(initial, ...pagedRows<State>('orders', {...}))`. A list
 * that is only a part of its slice is put there by `inPart` or `byName`. The action of a filter stands here among the
 * `first`, and in an `on(...)` of its own that sets the filter.
 */
export function pagedRows<L extends Paging>(
  rows: keyof L,
  { first = [], anew = [], next, arrived, refreshed, nextArrived, id }: PagedRowsOptions<L>,
): Change<L>[] {
  const when = (creators: readonly ActionCreator[], change: (list: L, payload: any) => object): Change<L> => ({
    types: creators.map(({ type }) => type),
    reducer: (list: L, action: Action) => ({ ...list, ...change(list, (action as Action & { payload: unknown }).payload) }),
  });
  const onArrival = (arrives: Arrives<L>, change: (list: L, page: Partial<L>) => object) => {
    const [creator, read] = typeof arrives === 'function' ? [arrives, (payload: Partial<L>) => payload] : arrives;
    return when([creator], (list, payload) => change(list, read(payload)));
  };
  const start = (_: L, page: Partial<L>) => ({ ...page, ...upTo(1, page) });
  return [
    // Until it has arrived there is nothing to continue, and no end to be told.
    when(first, () => ({ page: 1, totalPage: 0, enabled: false, loadedPage: 0 })),
    when(anew, () => ({ [rows]: [] })),
    onArrival(arrived, start),
    ...(refreshed ? [onArrival(refreshed, start)] : []),
    when([next], ({ loadedPage }) => ({ page: loadedPage + 1 })),
    onArrival(nextArrived, (list, page) => ({ [rows]: joined(list[rows] as Row[], page[rows] as Row[], id), ...upTo(list.page, page) })),
  ];
}

type Row = Record<string, unknown>;

function joined(shown: Row[], more: Row[], id: string | readonly string[] | undefined): Row[] {
  const known = knownAmong(shown, id);
  return [...shown, ...more.filter((row) => !known(row))];
}

/** Tells rows that are shown. One without a name is none of them. */
export function knownAmong(shown: Row[], id: string | readonly string[] = []): (row: Row) => boolean {
  const fields = [id].flat();
  const nameOf = (row: Row) => fields.map((field) => row[field] ?? '').find((name) => name !== '');
  const known = new Set(shown.map((row) => String(nameOf(row))));
  return (row) => nameOf(row) !== undefined && known.has(String(nameOf(row)));
}

function upTo(page: number, { totalPage }: Partial<Paging>): Omit<Paging, 'pageSize'> {
  const last = totalPage ?? 0;
  return { page, loadedPage: page, totalPage: last, enabled: last > page };
}

/** A list without some of its rows. What follows has moved up on the server, so the next page begins where these end. */
export function withoutRows<L extends Paging, K extends keyof L>(list: L, rows: K, gone: (row: RowOf<L[K]>) => boolean): L {
  const shown = list[rows] as RowOf<L[K]>[];
  const left = shown.filter((row) => !gone(row));
  if (left.length === shown.length) return list;
  return { ...list, [rows]: left, loadedPage: Math.min(list.loadedPage, Math.floor(left.length / list.pageSize)) };
}

type RowOf<T> = T extends readonly (infer R)[] ? R : never;

/** A list that is one field of its slice: `...inPart<MailListState, 'inBox'>('inBox', pagedRows('mails', {...}))`. */
export function inPart<S, K extends keyof S>(part: K, changes: readonly Change<S[K]>[]): Change<S>[] {
  return changes.map(({ types, reducer }) => ({
    types,
    reducer: (state: S, action: Action) => ({ ...state, [part]: reducer(state[part], action) }),
  }));
}

/**
 * Lists of one kind, each under the name that its actions carry, null for the top one. A name may be any text, so it is
 * a real `Map`; it is new after each change.
 */
export function byName<S, K extends keyof S, L>(
  part: K,
  fresh: L,
  nameOf: (action: any) => string | null,
  changes: readonly Change<L>[],
): Change<S>[] {
  return inPart<S, K>(
    part,
    changes.map(({ types, reducer }) => ({
      types,
      reducer: (lists, action: Action) => {
        const all = lists as unknown as ReadonlyMap<string | null, L>;
        const name = nameOf(action);
        return new Map(all).set(name, reducer(all.get(name) ?? fresh, action)) as unknown as S[K];
      },
    })),
  );
}

type Kind = 'first' | 'refresh' | 'next';

interface PagedListOptions<Q extends { page: number }, T> {
  /** The name by which pages know this list: mostly its slice's. */
  fills: string;
  /** First loads and filter changes: with the loading overlay. */
  first?: readonly Trigger[];
  /** Pull to refresh, or a reload that nobody asked for: without it. */
  refresh?: readonly Trigger[];
  next?: readonly Trigger[];
  /** First pages that another request brings, for lists that load together: next pages continue them. */
  begun?: readonly Trigger[];
  /** Of lists under names: the one that is meant, null for the top one. */
  nameOf?: (action: any) => string | null;
  /** The query, from the slice as the action left it. Null when there is nothing to ask yet. */
  query: (action: Action) => Q | null;
  call: (query: Q) => Observable<ApiResponse<T[]>>;
  /** The shape of the rows that code counts on. */
  expects?: Shape<T[]>;
  arrived?: (rows: T[], totalPage: number | undefined, action: Action, answer: ApiResponse<T[]>) => Action;
  /** Where a pull has a success of its own. */
  refreshed?: (rows: T[], totalPage: number | undefined) => Action;
  nextArrived?: (rows: T[], totalPage: number | undefined, action: Action) => Action;
  refused?: (message: string, kind: Kind) => Outcome;
  failed?: (error: unknown, kind: Kind) => Outcome;
  /** The reset of the page that shows the list. */
  ends?: readonly Trigger[];
}

/**
 * The requests of a paged list, for `createEffect(pagedList({...}))`. One list, one running request: a first page drops
 * whatever still runs, a next page continues the query whose rows are shown, whatever has been typed since. A pull that
 * fails leaves the list as it was.
 */
export function pagedList<Q extends { page: number }, T>(options: PagedListOptions<Q, T>): () => Observable<Action> {
  const actions = inject(Actions);
  const util = inject(UtilProvider);
  const load = inject(Loads).of(options.fills);
  const { first = [], refresh = [], next = [], begun = [], nameOf = () => null } = options;
  const ended = actions.pipe(ofTriggers([...(options.ends ?? []), ...sessionEnds]));
  const over = { first: () => undefined, refresh: () => util.refresherComplete(), next: () => util.scrollToComplete() };

  return () =>
    defer(() => {
      /** The queries whose rows are shown. */
      const shown = new Map<string | null, Q>();

      const run = (asks: Observable<Action>) => {
        let renewing = false;
        return asks.pipe(
          filter((action) => {
            // Asked for while a first page runs or has failed: there is nothing to continue, and nothing to interrupt.
            const early = isOneOf(next, action) && (renewing || !shown.has(nameOf(action)));
            if (early) util.scrollToComplete();
            return !early;
          }),
          switchMap((action) => {
            const name = nameOf(action);
            const asked = options.query(action);
            const kind = isOneOf(next, action) ? 'next' : isOneOf(refresh, action) ? 'refresh' : 'first';
            if (kind === 'first') shown.delete(name);
            if (!asked) return EMPTY;
            if (isOneOf(begun, action)) {
              shown.set(name, asked);
              return EMPTY;
            }

            const top = kind !== 'next' && name === null;
            const query = kind === 'next' ? { ...shown.get(name)!, page: asked.page } : { ...asked, page: 1 };
            renewing = kind !== 'next';
            if (top) load.begin(action, kind === 'refresh');
            return ask(
              util,
              {
                on: action.type,
                overlay: kind === 'first',
                expects: options.expects ?? 'list',
                call: () => options.call(query),
                done: (rows: T[], _, answer) => {
                  if (kind === 'next') return options.nextArrived!(rows, answer.totalPage, action);
                  shown.set(name, query);
                  if (top) load.arrive();
                  return kind === 'refresh' && options.refreshed
                    ? options.refreshed(rows, answer.totalPage)
                    : options.arrived!(rows, answer.totalPage, action, answer);
                },
                ...(options.refused && { refused: (message: string) => options.refused!(message, kind) }),
                ...(options.failed && { failed: (error: unknown) => options.failed!(error, kind) }),
                finally: () => {
                  renewing = false;
                  if (top) load.end(action);
                  over[kind]();
                },
              },
              action as never,
              ended,
            ).pipe(
              tap(() => {
                if (top && kind === 'first' && shown.get(name) === query) util.scrollToTop(SCROLL_TOP_EVENT, options.fills);
              }),
            );
          }),
        );
      };

      return merge(
        ended.pipe(
          tap(() => shown.clear()),
          ignoreElements(),
        ),
        actions.pipe(
          ofTriggers([...first, ...refresh, ...next, ...begun]),
          // Going down to another list interrupts nothing of the top one.
          groupBy((action) => nameOf(action) === null),
          mergeMap(run),
        ),
      );
    });
}

const isOneOf = (triggers: readonly Trigger[], { type }: Action) =>
  triggers.some((trigger) => (typeof trigger === 'string' ? trigger : trigger.type) === type);
