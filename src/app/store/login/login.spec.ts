import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { GaStatus, UserProvider } from '../../services/user.provider';
import { DomainActions } from '../domain-health/actions';
import { LoginActions } from './actions';
import { LoginEffects } from './effects';
import { loginReducer } from './reducer';
import { getLoginUsername } from './selectors';

it('a login that is tried twice is sent once, until it is through; on another line it begins anew', async () => {
  const sent: Subject<unknown>[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore({ login: loginReducer }),
      provideEffects(LoginEffects),
      { provide: TokenProvider, useValue: { setUsername: () => undefined, setPwd: () => undefined } },
      { provide: UtilProvider, useValue: { isNative: () => true, doCheckNetwork: () => true, startLoading: () => () => undefined } },
      { provide: EncryptProvider, useValue: { getEncryptKey: () => of({ success: true, items: null }) } },
      { provide: UserProvider, useValue: { login: () => sent[sent.push(new Subject()) - 1], verify: () => new Subject() } },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(LoginActions.Login());
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  store.dispatch(LoginActions.Login());
  sent[0].next({ success: true, items: { token: 't', status: GaStatus.NO_GOOGLE } });
  sent[0].complete();
  store.dispatch(LoginActions.Login());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toHaveLength(1);
  store.dispatch(DomainActions.SelectDomain({ domain: 'https://b', index: 1 }));
  store.dispatch(LoginActions.Login());
  await vi.waitFor(() => expect(sent).toHaveLength(2));
});

it('what was typed before the effects were there stays, and what is remembered comes otherwise', async () => {
  const heard = new Subject<Action>();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ login: loginReducer }),
      provideEffects(LoginEffects),
      { provide: Actions, useValue: new Actions(heard) },
      { provide: TokenProvider, useValue: { getUsername: () => 'remembered', getPwd: () => null, getToken: () => null } },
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
