import type { Action, ActionCreator, ActionReducer } from '@ngrx/store';
import { createReducer } from '@ngrx/store';
import type { Shape } from '../core/door';
import { DateRange, DateUtil } from '../core/helpers/date-util';
import type { Span } from '../services/queries';
import { LoginActions } from './login/actions';
import { Change, Creator, LoadErrorType, Paging, RowFields, pagedRows, startPaging, when } from './paged-rows';

export type { Span };

/** Dates with a choice such as "近一周" beside them. */
export interface DatedSpan extends Span {
  activeType: DateRange;
}

/** What the success of a page carries: its rows, under their name, and how many pages there are. */
export type PageOf<Rows extends string, Row> = Record<Rows, Row[]> & { totalPage: number | undefined };

export interface LoadFailure {
  error: unknown;
  errorType: LoadErrorType;
}

type Sets<T> = ActionCreator<string, (value: T) => Action & { payload: T }>;

/** Fields that are no filters, and aren't sent. */
export const unsent = ['activeType', 'picked', 'segment', 'totalPage', 'enabled', 'loadedPage'] as const;

/** What is asked for by default: the texts and numbers of the slice. */
export type Sent<S> = {
  [F in keyof S as F extends (typeof unsent)[number] ? never : S[F] extends string | number | null | undefined ? F : never]: S[F];
};

/** What a table asks for, where that isn't `Sent`. */
export interface Asking<S, Q> {
  query?: (list: S) => Q;
}

/** Where the slice has a field too many or too few for the server, the compiler wants a `query`. */
export type Asks<S, Q> = [Sent<S>, keyof Sent<S>] extends [Q, keyof Q] ? Asking<S, Q> : Required<Asking<S, Q>>;

/** What is special about one list or report. Its slice, its query and its requests follow from it. */
export interface FilterTable<S> {
  slice: string;
  /** For a list that is one field of its slice: put there by `inPart`. */
  part?: string;
  /** The list before it is first opened; dates are added by `opens`. */
  start: Omit<S, keyof Paging | keyof Span>;
  /** What each opening sets: today, unless told otherwise. */
  opens?: (list: S) => object;
  /** The days that it shows until the member picks others: those of its choice ("昨天"), or else with which it opens. */
  days?: (list: S) => object;
  load: Creator;
  /** The end of the page, and of everything that it asked for. */
  reset: Creator;
  /** Fields that a choice sets, with a new first page. */
  filters?: { [F in keyof S]?: Sets<S[F]> };
  /** Fields that are only stored until something else asks. */
  typed?: { [F in keyof S]?: Sets<S[F]> | Sets<NonNullable<S[F]>> };
  search?: Creator;
  /** Whatever else asks for a first page. */
  also?: readonly Creator[];
  /**
   * The choice of a period such as "近一周" (`activeType`). The dates that follow from it (`dateRange`) ask for the rows: one
   * request for both.
   */
  dateType?: Sets<DateRange>;
  dateRange?: Sets<Span>;
  /** Goes along with the message of a refusal. */
  fail?: (failure: LoadFailure) => Action;
}

/** A list with next pages, and the query that its server takes. */
export type ListTable<S, Q = Sent<S>> = PagedTable<S> & Asks<S, Q>;

/** Its successes carry its rows under their name, and `totalPage`. */
export interface PagedTable<S> extends FilterTable<S>, RowFields {
  rows: keyof S & string;
  /** The rows' name in the successes, where it is another one. */
  carried?: string;
  /** Nothing is asked until this is true. */
  ready?: (list: S) => boolean;
  /** Whether rows leave the list by themselves, as open bets do when they are drawn. */
  passing?: (list: S) => boolean;
  expects?: Shape<any[]>;
  arrived: Creator;
  next: Creator;
  nextArrived: Creator;
  /** A pull, where the page has one, and its own success. */
  refresh?: Creator;
  refreshed?: Creator;
  /** What the success of a first page carries beside its rows. */
  brings?: (answer: any) => object;
  /** Choices that empty the list at once. */
  anew?: readonly Creator[];
  /** Where `load`, filters and `next` only lead to other actions, which ask. */
  asks?: { first: Creator; next?: Creator };
  /** Instead of `fail`, where only the message of a refusal travels. */
  refused?: { first: Creator; next: Creator };
}

/** A report: one answer with all rows, which its success carries. */
export type ReportTable<S, Q = Sent<S>> = RowsTable<S> & Asks<S, Q>;

export interface RowsTable<S> extends FilterTable<S> {
  rows: keyof S & string;
  expects?: Shape<any[]>;
  arrived: Creator;
}

type UsualReport = Record<'Load' | 'LoadSuccess', Creator> & {
  UpdateDateFrom: Sets<string>;
  UpdateDateTo: Sets<string>;
  UpdateDateType?: Sets<DateRange>;
  UpdateDateRange?: Sets<Span>;
};
type Usual = UsualReport &
  Record<'AppendList' | 'AppendListSuccess' | 'RevertPage', Creator> &
  Partial<Record<'Refresher' | 'RefresherSuccess', Creator>>;

/** What a report's actions do, where they are named as most are; further filters stand beside its days. */
export const usualReport = <F extends object>(actions: UsualReport, filters: F) => ({
  load: actions.Load,
  arrived: actions.LoadSuccess,
  dateType: actions.UpdateDateType,
  dateRange: actions.UpdateDateRange,
  filters: { dateFrom: actions.UpdateDateFrom, dateTo: actions.UpdateDateTo, ...filters },
});

