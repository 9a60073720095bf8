/*
 * Runs the real effects and reducer of the server lines in a test store, with the list, the
 * storage and the health checks replaced by stubs. A test sets `list` and, where it matters,
 * `kept` before it dispatches, then reads the slice through `state()`. The chosen line and the
 * mode go through the real functions of stored-lines. Answers made with `of` run through
 * synchronously, so the state can be read right after the dispatch; stored lines come by a promise
 * and need the async timers.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { NEVER, Observable, Subject, of, throwError } from 'rxjs';
import { AppIdentity } from '../../../settings/settings';
import { HTTP_TIMEOUT, REAL_DOMAINS_KEY } from '../../core/constants';
import { DomainMode, getDomainMode, getStoredDomain, setStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { AppStorage } from '../../device/app-storage';
import { AppInfoProvider } from '../../services/app-info.provider';
import { getDomainHealthState } from '../slices';
import { DomainActions, DomainHealthStatus, DomainItem, SpeedStatus } from './actions';
import { DomainEffects } from './effects';
import { domainHealthReducer } from './reducer';
import { getDomainHealthDomains } from './selectors';

describe('server lines', () => {
  // `success` is false here and the lines are taken all the same, because the real list is judged
  // by its `items` alone.
  const listed = (...items: string[]) => of({ success: false, items, errorMessage: '' });
  let list: Observable<unknown>;
  let kept: Record<string, DomainItem[] | null>;
  // One subject per check, in the order of asking: with lines a and b, a second round of measuring
  // starts at index 2.
  let checks: Subject<unknown>[];
  let store: Store;
  const state = () => store.selectSignal(getDomainHealthState)();

  beforeEach(() => {
    list = listed('a', 'b');
    kept = {};
    checks = [];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ domainHealth: domainHealthReducer }),
        provideEffects(DomainEffects),
        { provide: UtilProvider, useValue: { goLogin: () => undefined } },
        {
          provide: AppStorage,
          useValue: { set: async (key: string, lines: DomainItem[]) => void (kept[key] = lines), get: async (key: string) => kept[key] },
        },
        {
          provide: AppInfoProvider,
          useValue: {
            // Reads `list` at the call, so a test can replace it between two loads.
            getDomainList: () => list,
            getTestDomainList: () => of({ success: true, items: ['test'] }),
            // The check stays open until a test answers its subject; until then the line remains
            // CHECKING.
            checkHealth: () => (checks.push(new Subject()), checks.at(-1)),
          },
        },
      ],
    });
    store = TestBed.inject(Store);
  });

  it('takes the stored line while it is listed, else the first, and remembers it', () => {
    setStoredDomain('b', DomainMode.REAL);
    store.dispatch(DomainActions.LoadDomains());
    expect(state().target).toBe('b');

    list = listed('c');
    // This load finds a target already, so 'b' stays although only 'c' is listed, and no listed
    // line is active.
    store.dispatch(DomainActions.LoadDomains());
    expect([state().target, store.selectSignal(getDomainHealthDomains)()[0].active]).toEqual(['b', false]);
  });

  it('falls back to the built-in lines when the list is empty, refused, silent or names none', () => {
    vi.useFakeTimers();
    // In turn: no items, one that isn't a string and is filtered out, an error, and silence until
    // the timeout.
    for (const answer of [listed(), listed(7 as never), throwError(() => new Error('blocked')), NEVER]) {
      list = answer;
      store.dispatch(DomainActions.LoadDomains());
      // The synchronous advance lets no promise resolve, so the stored lines can't answer here;
      // for NEVER the built-in ones come from the timeout of the list itself.
      vi.advanceTimersByTime(HTTP_TIMEOUT);
      expect(state().domains.map((line) => line.domainUrl)).toEqual(AppIdentity.DEFAULT_DOMAINS);
      // Empties the list between rounds, so that no round passes on the lines of the one before.
      store.dispatch(DomainActions.LoadTestDomainsSuccess([]));
    }
    vi.useRealTimers();
  });

  // In `storedLines` null becomes an empty list, and the broken text ends there too: a string has
  // no `map`, and the error is caught. Both then give way to the built-in lines.
  it.each([
    ['the last known lines', [{ domainUrl: 'kept', healthStatus: DomainHealthStatus.ERROR }], ['kept']],
    ['the built-in ones', null, AppIdentity.DEFAULT_DOMAINS],
    ['the built-in ones, where the known can’t be read,', '[{"domainUrl' as never, AppIdentity.DEFAULT_DOMAINS],
  ])('serves %s while the list is slow, and takes it over when it comes', async (_, stored, served) => {
    vi.useFakeTimers();
    const late = new Subject<unknown>();
    [list, kept] = [late, { [REAL_DOMAINS_KEY]: stored }];
    const addresses = () => state().domains.map((line) => line.domainUrl);
    // The member has been in the test area, whose lines aren't among them.
    store.dispatch(DomainActions.ToTestMode());
    store.dispatch(DomainActions.ToRealMode());
    store.dispatch(DomainActions.LoadDomains());
    // Reaches the 3000 ms of PATIENCE and lets the promise of the storage resolve as well.
    await vi.advanceTimersByTimeAsync(3000);
    expect([state().target, addresses()]).toEqual([served[0], served]);
    // The second list of the same request: 'kept' served only meanwhile and isn't in it, so
    // SelectDomain moves the target to 'new'.
    late.next({ success: true, items: ['new'] });
    expect([state().target, addresses()]).toEqual(['new', ['new']]);
    expect(kept[REAL_DOMAINS_KEY]).toEqual(state().domains);
    // Once something serves, a failing list yields null, which is dropped, and the built-in lines
    // don't come back.
    late.error(new Error('cut'));
    expect(addresses()).toEqual(['new']);

    list = listed('quick');
    store.dispatch(DomainActions.LoadDomains());
    // The list came within the patience, so what the storage brings after 3000 ms is dropped.
    await vi.advanceTimersByTimeAsync(3000);
    expect(addresses()).toEqual(['quick']);
    vi.useRealTimers();
  });

  it('offers no speed of earlier when the card opens', () => {
    store.dispatch(DomainActions.LoadDomains());
    store.dispatch(DomainActions.CheckDomainHealthSuccess({ index: 0, domainUrl: 'a', timer: 12, speedStatus: SpeedStatus.FAST }));
    // No new list can arrive now, so CHECKING must come from the reducer of OpenDomainCard.
    list = NEVER;
    store.dispatch(DomainActions.OpenDomainCard());
    expect(state().domains[0].healthStatus).toBe(DomainHealthStatus.CHECKING);
  });

  it('shows what the newest check of a line says, whatever an older one still brings', () => {
    store.dispatch(DomainActions.LoadDomains());
    store.dispatch(DomainActions.OpenDomainCard());
    // The first load opened checks 0 and 1 for a and b, opening the card 2 and 3: both picked here
    // belong to 'a'. The new round has ended the old check, so its error reaches nobody.
    const [old, , newest] = checks;
    newest.next('ok');
    old.error(new Error('given up'));
    expect(state().domains[0].healthStatus).toBe(DomainHealthStatus.SUCCESS);
  });

  it('measures no line twice because the list that served meanwhile comes once more', async () => {
    vi.useFakeTimers();
    const late = new Subject<unknown>();
    [list, kept] = [late, { [REAL_DOMAINS_KEY]: [{ domainUrl: 'a', healthStatus: DomainHealthStatus.ERROR }] }];
    store.dispatch(DomainActions.OpenDomainCard());
    await vi.advanceTimersByTimeAsync(3000);
    checks[0].next('ok');
    // Both lists become the same text in `realLines`, since the stored ERROR was replaced by
    // CHECKING. The second is dropped, and the result of the check stays.
    late.next({ success: true, items: ['a'] });
    expect(state().domains[0].healthStatus).toBe(DomainHealthStatus.SUCCESS);
    vi.useRealTimers();
  });

  it('leaves the old line at once when the server mode changes', () => {
    store.dispatch(DomainActions.LoadDomains());
    const targets: (string | null)[] = [];
    // The dispatch below runs through to 'test' before it returns, so only a subscriber sees the
    // null in between.
    store.select(getDomainHealthState).subscribe(({ target }) => targets.push(target));
    store.dispatch(DomainActions.ToTestMode());
    expect(targets.slice(0, 3)).toEqual(['a', null, 'test']);
    store.dispatch(DomainActions.SelectDomain({ domain: 'test', index: 0 }));
    // 'a' was stored for REAL when the real lines arrived; the choice of 'test' goes under the
    // current mode and leaves it alone.
    expect([getDomainMode(), getStoredDomain(DomainMode.TEST), getStoredDomain(DomainMode.REAL)]).toEqual(['TEST', 'test', 'a']);
  });

  it('keeps real lines that answer late out of the test area', () => {
    const late = new Subject<unknown>();
    list = late;
    store.dispatch(DomainActions.LoadDomains());
    store.dispatch(DomainActions.ToTestMode());
    // ToTestMode has ended the real request, so this answer never reaches the reducer.
    late.next({ success: true, items: ['real'] });
    expect(state().domains.map((line) => line.domainUrl)).toEqual(['test']);
  });

  it('marks only the line that was measured', () => {
    store.dispatch(DomainActions.LoadDomains());
    const result = { timer: 12, speedStatus: SpeedStatus.FAST };
    // Index 1 holds 'b', so the address doesn't match and the state stays as it is.
    store.dispatch(DomainActions.CheckDomainHealthSuccess({ index: 1, domainUrl: 'of an earlier list', ...result }));
    store.dispatch(DomainActions.CheckDomainHealthSuccess({ index: 0, domainUrl: 'a', ...result }));
    // A failure sets the timer to null but brings no speed, so FAST stays beside ERROR.
    store.dispatch(DomainActions.CheckDomainHealthFail({ index: 0, domainUrl: 'a' }));
    expect(state().domains).toEqual([
      { domainUrl: 'a', healthStatus: DomainHealthStatus.ERROR, timer: null, speedStatus: SpeedStatus.FAST },
      { domainUrl: 'b', healthStatus: DomainHealthStatus.CHECKING },
    ]);
  });
});
