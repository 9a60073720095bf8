import type { Action, ActionCreator, ReducerTypes } from '@ngrx/store';
import { PAGE_SIZE } from '../core/constants';
import { isMissing } from '../core/door';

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

export type Creator = ActionCreator<string, (payload: any) => Action>;
/**
 * A success. Its payload carries `totalPage`, and the rows under their name in the list; where it doesn't, a function
 * takes them out of it.
 */
type Arrives<L> = Creator | readonly [Creator, (payload: any, list: L) => Partial<L>];
export type Change<S> = ReducerTypes<S, readonly ActionCreator[]>;

/** `on(...)` for creators that only a table knows. */
export const when = <S>(on: ActionCreator | readonly ActionCreator[], change: (state: S, payload: any) => S): Change<S> => ({
  types: [on].flat().map(({ type }) => type),
  reducer: (state: S, action: Action) => change(state, (action as Action & { payload: unknown }).payload),
});

export interface RowFields {
  /**
   * The field that names a row; several, where each kind of row has another one. New rows push older ones onto the next
   * page: by their names they aren't shown twice.
   */
  id: string | readonly string[] | ((row: any) => string | undefined);
  /**
   * The field with its time. Where the newest come first, a next page may bring rows that are newer than the whole list:
   * they are left out until a first page brings them.
   */
  time?: string | readonly string[];
}

interface PagedRowsOptions<L> extends RowFields {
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
  /**
   * The field that says what the rows are of. When another first page of the same arrives, its new rows are put on top, and
   * whoever reads further down stays there.
   */
  renews?: keyof L;
}

/**
 * What the actions of a paged list do to it, for `createReducer(initial, ...pagedRows<State>('orders', {...}))`. A list
 * that is only a part of its slice is put there by `inPart` or `byName`. The action of a filter stands here among the
 * `first`, and in an `on(...)` of its own that sets the filter.
 */
export function pagedRows<L extends Paging>(
  rows: keyof L,
  { first = [], anew = [], next, arrived, refreshed, nextArrived, renews, ...fields }: PagedRowsOptions<L>,
): Change<L>[] {
  const onArrival = (arrives: Arrives<L>, change: (list: L, page: Partial<L>) => object) => {
    const [creator, read] = typeof arrives === 'function' ? [arrives, (payload: Partial<L>) => payload] : arrives;
    return when<L>(creator, (list, payload) => ({ ...list, ...change(list, read(payload, list)) }));
  };
  const start = (list: L, page: Partial<L>) => {
    const fresh = page[rows] as Row[];
    const before = renews && list[renews] === page[renews] ? (list[rows] as Row[]) : [];
    const rest = before.filter(following(fresh, fields));
    // They have no row in common, so some are missing between them: the old ones go.
    if (rest.length === before.length) return { ...page, ...upTo(1, page) };
    const all = [...fresh, ...rest];
    return { ...page, [rows]: all, ...upTo(Math.max(1, Math.floor(all.length / list.pageSize)), page) };
  };
  return [
    // Until the first page has arrived, there is no next one to ask for, and no end of the list to show.
    when(first, (list) => ({ ...list, page: 1, totalPage: 0, enabled: false, loadedPage: 0 })),
    when(anew, (list) => ({ ...list, [rows]: [] })),
    onArrival(arrived, start),
    ...(refreshed ? [onArrival(refreshed, start)] : []),
    when(next, (list) => ({ ...list, page: list.loadedPage + 1 })),
    onArrival(nextArrived, (list, page) => {
      const shown = list[rows] as Row[];
      return { [rows]: [...shown, ...(page[rows] as Row[]).filter(following(shown, fields))], ...upTo(page.page ?? list.page, page) };
    }),
  ];
}

type Row = Record<string, unknown>;

/** Picks the rows that aren't shown yet. One without a name counts as new. */
export function following(shown: Row[], { id, time = [] }: RowFields): (row: Row) => boolean {
  const valueOf = (row: Row, fields: string | readonly string[]) => {
    const field = [fields].flat().find((field) => !isMissing(row[field]));
    return field === undefined ? undefined : String(row[field]);
  };
  const timeOf = (row: Row) => Date.parse(valueOf(row, time) ?? '');
  const nameOf = typeof id === 'function' ? id : (row: Row) => valueOf(row, id);
  const names = new Set(shown.map(nameOf));
  const times = shown.map(timeOf);
  // A server may list in another order.
  const isNewestFirst = times[0] > times[times.length - 1] && times.every((time, index) => !index || time <= times[index - 1]);
  names.delete(undefined);
  return (row) => !names.has(nameOf(row)) && !(isNewestFirst && timeOf(row) > times[0]);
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
