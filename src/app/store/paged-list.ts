import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { EMPTY, Observable, defer, filter, groupBy, ignoreElements, merge, mergeMap, switchMap, tap } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { SCROLL_TOP_EVENT } from '../core/app-events';
import type { Shape } from '../core/door';
import { Loads, listLoads } from '../core/loads';
import { BURST, ToRead } from '../core/to-read';
import { UtilProvider } from '../core/util.provider';
import { DomainActions } from './domain-health/actions';
import { Outcome, Trigger, asking, ofTriggers, sessionEnds } from './request';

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
  nextArrived?: (rows: T[], totalPage: number | undefined, action: Action, answer: ApiResponse<T[]>) => Action;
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
  const ask = asking();
  const util = inject(UtilProvider);
  const loads = inject(Loads);
  const toRead = inject(ToRead);
  const { first = [], refresh = [], next = [], begun = [], nameOf = () => null } = options;
  const ended = actions.pipe(ofTriggers([...(options.ends ?? []), ...sessionEnds]));
  const anotherLine = actions.pipe(ofType(DomainActions.SelectDomain));
  const over = { first: () => undefined, refresh: () => util.refresherComplete(), next: () => util.scrollToComplete() };

  return () =>
    defer(() => {
      /** The queries whose rows are shown. */
      const shown = new Map<string | null, Q>();
      /** The lists that stand there, also while they come anew. */
      const standing = new Set<string | null>();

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
            const [list, end] = listLoads(options.fills, name).map((each) => loads.of(each));
            if (kind !== 'next') end.forget();
            if (kind === 'first') shown.delete(name);
            if (!asked) return EMPTY;
            if (isOneOf(begun, action)) {
              shown.set(name, asked);
              return EMPTY;
            }

            const query = kind === 'next' ? { ...shown.get(name)!, page: asked.page } : { ...asked, page: 1 };
            renewing = kind !== 'next';
            const load = renewing ? list : end;
            load.begin(action, kind === 'refresh', query);
            const moves = standing.has(name) && load.own();
            return ask(
              {
                load,
                ended,
                anotherLine,
                overlay: kind === 'first' && 'read',
                expects: options.expects ?? 'list',
                call: () => options.call(query),
                done: (rows: T[], _, answer) => {
                  if (kind === 'next') return options.nextArrived!(rows, answer.totalPage, action, answer);
                  shown.set(name, query);
                  standing.add(name);
                  if (moves) toRead.changed('rows', BURST);
                  return kind === 'refresh' && options.refreshed
                    ? options.refreshed(rows, answer.totalPage)
                    : options.arrived!(rows, answer.totalPage, action, answer);
                },
                ...(options.refused && { refused: (message: string) => options.refused!(message, kind) }),
                ...(options.failed && { failed: (error: unknown) => options.failed!(error, kind) }),
                finally: () => {
                  load.end(action);
                  renewing = false;
                  over[kind]();
                },
              },
              action,
            ).pipe(
              tap(() => {
                if (kind === 'first' && name === null && shown.get(name) === query) util.scrollToTop(SCROLL_TOP_EVENT, options.fills);
              }),
            );
          }),
        );
      };

      return merge(
        ended.pipe(
          tap(() => [shown, standing].forEach((lists) => lists.clear())),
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

const isOneOf = (triggers: readonly Trigger[], { type }: Action) => triggers.some((trigger) => trigger.type === type);
