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
import { ApiResponse, isLoggedOut, wasAnswered } from '../core/api-response';
import { AppActions, showError } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import { Shape, isRecord, received } from '../core/door';
import { Load, Loads } from '../core/loads';
import { pageRemoved } from '../core/nav/page-life';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { inSteps } from '../device/within';
import { DomainActions } from './domain-health/actions';
import { LoginActions } from './login/actions';
import { MasterActions } from './master/actions';
import { Unanswered, Watched } from './unanswered';
import { UserInfoActions } from './user-info/actions';

export type Trigger = ActionCreator<string, (...args: any[]) => Action>;
export type Triggered<C extends Trigger> = ReturnType<C>;
export type Outcome = Action | Action[];
export type PayloadOf<C extends Trigger> = Triggered<C> extends { payload: infer P } ? P : null;

/** What every request can be told. `A` is what it is about: the action that reads, or what a change sends. */
interface Told<T, A> {
  call: (about: A) => Observable<ApiResponse<T>>;
  /** What a `success` answer leads to. */
  done: (items: T, about: A, answer: ApiResponse<T>) => Outcome;
  /**
   * The shape of the items that code counts on (`core/door.ts`), or just their kind. An answer without items counts as
   * refused where a record is expected (unless its shape says that it may be missing), as an empty list where a list is;
   * one with something else as refused.
   */
  expects?: 'record' | 'list' | Shape<NoInfer<T>>;
  /** What a refusal leads to; by default its message is shown. */
  refused?: (message: string, about: A, answer: ApiResponse<T>) => Outcome;
  /** What a time-out or transport failure leads to; by default the app-wide handling. */
  failed?: (error: unknown, about: A) => Outcome;
  /** Without a network nothing is sent; "tell" says so, "silent" doesn't, "skip" sends all the same. */
  network?: 'tell' | 'silent' | 'skip';
  timeout?: boolean;
  /** The same for all members: no change of theirs makes it old. */
  common?: true;
  /** Runs when the request is over, however it ended. */
  finally?: () => void;
}

interface Begun<C extends Trigger> {
  on: C | readonly C[];
  /** Actions that end a running request: the reset of the page that it belongs to. */
  ends?: readonly Trigger[];
}

export interface ReadOptions<C extends Trigger, T> extends Told<T, Triggered<C>>, Begun<C> {
  /** The loading overlay, through which the member can still leave. */
  overlay?: boolean;
  /** Only the page that asks shows it: the request ends when a page is left, and no late failure is told on the next one. */
  ownPage?: boolean;
  /** What it brings is shown by a page, which knows by this name (mostly the slice's) what became of it: `cc-load-state`. */
  fills?: string;
  /**
   * What is asked, where the action alone doesn't tell. By it a page knows whether what it holds is the answer to its own
   * question, or to an earlier one.
   */
  query?: () => unknown;
  /** Members choose from what it `fills`: if that got lost, it is asked for again as they open a choice, and comes into it. */
  choices?: true;
}

export interface ChangeOptions<C extends Trigger, T, S = PayloadOf<C>> extends Told<T, S>, Begun<C> {
  /** What is sent, as it stands at the tap; by default what comes with the action. Null: there is nothing to send. */
  sends?: (action: Triggered<C>) => S | null;
  /** The overlay takes all taps. "read" lets them through, false shows none. */
  overlay?: 'read' | false;
  /** It moves the member's money: the balance is asked for again, and none shown until then unless the server has refused. */
  money?: true;
  /**
   * What its page shows: unless the change succeeds, that is asked for again, `quietly`. Its answer must leave what the
   * member has typed.
   */
  shows?: (sent: S) => Action | readonly Action[];
  doubt?: Doubt<S>;
}

/** For whatever must not happen twice: after an answer that got lost, the same again asks the member first. */
export interface Doubt<S> {
  /** The device remembers by it what was sent, so it is a format. Buttons that may do the same share one. Several: each part counts. */
  name: string | ((sent: S) => string | string[]);
  /** What the question calls it: "anan，100元". What is called otherwise isn't the same, and goes out unasked. */
  about?: (sent: S) => string;
  /** The records in which the member can look whether it has happened: "记录". */
  records: string;
  /** Issues go on while the question stands: what is sent once the member is sure, or null for nothing. */
  anew?: (sent: S) => S | null;
}

