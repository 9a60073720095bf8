/*
 * Fetches the lists of server lines, measures each line and stores what was chosen. A load goes by
 * the mode in the state to the real or the test list. The action that brings the lines first
 * passes the reducer, which settles the target; then it saves target and list and starts a check
 * per line. Choosing a line shows a prompt, stores it under the current mode and closes the card.
 * The effects rely on reducers running first: the `lines` signal already shows what the action has
 * changed.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, catchError, defer, filter, from, map, merge, mergeMap, of, switchMap, takeUntil, tap, timeout, timer } from 'rxjs';
import { AppIdentity } from '../../../settings/settings';
import { showPrompt, showSuccess } from '../../core/app-actions';
import { AppEventBus, LOAD_API_COMPLETE } from '../../core/app-event-bus';
import { HTTP_TIMEOUT, REAL_DOMAINS_KEY, TEST_DOMAINS_KEY } from '../../core/constants';
import { DomainMode, setDomainMode, setStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { AppStorage } from '../../device/app-storage';
import { inSteps } from '../../device/within';
import { AppInfoProvider } from '../../services/app-info.provider';
import { follow, perform } from '../follow';
import { getDomainHealthState } from '../slices';
import { DomainActions, DomainHealthStatus, DomainItem, SpeedStatus } from './actions';

/** How long a member waits for the list before the last known lines serve. */
const PATIENCE = 3000;

/** After these every line is measured anew. */
const measuring = [DomainActions.LoadRealDomainsSuccess, DomainActions.LoadTestDomainsSuccess, DomainActions.CheckAllDomainHealth] as const;

/**
 * Starts every line as CHECKING, without timer or speed, so results of an earlier session don't
 * come back with the addresses.
 */
const toLines = (addresses: string[]): DomainItem[] =>
  addresses.map((domainUrl) => ({ domainUrl, healthStatus: DomainHealthStatus.CHECKING }));

@Injectable()
export class DomainEffects {
  private readonly actions = inject(Actions);
  private readonly appInfo = inject(AppInfoProvider);
  private readonly storage = inject(AppStorage);
  private readonly util = inject(UtilProvider);
  private readonly lines = inject(Store).selectSignal(getDomainHealthState);

  // The two mode switches stand first: the new mode is stored before its list is asked for.
  readonly toRealMode$ = createEffect(
    follow(DomainActions.ToRealMode, () => this.switched(DomainMode.REAL, '已切换到正式区，请重新登录！')),
  );

  readonly toTestMode$ = createEffect(
    follow(DomainActions.ToTestMode, () => this.switched(DomainMode.TEST, '已切换到测试区，请重新登录！')),
  );

  readonly load$ = createEffect(
    follow(DomainActions.LoadDomains, () =>
      this.lines().mode === DomainMode.REAL ? DomainActions.LoadRealDomains() : DomainActions.LoadTestDomains(),
    ),
  );

  /**
   * One request can bring two lists: the last known lines after the patience, then the server's. A
   * newer request replaces the running one through `switchMap`, so an old answer can't overwrite a
   * later one.
   */
  readonly loadRealDomains = createEffect(() =>
    this.actions.pipe(
      ofType(DomainActions.LoadRealDomains, DomainActions.ToRealMode),
      switchMap(() => {
        // Must be read before the request starts, because the first lines to arrive set a target.
        // After ToRealMode it is true, as the reducer has just cleared the target.
        const first = !this.lines().target;
        return this.realLines().pipe(
          mergeMap((lines, nth) => {
            // Read before `arrived` is dispatched, so it is the target from the earlier lines or
            // the member's choice since. With 'kept' in use and ['new'] arriving as the second
            // list, `gone` is true.
            const { target } = this.lines();
            // The line in use served only until this list came, which doesn't name it.
            const gone = first && nth > 0 && lines.every(({ domainUrl }) => domainUrl !== target);
            const arrived = DomainActions.LoadRealDomainsSuccess(lines);
            // The list goes first, so that index 0 refers to it. The reducer keeps an existing
            // target, hence the separate SelectDomain. `lines[0]` relies on `realLines` putting
            // the built-in lines in place of an empty list.
            return gone ? [arrived, DomainActions.SelectDomain({ domain: lines[0].domainUrl, index: 0 })] : [arrived];
          }),
          // Real lines must not stand in the test area's list: whoever chose one would bet real money.
          takeUntil(this.actions.pipe(ofType(DomainActions.ToTestMode))),
        );
      }),
    ),
  );

