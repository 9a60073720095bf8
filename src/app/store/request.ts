import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import {
  EMPTY,
  NEVER,
  Observable,
  catchError,
  defer,
  exhaustMap,
  finalize,
  from,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
  timeout,
} from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions, showError } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import { UtilProvider } from '../core/util.provider';
import { DomainActions } from './domain-health/actions';
import { LoginActions } from './login/actions';

type Creator = ActionCreator<string, (...args: any[]) => Action>;
/** An action creator, or the type text of another feature's action. */
export type Trigger = Creator | string;
export type Triggered<C extends Trigger> = C extends Creator ? ReturnType<C> : never;
type Outcome = Action | Action[];

export interface RequestOptions<C extends Trigger, T> {
  on: C | readonly C[];
  call: (action: Triggered<C>) => Observable<ApiResponse<T>>;
  /** What a `success` answer leads to. */
  done: (items: T, action: Triggered<C>, answer: ApiResponse<T>) => Outcome;
  /** An answer without items counts as refused ("record") or as an empty list ("list"). */
  expects?: 'record' | 'list';
  /** What a refusal leads to; by default its message is shown. */
  refused?: (message: string, action: Triggered<C>, answer: ApiResponse<T>) => Outcome;
  /** What a time-out or transport failure leads to; by default the app-wide handling. */
  failed?: (error: unknown, action: Triggered<C>) => Outcome;
  /** Two that meet: the newest wins (reading), or the first goes on and the second is ignored (money, creating, deleting). */
  meet?: 'newest' | 'first';
  /** Without a network nothing is sent; "tell" says so, "silent" doesn't, "skip" sends all the same. */
  network?: 'tell' | 'silent' | 'skip';
  overlay?: boolean;
  timeout?: boolean;
  /** Actions that end a running request: the reset of the page that it belongs to. */
  ends?: readonly Trigger[];
  /** Runs when the request is over, however it ended. */
  finally?: (action: Triggered<C>) => void;
}

/** For `request({ ...unnoticed, ... })`: what nobody waits for, and nobody misses when it cannot be had. */
export const unnoticed = {
  refused: () => AppActions.NoneAction(null),
  failed: (error: unknown) => AppActions.NoneAction(error),
  network: 'skip',
  overlay: false,
  timeout: false,
} as const;

/** Every request ends with its session: a late answer would fill the next member's screens, or close them. */
export const sessionEnds: readonly Trigger[] = [
  AppActions.GoLogin,
  DomainActions.ToRealMode,
  DomainActions.ToTestMode,
  LoginActions.LoginSuccess,
  LoginActions.Logout,
];

/**
 * The common way of a request, for use in `createEffect(request({...}))`. The effect outlives every failure, and what
 * it showed is taken away before its result is dispatched: the result often starts the next request.
 */
export function request<const C extends Trigger, T>(options: RequestOptions<C, T>): () => Observable<Action> {
  const actions = inject(Actions);
  const util = inject(UtilProvider);
  const meeting = options.meet === 'first' ? exhaustMap : switchMap;
  const ended = actions.pipe(ofTriggers([...(options.ends ?? []), ...sessionEnds]));
  return () =>
    actions.pipe(
      ofTriggers(options.on),
      meeting((action) => ask(util, options, action as Triggered<C>, ended)),
    );
}

/** One request from its network check to its result, unless it has ended before. */
export function ask<C extends Trigger, T>(
  util: UtilProvider,
  options: RequestOptions<C, T>,
  action: Triggered<C>,
  ended: Observable<unknown> = NEVER,
): Observable<Action> {
  const { network = 'tell', overlay = true, failed = AppActions.HandleError } = options;
  return defer(() => {
    if (network !== 'skip' && !util.doCheckNetwork(network === 'tell')) return EMPTY;
    const { page } = util;
    const release = overlay ? util.startLoading() : () => undefined;
    // A call without the common time-out bounds its own steps; the overlay doesn't outlast them all the same.
    const limit = options.timeout !== false ? HTTP_TIMEOUT : overlay ? 2 * HTTP_TIMEOUT : null;
    const answers = defer(() => options.call(action));
    return (limit === null ? answers : answers.pipe(timeout(limit))).pipe(
      takeUntil(ended),
      map((answer) => outcome(options, action, answer)),
      catchError((error: unknown) => of(failed(error, action))),
      tap(release),
      mergeMap((result) => from(Array.isArray(result) ? result : [result])),
      // It closes the page that asked, not the one that has been opened since.
      map((result) => (result.type === AppActions.LoadFailAndPop.type ? { ...result, page } : result)),
      finalize(release),
    );
  }).pipe(finalize(() => options.finally?.(action)));
}

function outcome<C extends Trigger, T>(options: RequestOptions<C, T>, action: Triggered<C>, answer: ApiResponse<T>): Outcome {
  const { expects, refused = (message: string) => showError(message) } = options;
  const missing = answer.items === null || answer.items === undefined;
  if (!answer.success || (expects === 'record' && missing)) return refused(answer.errorMessage, action, answer);
  return options.done(expects === 'list' && missing ? ([] as T) : answer.items, action, answer);
}

export function ofTriggers(triggers: Trigger | readonly Trigger[]): (actions: Observable<Action>) => Observable<Action> {
  const types = [triggers].flat().map((trigger) => (typeof trigger === 'string' ? trigger : trigger.type));
  return ofType(...(types as [string]));
}
