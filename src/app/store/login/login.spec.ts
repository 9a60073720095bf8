import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { PageStack } from '../../core/nav/page-stack';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { GaStatus } from '../../services/ga-status';
import { type LoginAnswer, type LoginRequest, UserProvider } from '../../services/user.provider';
import { DomainActions } from '../domain-health/actions';
import { domainHealthReducer } from '../domain-health/reducer';
import { UnlockActions } from '../unlock/actions';
import { LoginActions } from './actions';
import { LoginEffects } from './effects';
import { loginRequest } from './login-request';
import { loginReducer } from './reducer';
import { getLoginDeviceID, getLoginUsername, getSession } from './selectors';

describe('a login on a slow line', () => {
  const sent: string[] = [];
  const logins: Subject<unknown>[] = [];
  const places: Subject<unknown>[] = [];
  const codes: Subject<unknown>[] = [];
  const ask = (asked: Subject<unknown>[]) => asked[asked.push(new Subject()) - 1];
  const login = ({ username }: LoginRequest) => {
    sent.push(username);
    return ask(logins);
  };
  const accept = (login: Subject<unknown>) => {
    login.next({ success: true, items: { token: 't', status: GaStatus.NO_GOOGLE } });
    login.complete();
  };
  let store: Store;
  const logIn = () => store.dispatch(LoginActions.Login());

  beforeEach(async () => {
    for (const asked of [sent, logins, places, codes]) asked.length = 0;
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: loginReducer, domainHealth: domainHealthReducer }),
        provideEffects(LoginEffects),
        { provide: TokenProvider, useValue: { setTyped: () => undefined } },
        { provide: UtilProvider, useValue: { isNative: () => true, doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: EncryptProvider, useValue: { getEncryptKey: () => of({ success: true, items: null }) } },
        { provide: UserProvider, useValue: { login, verify: () => ask(places), gaAuthenticate: () => ask(codes) } },
      ],
    });
    store = TestBed.inject(Store);
    store.dispatch(LoginActions.ChangeUsername('first'));
    logIn();
    await vi.waitFor(() => expect(logins).toHaveLength(1));
  });

  it('that is tried twice is sent once, until it is through; on another line only its place is asked for again', async () => {
    logIn();
    accept(logins[0]);
    logIn();
    store.dispatch(DomainActions.SelectDomain({ domain: 'https://b', index: 1 }));
    expect(places.map(({ observed }) => observed)).toEqual([false, true]);
    places[1].error(new Error('lost'));
    logIn();
    await vi.waitFor(() => expect(logins).toHaveLength(2));
    expect(sent).toEqual(['first', 'first']);
  });

  it('goes on after a tap on its own line, and ends when another captcha is asked for: the next step would be refused as coming from another device', () => {
    store.dispatch(DomainActions.SelectDomain({ domain: 'https://a', index: 0 }));
    expect(logins[0].observed).toBe(true);
    store.dispatch(LoginActions.ChangeDeviceID('6'));
    expect(logins[0].observed).toBe(false);
  });

  it('whose place cannot be looked at shows another captcha: servers take one once', () => {
    const device = store.selectSignal(getLoginDeviceID);
    const used = device();
    TestBed.inject(PageStack).pages = [{ page: 'LoginPage' }];
    accept(logins[0]);
    expect(device()).toBe(used);
    places[0].error(new Error('lost'));
    expect(device()).not.toBe(used);
  });

  it('ends when its form is filled anew, and logs nobody in under the next name', async () => {
    store.dispatch(LoginActions.ChangeUsername('second'));
    expect(logins[0].observed).toBe(false);
    logIn();
    await vi.waitFor(() => expect(sent).toEqual(['first', 'second']));
    accept(logins[1]);
    expect(places[0].observed).toBe(true);
    // Back from the authenticator.
    store.dispatch(LoginActions.LoadSuccess({ username: 'first', password: null, token: null }));
    expect(places[0].observed).toBe(false);
  });

  it('waits for the answer to a code, which may bring the only token that still counts, before it sends another', () => {
    const enter = () => store.dispatch(LoginActions.GaAuthenticate('123456'));
    enter();
    enter();
    expect(codes.map(({ observed }) => observed)).toEqual([true]);
    codes[0].next({ success: true, items: 'proven' });
    codes[0].complete();
    enter();
    expect(codes).toHaveLength(1);
    places[0].error(new Error('lost'));
    enter();
    expect(codes).toHaveLength(2);
  });
});

it('a password that the key cannot encrypt is not called encrypted: nobody would get in', async () => {
  const form = loginReducer(undefined, LoginActions.ChangePwd('a123456'));
  expect(await loginRequest(form, 'no key')).toMatchObject({ encrypt: '0', password: 'a123456' });
});

it('only a login whose place was accepted is a session, and a refused one gets a new captcha', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ login: loginReducer })] });
  const store = TestBed.inject(Store);
  const session = store.selectSignal(getSession);
  const sessions = [
    LoginActions.LoginSuccess({ token: 'begun' } as LoginAnswer),
    LoginActions.GaAuthenticateSuccess('proven'),
    LoginActions.VerifySuccess(),
    AppActions.SessionEnded(),
    LoginActions.LoginSuccess({ token: 'travels' } as LoginAnswer),
    UnlockActions.UnlockSuccess(),
    LoginActions.LoginSuccess({ token: 'other' } as LoginAnswer),
  ].map((action) => {
    store.dispatch(action);
    return session();
  });
  expect(sessions).toEqual([null, null, 'proven', null, null, 'travels', null]);

  vi.spyOn(Date, 'now').mockReturnValueOnce(5);
  store.dispatch(LoginActions.LoginFail('验证码错误！'));
  expect(store.selectSignal(getLoginDeviceID)()).toBe('5');
});

it('a session that ends while the effects are still on their way leaves no password in the form', () => {
  const loggedIn = loginReducer(undefined, LoginActions.ChangePwd('a123456'));
  expect(loginReducer(loggedIn, AppActions.SessionEnded()).password).toBeNull();
});

it('what was typed before the effects were there stays, and what is remembered comes otherwise', async () => {
  const heard = new Subject<Action>();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ login: loginReducer }),
      provideEffects(LoginEffects),
      { provide: Actions, useValue: new Actions(heard) },
      { provide: TokenProvider, useValue: { remembered: () => ({ username: 'remembered', password: null, token: null }) } },
      { provide: UtilProvider, useValue: { isNative: () => false } },
    ],
  });
  const store = TestBed.inject(Store);
  const name = store.selectSignal(getLoginUsername);
  const typed = LoginActions.ChangeUsername('typed');
  store.dispatch(typed);
  heard.next(LoginActions.Load());
  heard.next(typed);
  await Promise.resolve();
  expect(name()).toBe('typed');
  heard.next(LoginActions.Load());
  await vi.waitFor(() => expect(name()).toBe('remembered'));
});
