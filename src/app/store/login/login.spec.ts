import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { UserProvider } from '../../services/user.provider';
import { DomainActions } from '../domain-health/actions';
import { LoginActions } from './actions';
import { LoginEffects } from './effects';
import { loginReducer } from './reducer';

it('a login that is tried twice is sent once, and again on another line', async () => {
  const sent: unknown[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore({ login: loginReducer }),
      provideEffects(LoginEffects),
      { provide: TokenProvider, useValue: {} },
      { provide: UtilProvider, useValue: { isNative: () => true, doCheckNetwork: () => true, startLoading: () => () => undefined } },
      { provide: EncryptProvider, useValue: { getEncryptKey: () => of({ success: true, items: null }) } },
      { provide: UserProvider, useValue: { login: (body: unknown) => (sent.push(body), new Subject()) } },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(LoginActions.Login());
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  store.dispatch(LoginActions.Login());
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toHaveLength(1);
  store.dispatch(DomainActions.SelectDomain({ domain: 'https://b', index: 1 }));
  store.dispatch(LoginActions.Login());
  await vi.waitFor(() => expect(sent).toHaveLength(2));
});
