import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, createReducer, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { PageStack } from '../../core/nav/page-stack';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { UserProvider } from '../../services/user.provider';
import { ImControllerActions } from '../im-controller/actions';
import { UnlockActions } from './actions';
import { UnlockEffects } from './effects';

describe('a passed unlock ends the login', () => {
  it.each([
    [
      'installed app, whose chats start',
      true,
      [ImControllerActions.InitDb({ token: 't', userName: 'demo' }), AppActions.NavPush({ page: 'TabsPage' })],
    ],
    ['web build', false, [AppActions.NavPush({ page: 'HomePage', param: { root: true } })]],
  ])('in the %s', (_, native, expected) => {
    const kept: unknown[] = [];
    const keep = (value: unknown) => kept.push(value);
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: createReducer({ token: 't', username: 'demo', password: 'p' }) }),
        provideEffects(UnlockEffects),
        { provide: TokenProvider, useValue: { setToken: keep, setUsername: keep, setPwd: keep } },
        { provide: UtilProvider, useValue: { isNative: () => native } },
        { provide: UserProvider, useValue: {} },
      ],
    });
    const stack = TestBed.inject(PageStack);
    stack.pages = [{ page: 'LoginPage' }];
    const seen: Action[] = [];
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    TestBed.inject(Store).dispatch(UnlockActions.UnlockSuccess());
    expect(seen.slice(1)).toEqual(expected);
    expect(kept).toEqual(['t', 'demo', 'p']);
    // Above the login page.
    if (native) expect(stack.backNum).toBe(2);
  });
});