  /**
   * Here `success` counts as well as the items. The error is caught inside `switchMap`; caught
   * outside, the first failure would end the effect for later loads.
   */
  readonly loadTestDomains = createEffect(() =>
    this.actions.pipe(
      ofType(DomainActions.LoadTestDomains, DomainActions.ToTestMode),
      switchMap(() =>
        this.appInfo.getTestDomainList().pipe(
          map(({ success, items }) =>
            success && items.length ? DomainActions.LoadTestDomainsSuccess(toLines(items)) : DomainActions.LoadTestDomainsFail(),
          ),
          catchError(() => of(DomainActions.LoadTestDomainsFail())),
        ),
      ),
    ),
  );

  /**
   * Goes straight to the storage. With nothing kept the list is empty, since only `realLines`
   * falls back to the built-in lines.
   */
  readonly loadRealLocalDomains = createEffect(() =>
    this.actions.pipe(
      ofType(DomainActions.LoadRealLocalDomains),
      switchMap(() => this.storedLines(REAL_DOMAINS_KEY)),
      map((lines) => DomainActions.LoadRealDomainsSuccess(lines)),
    ),
  );

  readonly localLoad = createEffect(() =>
    this.actions.pipe(
      ofType(DomainActions.LoadTestLocalDomains),
      switchMap(() => this.storedLines(TEST_DOMAINS_KEY)),
      map((lines) => DomainActions.LoadTestDomainsSuccess(lines)),
    ),
  );

  readonly loadRealSuccess$ = createEffect(
    perform(DomainActions.LoadRealDomainsSuccess, ({ payload }) => this.keep(REAL_DOMAINS_KEY, payload)),
  );

  readonly loadTestSuccess$ = createEffect(
    perform(DomainActions.LoadTestDomainsSuccess, ({ payload }) => this.keep(TEST_DOMAINS_KEY, payload)),
  );

  /**
   * Takes the lines from the state, because CheckAllDomainHealth brings none. Index and address
   * travel together, so the reducer can tell whether a result still fits its place.
   */
  readonly checkAllHealth$ = createEffect(
    follow(measuring, () => this.lines().domains.map(({ domainUrl }, index) => DomainActions.CheckDomainHealth({ index, domainUrl }))),
  );

  /**
   * `mergeMap` lets the checks of all lines run side by side; `switchMap` would keep only the
   * last. The action that starts a round has passed before its checks subscribe, so it doesn't end
   * them.
   */
  readonly checkHealth$ = createEffect(() =>
    this.actions.pipe(
      ofType(DomainActions.CheckDomainHealth),
      // One that a dead line has left waiting would call the line slow long after that is back, and keep its connections.
      mergeMap(({ payload }) => this.measure(payload).pipe(takeUntil(this.actions.pipe(ofType(...measuring))))),
    ),
  );

  /**
   * The index counts from 0, the text from 1: index 0 is shown as 线路1.
   */
  readonly selectDomain$ = createEffect(
    follow(DomainActions.SelectDomain, ({ payload }) => showPrompt(`正在切换到线路${payload.index + 1}...`)),
  );

  readonly saveDomain$ = createEffect(
    perform(DomainActions.SelectDomain, ({ payload }) => setStoredDomain(payload.domain, this.lines().mode)),
  );

