/*
 * Sends requests through the four interceptors as one chain, against Angular's testing backend and
 * the real login and line reducers. Each test calls start() first, which sets http, wire and
 * store. The interceptors run in the order listed there: a request gets its address, its token and
 * its packed body, and the one for lost answers sits next to the wire. A repeat therefore sends
 * the request as already packed, and answers are unpacked on their way back.
 */
import { HTTP_INTERCEPTORS, HttpClient, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActionsSubject, Store, provideStore } from '@ngrx/store';
import { compressToBase64 } from 'lz-string';
import { environment } from '../../../settings/settings';
import { AppActions } from '../../core/app-actions';
import { HTTP_TIMEOUT } from '../../core/constants';
import { LoadingOverlay } from '../../core/loading-overlay';
import { UtilProvider } from '../../core/util.provider';
import { DomainActions, DomainHealthStatus } from '../../store/domain-health/actions';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { LoginActions } from '../../store/login/actions';
import { loginReducer } from '../../store/login/reducer';
import { AuthorizationInterceptor } from './authorization.interceptor';
import { BaseUrlInterceptor } from './base-url.interceptor';
import { CompressionInterceptor } from './compression.interceptor';
import { LostAnswersInterceptor } from './lost-answers.interceptor';
import { once } from '../../services/once';