/** The same for a list. */
export const usual = <F extends object>(actions: Usual, filters: F) => ({
  ...usualReport(actions, filters),
  next: actions.AppendList,
  nextArrived: actions.AppendListSuccess,
  refresh: actions.Refresher,
  refreshed: actions.RefresherSuccess,
  reset: actions.RevertPage,
});

export const today = (): Span => {
  const day = DateUtil.format();
  return { dateFrom: day, dateTo: day };
};

/** Hours travel with a blank where they may be held with a "T". */
export const sentHour = (hour: string): string => hour.replace(/[TZ]/g, ' ');

/** The last whole hour. */
export const lastHour = (): Span => {
  const { beforeHour } = DateUtil.formatHour();
  return { dateFrom: beforeHour, dateTo: beforeHour };
};

export const firstLoads = <S>({ load, filters = {}, dateRange, search, also = [] }: FilterTable<S>): Creator[] =>
  [load, ...(Object.values(filters) as Creator[]), dateRange, search, ...also].filter((trigger) => trigger !== undefined);

/** The name by which pages wait for a list. */
export const listName = ({ slice, part }: Pick<FilterTable<unknown>, 'slice' | 'part'>) => (part ? `${slice}.${part}` : slice);

/** The list itself, out of the whole state. */
export const listState =
  <S>({ slice, part }: FilterTable<S>) =>
  (state: object): S => {
    const own = (state as Record<string, unknown>)[slice];
    return (part ? (own as Record<string, unknown>)[part] : own) as S;
  };

/** The whole reducer of a list; `on(...)` for what else its slice knows. */
export function listReducer<S extends Paging>(table: PagedTable<S>, ...more: Change<S>[]): ActionReducer<S> {
  const initial = listStart(table);
  return createReducer(initial, ...listChanges(table, initial), ...more);
}

export const listStart = <S extends Paging>(table: PagedTable<S>) => ({ ...startOf(table), ...startPaging }) as S;

export function listChanges<S extends Paging>(table: PagedTable<S>, initial = listStart(table)): Change<S>[] {
  const { rows, carried = rows, id, time, asks, next, anew, refreshed } = table;
  const first = [...firstLoads(table), ...(asks ? [asks.first] : [])];
  const arrives = (creator: Creator) =>
    [
      creator,
      ({ [carried]: items, totalPage, page }: Record<string, unknown>) => ({ [rows]: items, totalPage, page }) as Partial<S>,
    ] as const;
  return [
    ...filterChanges(table, initial),
    ...pagedRows<S>(rows, {
      first,
      anew,
      next: asks?.next ?? next,
      id,
      time,
      arrived: arrives(table.arrived),
      refreshed: refreshed && arrives(refreshed),
      nextArrived: arrives(table.nextArrived),
    }),
  ];
}

export function reportReducer<S>(table: RowsTable<S>, ...more: Change<S>[]): ActionReducer<S> {
  const initial = startOf(table) as S;
  return createReducer(initial, ...filterChanges(table, initial), sets(table.arrived, table.rows), ...more);
}

export const startOf = <S>({ opens = today, start }: FilterTable<S>) => ({ ...opens(start as S), ...start });

function daysOf<S>({ opens = today, dateType, days }: FilterTable<S>, list: S): object {
  return days?.(list) ?? (dateType ? DateUtil.getDate((list as DatedSpan).activeType) : opens(list));
}

/** Whoever works through an hour, as paying what is due for it, isn't done when the clock strikes. */
const isHour = (day: unknown) => /[T ]\d\d:/.test(String(day));

/**
 * The days shown are no longer those that are meant, as "今天" after midnight; hours, and those that the member has picked
 * by hand, stay.
 */
export function isOver<S>(table: FilterTable<S>, list: S): boolean {
  const { picked } = list as { picked?: true };
  return !picked && Object.entries(daysOf(table, list)).some(([field, day]) => !isHour(day) && list[field as keyof S] !== day);
}

/** With the days that are meant now. */
export const upToDate = <S>(table: FilterTable<S>, list: S): S => (isOver(table, list) ? { ...list, ...daysOf(table, list) } : list);

/** With days that the member has picked, unless they are those that are meant anyway. */
export function withPicked<S>(table: FilterTable<S>, list: S, days: object): S {
  const next = { ...list, ...days, picked: undefined };
  return isOver(table, next) ? { ...next, picked: true } : next;
}

export function filterChanges<S>(table: FilterTable<S>, initial: S): Change<S>[] {
  const { opens = today, load, reset, filters = {}, typed = {}, search, also = [], dateType, dateRange } = table;
  const isDay = (list: S, field: string) => field in daysOf(table, list);
  return [
    when(load, (list) => upToDate(table, { ...list, picked: undefined, ...opens(list) })),
    ...Object.entries(filters).map(([field, creator]) =>
      when<S>(creator as Creator, (list, value) =>
        isDay(list, field) ? withPicked(table, list, { [field]: value }) : upToDate(table, { ...list, [field]: value }),
      ),
    ),
    ...Object.entries(typed).map(([field, creator]) => sets<S>(creator as Creator, field)),
    when([...(search ? [search] : []), ...also], (list) => upToDate(table, list)),
    ...(dateType ? [when<S>(dateType, (list, activeType) => upToDate(table, { ...list, activeType, picked: undefined }))] : []),
    ...(dateRange ? [when<S>(dateRange, (list, span) => ({ ...list, ...span }))] : []),
    when([reset, LoginActions.LoginSuccess], () => initial),
  ];
}

const sets = <S>(creator: Creator, field: string) => when<S>(creator, (list, value) => ({ ...list, [field]: value }));
