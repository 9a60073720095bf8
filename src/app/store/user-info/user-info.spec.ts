import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, createReducer, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider } from '../../services/account.provider';
import type { UserInfo } from '../../services/account.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { HomeActions } from '../home/actions';
import { LoginActions } from '../login/actions';
import { getUserInfoState } from '../slices';
import { UserInfoActions } from './actions';
import { UserInfoEffects } from './effects';
import { userInfoReducer } from './reducer';
import { getWithdrawableAmount } from './selectors';

describe('user information', () => {
  let store: Store;
  let seen: Action[];
  let online: boolean;
  let answers: Subject<ApiResponse<unknown>>[];
  let sent: unknown[];
  let token: string | null;

  const ask = (...what: unknown[]) => {
    sent.push(what);
    answers.push(new Subject());
    return answers[answers.length - 1];
  };
  const answer = (index: number, items: unknown, more: object = {}) =>
    answers[index].next({ success: true, items, errorMessage: '', ...more } as ApiResponse);
  const user = () => store.selectSignal(getUserInfoState)();
  const record = (more: Partial<UserInfo>) => more as UserInfo;

  function start(native = true): void {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: createReducer({ token, accepted: token !== null }), userInfo: userInfoReducer }),
        provideEffects(UserInfoEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => online, startLoading: () => () => undefined, isNative: () => native } },
        {
          provide: AccountProvider,
          useValue: {
            getUserInfo: () => ask('user'),
            updateNickname: (name: string) => ask('nickname', name),
            updateAccountGa: (value: number) => ask('ga', value),
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  }

  beforeEach(() => {
    [online, token, seen, sent, answers] = [true, 'token', [], [], []];
  });

  it.each([
    [100, 100, 500, 100],
    [99.99, 100, 500, 0],
    [600, 100, 500, 500],
    [50, 0, 0, 0],
    [null, 100, 500, null],
  ])('of %s between %s and %s, %s can be withdrawn', (balanceAmount, minWithdrawAmount, maxWithdrawAmount, expected) => {
    expect(getWithdrawableAmount({ userInfo: { balanceAmount, minWithdrawAmount, maxWithdrawAmount } })).toBe(expected);
  });

  it('is what the newest answer says, and nothing of what stood there before', () => {
    start();
    store.dispatch(HomeActions.Load());
    store.dispatch(AppActions.MoneyMoved());
    expect(answers[0].observed).toBe(false);
    answer(1, { balanceAmount: 5, levelName: '青铜' });
    expect(user()).toEqual({ balanceAmount: 5, levelName: '青铜' });
  });

  it('keeps its last record without a word when a reload fails', () => {
    start();
    store.dispatch(UserInfoActions.LoadSuccess(record({ balanceAmount: 7 })));
    store.dispatch(UserInfoActions.Load());
    answer(0, null, { success: false, errorMessage: '系统繁忙' });
    store.dispatch(UserInfoActions.Load());
    answer(1, null);
    store.dispatch(UserInfoActions.Load());
    answers[2].error(new Error('lost'));
    online = false;
    store.dispatch(UserInfoActions.Load());
    expect(answers).toHaveLength(3);
    expect(user()).toEqual({ balanceAmount: 7 });
    expect(seen.filter(({ type }) => type !== UserInfoActions.Load.type && type !== AppActions.NoneAction.type)).toHaveLength(1);
  });

  it('knows no balance until the server has told it, nor after money has moved', () => {
    start();
    const amounts = () => [user().balanceAmount, user().actualWithdrawAmount, user().coinAmount];
    expect(amounts()).toEqual([null, null, null]);
    const told = record({ balanceAmount: 7, actualWithdrawAmount: 6, coinAmount: 5 });
    store.dispatch(UserInfoActions.LoadSuccess(told));
    store.dispatch(AppActions.MoneyMoved());
    answers[0].error(new Error('lost'));
    expect(amounts()).toEqual([null, null, null]);
    store.dispatch(UserInfoActions.Load());
    answer(1, told);
    expect(amounts()).toEqual([7, 6, 5]);
    answer(1, record({ balanceAmount: null, actualWithdrawAmount: null, coinAmount: null }));
    expect(amounts()).toEqual([0, 0, 0]);
  });

  it('is asked for again after a win, and by who comes back from another window', () => {
    start();
    store.dispatch(UserInfoActions.LoadSuccess(record({ balanceAmount: 5, actualWithdrawAmount: 5 })));
    store.dispatch(UserInfoActions.UpdateBalanceAmount(8));
    // How much of it can be taken out, nobody knows yet.
    expect(user()).toMatchObject({ balanceAmount: 8, actualWithdrawAmount: null });
    answer(0, { balanceAmount: 8, actualWithdrawAmount: 8 });
    expect(user().actualWithdrawAmount).toBe(8);
    document.dispatchEvent(new Event('visibilitychange'));
    expect(answers).toHaveLength(2);
  });

  it('shows the next member nothing of the last one, not even from a late answer', () => {
    start();
    store.dispatch(UserInfoActions.LoadSuccess(record({ nickname: '晚风', balanceAmount: 500 })));
    store.dispatch(UserInfoActions.Load());
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
    answer(0, { nickname: '晚风', balanceAmount: 500 });
    expect([user().nickname, user().balanceAmount]).toEqual(['', null]);
  });

  it.each([
    [true, 'token', 0],
    [false, 'token', 1],
    [false, null, 0],
  ])('at the start (installed: %s, token: %s) is asked for %s times', async (native, held, times) => {
    token = held;
    start(native);
    await Promise.resolve();
    expect(sent).toHaveLength(times);
  });

  it('saves a nickname once however often the button is tapped, then closes the page', () => {
    start();
    store.dispatch(UserInfoActions.UpdateNickname('阿明'));
    store.dispatch(UserInfoActions.UpdateNickname('阿明'));
    expect(sent).toEqual([['nickname', '阿明']]);
    answer(0, null, { success: false, errorMessage: '昵称已被使用！' });
    answers[0].complete();
    store.dispatch(UserInfoActions.UpdateNickname(''));
    answer(2, null);
    expect(seen).toEqual(expect.arrayContaining([showError('昵称已被使用！'), showSuccess('修改昵称成功!'), AppActions.NavPop()]));
    expect(sent.slice(1)).toEqual([['user'], ['nickname', ''], ['user']]);
  });

  it.each([
    [1, 0],
    [0, 1],
    [2, 1],
  ])('turns an authenticator switch of %s to %s, whatever a reload brings meanwhile', (gaSwitch, target) => {
    start();
    store.dispatch(UserInfoActions.LoadSuccess(record({ gaSwitch })));
    store.dispatch(UserInfoActions.UpdateGaSwitch());
    store.dispatch(UserInfoActions.LoadSuccess(record({ gaSwitch: target })));
    answer(0, null);
    expect([sent, user().gaSwitch]).toEqual([[['ga', target]], target]);
  });
});