  readonly closeDomain$ = createEffect(follow(DomainActions.SelectDomain, () => DomainActions.CloseDomainCard()));

  /**
   * Opening the card asks for the list again, and its arrival starts a new round of measuring.
   */
  readonly openSuccess$ = createEffect(follow(DomainActions.OpenDomainCard, () => DomainActions.LoadDomains()));

  private switched(mode: DomainMode, text: string) {
    setDomainMode(mode);
    this.util.goLogin();
    return showSuccess(text);
  }

  private keep(key: string, lines: DomainItem[]): void {
    const { target, mode } = this.lines();
    // The reducer has settled the target by now. It is null only if none was chosen and the list
    // is empty; what was stored earlier then stays.
    if (target) setStoredDomain(target, mode);
    AppEventBus.emit(LOAD_API_COMPLETE);
    // Not waited for: the event above is out before the list is written.
    void this.storage.set(key, lines);
  }

  /** A blocked list address is an ordinary day: the last known lines can be chosen meanwhile. */
  private realLines(): Observable<DomainItem[]> {
    const builtIn = toLines(AppIdentity.DEFAULT_DOMAINS);
    // The list last passed on, as text. Both sources below share it, to know whether something
    // serves already and whether a list is new.
    let served = '';
    // A list that is empty, fails or takes longer than HTTP_TIMEOUT becomes null, and so does one
    // whose `items` can't be filtered. Null turns into the built-in lines only while nothing
    // serves; otherwise it is dropped below.
    const listed = this.appInfo.getDomainList().pipe(
      timeout(HTTP_TIMEOUT, inSteps),
      // Whatever else stood there would be the line of every request, the login's too.
      map(({ items }) => toLines(items.filter((address) => typeof address === 'string'))),
      map((lines) => (lines.length ? lines : null)),
      catchError(() => of(null)),
      map((lines) => lines ?? (served ? null : builtIn)),
    );
    // Whether something serves is asked after the storage has answered, because the list may
    // arrive during the reading.
    const meanwhile = timer(PATIENCE).pipe(
      switchMap(() => this.storedLines(REAL_DOMAINS_KEY)),
      filter(() => !served),
      map((lines) => (lines.length ? lines : builtIn)),
    );
    return merge(listed, meanwhile).pipe(
      filter((lines) => lines !== null),
      // The same list once more would take away the speeds by which the member is choosing.
      filter((lines) => JSON.stringify(lines) !== served),
      tap((lines) => (served = JSON.stringify(lines))),
    );
  }

  /**
   * Only the addresses are taken over. Nothing kept, something unreadable or a failed read all
   * give an empty list, so callers needn't handle an error.
   */
  private storedLines(key: string): Observable<DomainItem[]> {
    return from(this.storage.get<DomainItem[]>(key)).pipe(
      map((lines) => toLines((lines ?? []).map((line) => line.domainUrl))),
      catchError(() => of([])),
    );
  }

  /**
   * `defer` starts the clock when the check is subscribed to. Any answer counts as success,
   * whatever it says; only an error marks the line as failed.
   */
  private measure(line: { index: number; domainUrl: string }) {
    return defer(() => {
      const asked = Date.now();
      return this.appInfo.checkHealth(line.domainUrl).pipe(
        map(() => Date.now() - asked),
        map((timer) => DomainActions.CheckDomainHealthSuccess({ ...line, timer, speedStatus: speedOf(timer) })),
        catchError(() => of(DomainActions.CheckDomainHealthFail(line))),
      );
    });
  }
}

/**
 * Both limits belong to the faster class: 1000 is FAST, 1001 and 2500 are NORMAL, 2501 is SLOW.
 */
function speedOf(milliseconds: number): SpeedStatus {
  if (milliseconds <= 1000) return SpeedStatus.FAST;
  return milliseconds <= 2500 ? SpeedStatus.NORMAL : SpeedStatus.SLOW;
}
