import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { GaStatus, UserProvider } from '../../services/user.provider';
import { DomainActions } from '../domain-health/actions';
import { LoginActions } from './actions';
import { LoginEffects } from './effects';
import { loginReducer } from './reducer';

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
