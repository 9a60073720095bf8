import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, createReducer, provideStore } from '@ngrx/store';
import { EMPTY, Observable, throwError } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { PageStack } from '../../core/nav/page-stack';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { UserProvider } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import { UnlockActions } from './actions';
import { UnlockEffects } from './effects';

describe('an unlock', () => {
  const seen: Action[] = [];
  let stack: PageStack;

  function start(native: boolean, tokens: Partial<TokenProvider> = {}, answer: Observable<never> = EMPTY): Store {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: createReducer({ token: 't', username: 'demo', password: 'p' }) }),
        provideEffects(UnlockEffects),
        { provide: TokenProvider, useValue: tokens },
        { provide: UtilProvider, useValue: { isNative: () => native, startLoading: () => () => undefined } },
        { provide: UserProvider, useValue: { unlock: () => answer } },
      ],
    });
    stack = TestBed.inject(PageStack);
    stack.pages = [{ page: 'LoginPage' }];
    seen.length = 0;
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    return TestBed.inject(Store);
  }

  it('that is given up ends the session that had begun, and its captcha, which servers take once', () => {
    vi.spyOn(Date, 'now').mockReturnValueOnce(5);
    start(true).dispatch(UnlockActions.ResetUnlock());
    expect(seen.slice(1)).toEqual([LoginActions.Load(), LoginActions.ChangeDeviceID('5')]);
  });

  it.each([
    ['without an answer can be tried again', 0, AppActions.NoneAction],
    ['of a login that has run out is told so', 401, AppActions.HandleError],
  ])('%s', (_, status, follows) => {
    const error = new HttpErrorResponse({ status });
    start(
      true,
      {},
      throwError(() => error),
    ).dispatch(UnlockActions.Unlock({ bankAccountName: '王小明', cardNO: '1' }));
    expect(seen.slice(1)).toEqual([follows(error)]);
  });

  it.each([
    ['installed app', true, AppActions.NavPush({ page: 'TabsPage' })],
    ['web build', false, AppActions.NavPush({ page: 'HomePage', param: { root: true } })],
  ])('that is passed ends the login in the %s, once the device has stored it', async (_, native, entered) => {
    const kept: unknown[] = [];
    const keep = (value: unknown) => kept.push(value);
    let done = () => undefined as void;
    const stored = () => new Promise<void>((resolve) => (done = resolve));
    start(native, { setToken: keep, setUsername: keep, setPwd: keep, stored }).dispatch(UnlockActions.UnlockSuccess());
    await Promise.resolve();
    expect(kept).toEqual(['t', 'demo', 'p']);
    expect(seen).toHaveLength(1);
    done();
    await vi.waitFor(() => expect(seen.slice(1)).toEqual([entered]));
    // Above the login page.
    if (native) expect(stack.backNum).toBe(2);
  });
});
