import { inject } from '@angular/core';
import type { Action, ActionReducer } from '@ngrx/store';
import { Store, createReducer } from '@ngrx/store';
import { Observable, filter, takeUntil } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions } from '../core/app-actions';
import type { Shape } from '../core/door';
import type { PageName } from '../core/nav/page-table';
import { follow, goesElsewhere } from './follow';
import { beginsAtTop, queryOf, withRange } from './list-requests';
import { Asking, Asks, FilterTable, Sent, filterChanges, firstLoads, listName, listState, startOf } from './list-table';
import { type Change, type Creator, when } from './paged-rows';
import { read } from './request';

/** The report of one account: its own row, its direct juniors and the total of its team. */
export interface JReportsState<Row> {
  currentReport: Row | undefined;
  juniorReports: Row[];
  totalReport: Row | undefined;
}

/** By the names of the juniors gone down to; null is the one at the top. Any text may be a name. */
export type TeamReports<Row> = ReadonlyMap<string | null, JReportsState<Row>>;

/** A report of a team that leads down to each junior's own. */
export type TeamTable<S, Q = Sent<S>> = LevelsTable<S> & Asks<S, Q>;

interface LevelsTable<S> extends FilterTable<S> {
  reports: keyof S & string;
  /** The field of the name that is typed. Queries, successes and the junior's page name a junior by the same word. */
  name: keyof S & string;
  expects?: Shape<any[]>;
  arrived: Creator;
  /** A tapped row: a junior's name, or whatever the query needs of it. */
  down: Creator;
  downArrived: Creator;
  juniorPage: PageName;
}

/** The first row is the account that was asked for, the last one the total. One row alone is both. */
export function splitReport<Row>(rows: readonly Row[]): JReportsState<Row> {
  return { currentReport: rows[0], juniorReports: rows.slice(1, -1), totalReport: rows[rows.length - 1] };
}

export function teamReducer<S>(table: LevelsTable<S>, ...more: Change<S>[]): ActionReducer<S> {
  const initial = startOf(table) as S;
  const stored = (state: S, name: string | null, report: unknown) => ({
    ...state,
    [table.reports]: new Map(state[table.reports] as TeamReports<unknown>).set(name, report as JReportsState<unknown>),
  });
  const topOf = (state: S) => new Map([...(state[table.reports] as TeamReports<unknown>)].filter(([name]) => name === null));
  const reduce = createReducer(
    initial,
    ...filterChanges(table, initial),
    when<S>(table.arrived, (state, report) => stored(state, null, report)),
    when<S>(table.downArrived, (state, { [table.name]: name, JReportsState }) => stored(state, name, JReportsState)),
    ...more,
  );
  const filters = (state: S) => JSON.stringify(queryOf({}, { ...state, [table.name]: null }));
  return (state = initial, action) => {
    const next = reduce(state, action);
    // The browser's forward button opens a junior's page again: not with the figures of other dates.
    return next === state || filters(next) === filters(state) ? next : { ...next, [table.reports]: topOf(next) };
  };
}

/** Each level is stored before its page opens, so that the way back asks for nothing. */
export function teamRequests<S extends object, Q>(
  table: LevelsTable<S> & Asking<S, Q>,
  call: (query: Q) => Observable<ApiResponse<any[]>>,
): () => Observable<Action> {
  const list = inject(Store).selectSignal(listState(table));
  const gone = goesElsewhere();
  const query = () => queryOf(table, list());
  const { name, expects = 'list', arrived, down, downArrived, juniorPage: page, reset } = table;
  const named = (junior: unknown) => (typeof junior === 'object' ? (junior as Record<string, unknown>) : { [name]: junior });
  const below = (action: Action) => ({ ...query(), ...named(payloadOf(action)) });
  return withRange(
    table,
    beginsAtTop(arrived, listName(table)),
    read({
      on: firstLoads(table),
      fills: listName(table),
      ends: [reset],
      expects,
      query,
      call: () => call(query()),
      done: (rows) => arrived(splitReport(rows)),
    }),
    read({
      on: down,
      ends: [reset],
      expects,
      // Its page names the dates that are chosen by then.
      call: (action) => {
        const asked = below(action);
        return call(asked).pipe(
          takeUntil(gone),
          filter(() => JSON.stringify(below(action)) === JSON.stringify(asked)),
        );
      },
      done: (rows, action) => downArrived({ [name]: named(payloadOf(action))[name], JReportsState: splitReport(rows) }),
    }),
    follow(downArrived, (action) => AppActions.NavPush({ page, param: { [name]: payloadOf(action)[name] } })),
  );
}

const payloadOf = (action: Action) => (action as Action & { payload: any }).payload;