/** For `read({ ...unnoticed, ... })`: what nobody waits for, and nobody misses when it cannot be had. */
export const unnoticed = {
  refused: () => AppActions.NoneAction(null),
  failed: (error: unknown) => AppActions.NoneAction(error),
  network: 'skip',
  overlay: false,
  timeout: false,
} as const;

const quiet = new WeakSet<object>();

/** Has this action ask `unnoticed`, whatever its `read` says: for what is shown already, and may be old. */
export function quietly<A extends Action>(action: A): A {
  quiet.add(action);
  return action;
}

const old = new WeakSet<object>();

/** The same for what is known to be old by now: should nothing newer come, its place says so. */
export function anew<A extends Action>(action: A): A {
  old.add(action);
  return quietly(action);
}

/** Every request ends with its session: a late answer would fill the next member's screens, or close them. */
export const sessionEnds: readonly Trigger[] = [AppActions.SessionEnded, LoginActions.LoginSuccess];

/**
 * Asks for something, for use in `createEffect(read({...}))`. Of two the newest wins, and on another line it goes out
 * again. The effect outlives every failure, and what it showed is taken away before its result is dispatched: the result
 * often starts the next request.
 */
export function read<const C extends Trigger, T>(options: ReadOptions<C, T>): () => Observable<Action> {
  const { on, ends = [], fills, query, overlay = true, choices } = options;
  const actions = inject(Actions);
  const ask = asking();
  const ended = actions.pipe(ofTriggers([...ends, ...sessionEnds]));
  const anotherLine = actions.pipe(ofType(DomainActions.SelectDomain));
  const load = fills === undefined ? undefined : inject(Loads).of(fills);
  if (load) ended.subscribe(() => load.forget());
  const lost = actions.pipe(
    ofType(MasterActions.OpenChoice),
    filter(() => load?.state() === 'failed'),
    map(() => load!.asked()!),
  );
  return () =>
    merge(actions.pipe(ofTriggers(on)), choices ? lost : NEVER).pipe(
      switchMap((action) => {
        load?.begin(action, (!overlay || quiet.has(action)) && !old.has(action), query?.());
        return ask({ ...options, overlay: overlay && 'read', load, ended, anotherLine }, action as Triggered<C>).pipe(
          finalize(() => load?.end(action)),
        );
      }),
    );
}

/**
 * Changes something, for use in `createEffect(change({...}))`: once. While it runs, a second tap is ignored, and nothing
 * else can be tapped. It never goes out again by itself: it may have reached the old line.
 */
export function change<const C extends Trigger, T, S = PayloadOf<C>>(options: ChangeOptions<C, T, S>): () => Observable<Action> {
  const { on, ends = [], sends = (action) => (action as { payload?: S }).payload!, overlay = 'change', doubt } = options;
  const actions = inject(Actions);
  const ask = asking();
  const ended = actions.pipe(ofTriggers([...ends, ...sessionEnds]));
  const once = doubt && asksBefore(doubt, ended);
  return () =>
    actions.pipe(
      ofTriggers(on),
      exhaustMap((action) => {
        const tapped = sends(action as Triggered<C>);
        if (options.sends && tapped === null) return EMPTY;
        const send = (sent: S, watched: Watched<T> = identity) =>
          ask({ ...options, call: () => watched(defer(() => options.call(sent))), overlay, ended }, sent);
        return once ? once(tapped!, send) : send(tapped!);
      }),
    );
}

/** For what must not happen twice. The screen is locked from the tap on, but for the question. */
function asksBefore<S>({ name, about = () => '', records, anew }: Doubt<S>, ended: Observable<unknown>) {
  const unanswered = inject(Unanswered);
  const util = inject(UtilProvider);
  const view = inject(ViewProvider);
  return <T>(tapped: S, send: (sent: S, watched: Watched<T>) => Observable<Action>): Observable<Action> =>
    defer(() => {
      let sent: S | null = tapped;
      const called = about(sent);
      const question = `上次提交${called && `（${called}）`}没有收到结果，可能已经成功。请先查看${records}，确定要再次提交吗?`;
      const parts = [typeof name === 'string' ? name : name(sent)].flat().map((each) => `${each} ${called}`);
      const release = util.startLoading('change');
      const sure = () => {
        release();
        return from(view.confirms('确认', question, anew && 'issue')).pipe(
          map((agreed) => agreed && (!anew || (sent = anew(tapped)) !== null)),
        );
      };
      return unanswered
        .once<Action, T>(parts, ended, sure, (watched) => {
          release();
          return send(sent!, watched);
        })
        .pipe(finalize(release));
    });
}

