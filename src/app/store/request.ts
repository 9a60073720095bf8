import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import {
  EMPTY,
  NEVER,
  Observable,
  catchError,
  defer,
  dematerialize,
  exhaustMap,
  filter,
  finalize,
  forkJoin,
  from,
  identity,
  map,
  materialize,
  merge,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
  timeout,
} from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions, showError } from '../core/app-actions';
import { beforeChange } from '../core/before-change';
import { HTTP_TIMEOUT } from '../core/constants';
import { Shape, isRecord, received } from '../core/door';
import { Load, Loads } from '../core/loads';
import { pageRemoved } from '../core/nav/page-life';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { DomainActions } from './domain-health/actions';
import { LoginActions } from './login/actions';
import { unanswered } from './unanswered';

export type Trigger = ActionCreator<string, (...args: any[]) => Action>;
export type Triggered<C extends Trigger> = ReturnType<C>;
export type Outcome = Action | Action[];

export interface RequestOptions<C extends Trigger, T> {
  on: C | readonly C[];
  /**
   * Makes the request. It reads from the state at once what is to be sent, not when it is subscribed to: before that, the
   * member may have to answer a question (`doubt`), and means what stood there at the tap.
   */
  call: (action: Triggered<C>) => Observable<ApiResponse<T>>;
  /** What a `success` answer leads to. */
  done: (items: T, action: Triggered<C>, answer: ApiResponse<T>) => Outcome;
  /**
   * The shape of the items that code counts on (`core/door.ts`), or just their kind. An answer without items counts as
   * refused where a record is expected (unless its shape says that it may be missing), as an empty list where a list is;
   * one with something else as refused.
   */
  expects?: 'record' | 'list' | Shape<NoInfer<T>>;
  /** What a refusal leads to; by default its message is shown. */
  refused?: (message: string, action: Triggered<C>, answer: ApiResponse<T>) => Outcome;
  /** What a time-out or transport failure leads to; by default the app-wide handling. */
  failed?: (error: unknown, action: Triggered<C>) => Outcome;
  /**
   * Two that meet: the newest wins (reading), or the first goes on and the second is ignored (creating, deleting, and by
   * itself wherever `money` or `doubt` stands).
   */
  meet?: 'newest' | 'first';
  /**
   * For whatever must not happen twice: after an answer that got lost, the same again asks the member first. Names the
   * records in which they can look whether it has happened ("记录").
   */
  doubt?: string;
  /** What the question calls it: "anan，100元". What is called otherwise isn't the same, and goes out unasked. */
  about?: (action: Triggered<C>) => string;
  /**
   * For requests that may do the same, as all buttons that place a bet: after an answer that got lost at one, each of them
   * asks.
   */
  kind?: () => string;
  /** How former versions remembered the same, kind and name: after an update, the device may still hold that. */
  formerly?: (action: Triggered<C>) => string[];
  /** It moves the member's money: after a success or a lost answer the balance is asked for again, and none shown until then. */
  money?: true;
  /** Without a network nothing is sent; "tell" says so, "silent" doesn't, "skip" sends all the same. */
  network?: 'tell' | 'silent' | 'skip';
  /** While something changes (`meet: 'first'`), the overlay takes all taps. "read" lets them through all the same. */
  overlay?: boolean | 'read';
  timeout?: boolean;
  /** Actions that end a running request: the reset of the page that it belongs to. */
  ends?: readonly Trigger[];
  /** Only the page that asks shows it: the request ends when a page is left, and no late failure is told on the next one. */
  ownPage?: boolean;
  /** What it brings is shown by a page, which knows by this name (mostly the slice's) what became of it: `cc-load-state`. */
  fills?: string;
  /**
   * What is asked, where the action alone doesn't tell. By it a page knows whether what it holds is the answer to its own
   * question, or to an earlier one.
   */
  query?: () => unknown;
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
export const sessionEnds: readonly Trigger[] = [AppActions.SessionEnded, LoginActions.LoginSuccess];

/**
 * The common way of a request, for use in `createEffect(request({...}))`. The effect outlives every failure, and what
 * it showed is taken away before its result is dispatched: the result often starts the next request.
 */
export function request<const C extends Trigger, T>(asked: RequestOptions<C, T>): () => Observable<Action> {
  const options: RequestOptions<C, T> = { meet: asked.money || asked.doubt ? 'first' : 'newest', ...asked };
  const actions = inject(Actions);
  const util = inject(UtilProvider);
  const meeting = options.meet === 'first' ? exhaustMap : switchMap;
  const ended = actions.pipe(ofTriggers([...(options.ends ?? []), ...sessionEnds]));
  // When the member chooses another line, what only reads goes out again there. What changes something doesn't: it may have
  // reached the old one.
  const reads = options.meet !== 'first' && !options.ends?.includes(DomainActions.SelectDomain);
  const anotherLine = reads ? actions.pipe(ofType(DomainActions.SelectDomain)) : NEVER;
  const { fills } = options;
  const loads = inject(Loads);
  const load = fills === undefined ? null : loads.of(fills);
  if (load) ended.subscribe(() => load.forget());
  const agreed = options.doubt === undefined ? () => of(options.call) : doubting(options);
  return () =>
    actions.pipe(
      ofTriggers(options.on),
      meeting((action) =>
        agreed(action as Triggered<C>).pipe(
          takeUntil(ended),
          tap((call) => call || options.finally?.(action as Triggered<C>)),
          filter((call) => call !== null),
          switchMap((call) => {
            load?.begin(action, options.overlay === false, options.query?.());
            return ask(util, { ...options, call, load, loads }, action as Triggered<C>, ended, anotherLine);
          }),
        ),
      ),
    );
}

/**
 * Remembers each request from its sending to its answer: what is still remembered may have succeeded, and the same again
 * asks first. Gives the call as it was when it was asked for, or null when the member refrains.
 */
function doubting<C extends Trigger, T>({ doubt, about = () => '', kind, formerly = () => [], call }: RequestOptions<C, T>) {
  const view = inject(ViewProvider);
  return (action: Triggered<C>): Observable<typeof call | null> => {
    const name = about(action);
    const sent = [`${kind?.() ?? action.type} ${name}`, ...formerly(action)];
    const remembering = (send: () => ReturnType<typeof call>) => () =>
      defer(() => {
        const doubtful = unanswered.has(sent);
        unanswered.add(sent[0]);
        // A refusal tells nothing about an earlier try whose answer got lost: that one stays in doubt.
        const refused = () => doubtful || unanswered.delete(sent);
        return send().pipe(
          tap({
            next: ({ success }) => (success ? unanswered.delete(sent) : refused()),
            complete: refused,
            error: (error) => wasAnswered(error) && refused(),
          }),
        );
      });
    if (!unanswered.has(sent)) return of(remembering(() => call(action)));
    const asked = call(action);
    const question = `上次提交${name && `（${name}）`}没有收到结果，可能已经成功。请先查看${doubt}，确定要再次提交吗?`;
    return from(view.confirms('确认', question)).pipe(map((sure) => (sure ? remembering(() => asked) : null)));
  };
}

/** Whether the server has answered, if only to say no: then a request that failed has changed nothing. */
export const wasAnswered = (error: unknown): boolean => error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;

/** For `failed`, where something was to change: after a lost answer, `then` asks what has become of it. */
export const orAsk =
  (...then: Action[]) =>
  (error: unknown): Outcome => {
    const told = AppActions.HandleError(error);
    return wasAnswered(error) ? told : [told, ...then];
  };

type Followed<C extends Trigger, T> = Omit<RequestOptions<C, T>, 'on'> & { load?: Load | null; loads: Loads };

/** One request from its network check to its result, unless it has ended before. Its load is told what becomes of it. */
export function ask<C extends Trigger, T>(
  util: UtilProvider,
  options: Followed<C, T>,
  action: Triggered<C>,
  ended: Observable<unknown>,
  anotherLine: Observable<unknown>,
): Observable<Action> {
  const { network = 'tell', overlay = true, load, loads } = options;
  return defer(() => {
    // After a payment, pages read anew what it has changed. If that fails, "请重试" beside the payment's success would have
    // the money sent again. So it fails without a message, and its place on the page says that it is missing.
    const follows = load && loads.justPaid;
    const { failed = follows ? unnoticed.failed : AppActions.HandleError } = options;
    if (network !== 'skip' && !util.doCheckNetwork(network === 'tell')) return EMPTY;
    const { page } = util;
    const release = overlay ? util.startLoading(options.meet === 'first' && overlay !== 'read' ? 'change' : 'read') : () => undefined;
    // A call without the common time-out has one for each of its steps. Should they hang all the same, the overlay must not
    // stand forever.
    const limit = options.timeout !== false ? HTTP_TIMEOUT : overlay ? 2 * HTTP_TIMEOUT : null;
    const moved = options.money ? [AppActions.MoneyMoved()] : [];
    const answers = defer(() => options.call(action)).pipe(limit === null ? identity : timeout(limit));
    const again = anotherLine.pipe(tap(() => load?.wait()));
    return merge(of(null), again).pipe(
      switchMap(() => answers.pipe(materialize())),
      dematerialize(),
      takeUntil(options.ownPage ? merge(ended, pageRemoved) : ended),
      map((answer) => {
        beforeChange.next(null);
        if (answer.success && options.money) loads.hasPaid();
        return [answer.success ? moved : [], outcome({ ...(follows && unnoticed), ...options }, action, answer)].flat();
      }),
      catchError((error: unknown) => of([wasAnswered(error) ? [] : moved, failed(error, action)].flat())),
      tap(release),
      mergeMap((results) => results),
      // It closes the page that asked, not the one that has been opened since.
      map((result) => (result.type === AppActions.LoadFailAndPop.type ? { ...result, page } : result)),
      finalize(release),
    );
  }).pipe(
    finalize(() => {
      load?.end(action);
      options.finally?.(action);
    }),
  );
}

function outcome<C extends Trigger, T>(options: Followed<C, T>, action: Triggered<C>, answer: ApiResponse<T>): Outcome {
  const { expects, load, refused = (message: string) => showError(message) } = options;
  const { items } = answer;
  const missing = items === null || items === undefined;
  const list = expects === 'list' || Array.isArray(expects);
  const usable = list
    ? missing || Array.isArray(items)
    : typeof expects === 'function'
      ? missing || isRecord(items)
      : typeof expects === 'object'
        ? isRecord(items)
        : !expects || !missing;
  if (!answer.success || !usable) {
    const message = answer.success ? '' : answer.errorMessage;
    load?.refusal.set(message);
    return refused(message, action, answer);
  }
  load?.arrive();
  return options.done(list && missing ? ([] as T) : received(items, typeof expects === 'string' ? undefined : expects), action, answer);
}

/** Several requests that count as one: refused when one is, with the first message there is. */
export function together<T extends object>(parts: { [K in keyof T]: Observable<ApiResponse<T[K]>> }): Observable<ApiResponse<T>> {
  return forkJoin(parts as Record<string, Observable<ApiResponse>>).pipe(
    map((answers) => {
      const refusals = Object.values(answers).filter(({ success }) => !success);
      const items = Object.fromEntries(Object.entries(answers).map(([name, answer]) => [name, answer.items])) as T;
      return { success: refusals.length === 0, items, errorMessage: refusals.find(({ errorMessage }) => errorMessage)?.errorMessage ?? '' };
    }),
  );
}

export const ofTriggers = <const C extends Trigger>(triggers: C | readonly C[]) => ofType(...([triggers].flat() as [C]));