describe('the request chain', () => {
  let http: HttpClient;
  let wire: HttpTestingController;
  let store: Store;

  // The flag decides whether BaseUrlInterceptor puts a line before the address.
  function start(native: boolean): void {
    // Emptied before the store is built, so that nothing kept by one test reaches the next.
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        provideStore({ login: loginReducer, domainHealth: domainHealthReducer }),
        { provide: UtilProvider, useValue: { isNative: () => native } },
        ...[BaseUrlInterceptor, AuthorizationInterceptor, CompressionInterceptor, LostAnswersInterceptor].map((useClass) => ({
          provide: HTTP_INTERCEPTORS,
          useClass,
          multi: true,
        })),
      ],
    });
    http = TestBed.inject(HttpClient);
    wire = TestBed.inject(HttpTestingController);
    store = TestBed.inject(Store);
  }

  // A line that is still being checked is enough for requests to go out to it.
  const chooseLine = (domainUrl: string) =>
    store.dispatch(DomainActions.LoadRealDomainsSuccess([{ domainUrl, healthStatus: DomainHealthStatus.CHECKING }]));

  it.each([
    ['app/order', 'https://l/app/order'],
    ['/app/register', 'https://l//app/register'],
    ['https://other/app/health', 'https://other/app/health'],
  ])('in the installed app %s goes to %s', (asked, sent) => {
    start(true);
    chooseLine('https://l');
    http.get(asked).subscribe();
    wire.expectOne(sent);
  });

  it("stays at the page's own address in the web build", () => {
    start(false);
    chooseLine('https://l');
    http.get('app/order').subscribe();
    wire.expectOne('app/order');
  });

  it('waits for a line', () => {
    start(true);
    http.get('app/order').subscribe();
    // This throws if a request is open on the wire, so it proves that the one above is still held
    // back.
    wire.verify();
    chooseLine('https://l');
    wire.expectOne('https://l/app/order');
  });

  it('speaks for the member with the raw token, except where none belongs', () => {
    start(false);
    store.dispatch(LoginActions.GaAuthenticateSuccess('t0ken'));
    // The exceptions are found by a part of the address, so a query behind app/login changes
    // nothing, while app/logout matches none of them and keeps its token.
    for (const [url, token] of [
      ['app/order', 't0ken'],
      ['app/logout', 't0ken'],
      ['app/login?ga=1', null],
      ['app/encrypt/key', null],
      ['update/app/info/android/1', null],
    ] as const) {
      http.get(url).subscribe();
      expect(wire.expectOne(url).request.headers.get('Authorization')).toBe(token);
    }
    store.dispatch(LoginActions.Logout());
    http.get('app/order').subscribe();
    expect(wire.expectOne('app/order').request.headers.has('Authorization')).toBe(false);
  });

  it('leads to the login when the session has ended, though nobody waits for the answer', async () => {
    start(false);
    const goLogin = vi.fn();
    TestBed.inject(ActionsSubject).subscribe(({ type }) => type === AppActions.GoLogin.type && goLogin());
    // Tells whether a 401 led to the login. What meanwhile() does happens after the request has
    // left with its token and before the answer comes, which is how a session changes under a
    // running request.
    const refuse = async (meanwhile = () => {}, url = 'app/account/user_info') => {
      http.get(url).subscribe({ error: () => undefined });
      goLogin.mockClear();
      meanwhile();
      wire.expectOne(url).flush(null, { status: 401, statusText: '' });
      // The interceptor dispatches in a microtask queued by the flush, so it has run once this
      // await goes on.
      await Promise.resolve();
      return goLogin.mock.calls.length > 0;
    };
    const logIn = (token: string) => {
      store.dispatch(LoginActions.GaAuthenticateSuccess(token));
      store.dispatch(LoginActions.VerifySuccess());
    };
    // There is a token now but no session yet, so the token is sent and its refusal is ignored.
    store.dispatch(LoginActions.GaAuthenticateSuccess('t0ken'));
    expect(await refuse(), 'before the login is through').toBe(false);
    logIn('t0ken');
    expect(await refuse()).toBe(true);
    expect(await refuse(undefined, environment.baseDomainUrl), 'by the list of lines').toBe(false);
    // While this is held, the overlay blocks, and refused() keeps still.
    const release = TestBed.inject(LoadingOverlay).hold('change');
    expect(await refuse(), 'while the password is being changed').toBe(false);
    release();
    // The refused token is t0ken while the session already has another, so the 401 says nothing
    // about the new one.
    expect(await refuse(() => logIn('another')), 'in the next session').toBe(false);
    expect(await refuse(() => store.dispatch(LoginActions.Logout())), 'after logging out').toBe(false);
  });

  it('packs bodies and unpacks answers', () => {
    // Two of the three answers below aren't compressed, and each of them logs an error before it
    // passes unchanged.
    vi.spyOn(console, 'error').mockReturnValue();
    start(false);
    const answers: unknown[] = [];
    for (const body of [compressToBase64('{"success":true}'), { success: false }, '']) {
      http.post('app/order', { a: '彩' }).subscribe((got) => answers.push(got));
      // Found without any waiting, so the packing has to deliver within the same turn here.
      const sent = wire.expectOne('app/order');
      expect(sent.request.body).toEqual({ data: compressToBase64('{"a":"彩"}') });
      expect([sent.request.headers.get('encrypt'), sent.request.headers.get('Content-Type')]).toEqual(['1', 'application/json']);
      sent.flush(body);
    }
    expect(answers).toEqual([{ success: true }, { success: false }, '']);
  });

  it('asks again for what got lost, but never changes anything twice', () => {
    // Comes before the requests, so that their timeouts run on the fake clock.
    vi.useFakeTimers();
    start(false);
    const answers: unknown[] = [];
    http.get('app/cty/list').subscribe((got) => answers.push(got));
    http.post('app/order', {}).subscribe();
    http.get('app/event/checkin', once).subscribe();
    // expectOne() also takes the request off the list of open ones, so the same call further down
    // can only find the repeat.
    const lost = wire.expectOne('app/cty/list');
    vi.advanceTimersByTime(HTTP_TIMEOUT);
    expect(lost.cancelled).toBe(false);
    // The limit is HTTP_TIMEOUT plus 1000 ms, so it is reached here and not in the step before.
    // The first request is then cancelled and sent anew, with twice the time to wait.
    vi.advanceTimersByTime(1000);
    expect(lost.cancelled).toBe(true);
    wire.expectOne('app/cty/list').flush(compressToBase64('{"success":true}'));
    expect(answers).toEqual([{ success: true }]);
    // expectOne() fails on two matches as well as on none, so neither the POST nor the GET marked
    // with once was repeated.
    wire.expectOne('app/order');
    wire.expectOne('app/event/checkin');
    vi.useRealTimers();
  });

  it('tells nobody who leaves the page that the browser has broken off what was on its way', () => {
    vi.useFakeTimers();
    start(false);
    const failed = vi.fn();
    http.get('app/cty/list').subscribe({ error: failed });
    const broken = wire.expectOne('app/cty/list');
    // The interceptor hears this only once it exists, and the request above has made sure of that.
    dispatchEvent(new Event('beforeunload'));
    broken.error(new ProgressEvent('abort'));
    // An error within 5000 ms of leaving is held back for 5000 ms, so after 4000 nothing may have
    // arrived; the next 1000 complete the wait.
    vi.advanceTimersByTime(4000);
    expect(failed).not.toHaveBeenCalled();
    // It has stayed.
    vi.advanceTimersByTime(1000);
    expect(failed).toHaveBeenCalledOnce();
    vi.useRealTimers();
  });
});