interface Asked<T, A> extends Told<T, A> {
  overlay: 'read' | 'change' | false;
  ended: Observable<unknown>;
  anotherLine?: Observable<unknown>;
  load?: Load;
  ownPage?: boolean;
  money?: true;
  shows?: (about: A) => Action | readonly Action[];
}

/** One request from its network check to its result, unless it has ended before. Its load is told what becomes of it. */
export function asking() {
  const util = inject(UtilProvider);
  const loads = inject(Loads);
  return <T, A>(asked: Asked<T, A>, about: A): Observable<Action> =>
    defer(() => {
      const options = quiet.has(about as object) ? { ...asked, ...unnoticed } : asked;
      const { network = 'tell', overlay, load, ended, anotherLine, money, shows = () => [] } = options;
      // After a payment, pages read anew what it has changed. If that fails, "请重试" beside the payment's success would have
      // the money sent again. So it fails without a message, and its place on the page says that it is missing.
      let paid = load && loads.justPaid;
      const follows = () => (paid ||= load && loads.justPaid);
      const { failed = AppActions.HandleError } = options;
      const told = (result: Action) => (result.type === AppActions.HandleError.type && follows() ? AppActions.NoneAction(null) : result);
      if (network !== 'skip' && !util.doCheckNetwork(network === 'tell')) return EMPTY;
      const { page } = util;
      const release = overlay ? util.startLoading(overlay) : () => undefined;
      // A call without the common time-out has one for each of its steps. Should they hang all the same, the overlay must not
      // stand forever.
      const limit = options.timeout !== false ? HTTP_TIMEOUT : overlay ? 2 * HTTP_TIMEOUT : null;
      const moved = money ? [AppActions.MoneyMoved()] : [];
      const look = (refused: boolean) => [shows(about), money && refused ? UserInfoActions.Load() : []].flat().map(quietly);
      const asks = defer(() => options.call(about)).pipe(limit === null ? identity : timeout(limit, inSteps));
      // What was read while something changed may be from before: it is asked for again, unless the change has led to that. Where
      // changes follow one another, a slow line's answer is shown in the end, until the next one comes.
      const answers = (dropped = 0): Observable<ApiResponse<T>> => {
        const { changes } = loads;
        return asks.pipe(
          mergeMap((answer) => {
            if (!anotherLine || options.common || loads.changes === changes) return of(answer);
            load?.wait();
            return merge(dropped < 2 || quiet.has(about as object) ? EMPTY : of(answer), answers(dropped + 1));
          }),
        );
      };
      const again = (anotherLine ?? NEVER).pipe(tap(() => load?.wait()));
      return merge(of(null), again).pipe(
        switchMap(() => answers().pipe(materialize())),
        dematerialize(),
        takeUntil(options.ownPage ? merge(ended, pageRemoved) : ended),
        map((answer) => {
          if (answer.success && !anotherLine) loads.changes++;
          if (answer.success && money) loads.hasPaid();
          return [answer.success ? moved : look(true), outcome({ ...(follows() && unnoticed), ...options }, about, answer)].flat();
        }),
        catchError((error: unknown) => {
          const refused = wasAnswered(error);
          return of([refused ? [] : moved, failed(error, about), isLoggedOut(error) ? [] : look(refused)].flat().map(told));
        }),
        tap(release),
        mergeMap((results) => results),
        // It closes the page that asked, not the one that has been opened since.
        map((result) => (result.type === AppActions.LoadFailAndPop.type ? { ...result, page } : result)),
        finalize(release),
      );
    }).pipe(finalize(() => asked.finally?.()));
}

function outcome<T, A>(options: Told<T, A> & { load?: Load }, about: A, answer: ApiResponse<T>): Outcome {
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
    return refused(message, about, answer);
  }
  load?.arrive();
  return options.done(list && missing ? ([] as T) : received(items, typeof expects === 'string' ? undefined : expects), about, answer);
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
