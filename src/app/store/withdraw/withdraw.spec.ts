import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { AppActions, PromptActions, showError, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider } from '../../services/account.provider';
import type { WithdrawRequest } from '../../services/dw.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import { getWithdrawState } from '../slices';
import { WithdrawActions } from './actions';
import { WithdrawEffects } from './effects';
import { withdrawReducer } from './reducer';

describe('a withdrawal', () => {
  let store: Store;
  let seen: Action[];
  let left: number;
  let sent: [string, WithdrawRequest][];
  const form = () => store.selectSignal(getWithdrawState)();

  function fill(card: string, amount: string, password: string): void {
    store.dispatch(WithdrawActions.SelectCardID(card));
    store.dispatch(WithdrawActions.ChangeAmount(amount));
    store.dispatch(WithdrawActions.ChangeCashPwd(password));
    store.dispatch(WithdrawActions.CheckSave());
  }

  beforeEach(() => {
    [seen, left, sent] = [[], 3, []];
    const post = (way: string, request: WithdrawRequest) => {
      sent.push([way, request]);
      left--;
      return request.cashPwd === 'lost' ? throwError(() => new Error()) : of({ success: true });
    };
    const cards = [
      { memberCardID: 'bank', isCoin: 0 },
      { memberCardID: 'wallet', isCoin: '1' },
    ];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ withdraw: withdrawReducer }),
        provideEffects(WithdrawEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: AccountProvider, useValue: { getCardList: () => of({ success: true, items: cards }) } },
        {
          provide: HttpClient,
          useValue: { get: () => of({ success: left !== 1, items: { remainWithdrawDailyCount: left } }), post },
        },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    store.dispatch(WithdrawActions.Load());
  });

  it.each([
    ['bank', 'app/dw/withdraw'],
    ['wallet', 'app/dw/withdraw/coin'],
  ])('to a %s goes its own way, and leaves an empty form and fresh figures', (memberCardID, way) => {
    fill(memberCardID, '300.5', 'secret');
    expect(sent).toEqual([[way, { memberCardID, requestAmount: '300.5', cashPwd: 'secret' }]]);
    expect(form()).toMatchObject({ memberCardID, requestAmount: null, cashPwd: null, config: { remainWithdrawDailyCount: 2 } });
    // Whoever taps on hears nothing else.
    store.dispatch(WithdrawActions.CheckSave());
    const told = seen.filter(({ type }) => type === PromptActions.ShowMessage.type);
    expect([told, sent.length]).toEqual([[showSuccess('已提交提款申请!')], 1]);
    expect(seen).toContainEqual(AppActions.MoneyMoved());
  });

  it('leaves nothing to the next member', () => {
    const untouched = withdrawReducer(undefined, LoginActions.LoginSuccess({} as LoginAnswer));
    fill('wallet', '300', '');
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
    expect(form()).toEqual(untouched);
  });

  it.each(['secret', 'lost'])('tells no count from before it when the fresh ones can’t be had: %s', (password) => {
    left = 2;
    fill('bank', '300', password);
    expect(form().config).toEqual({ remainWithdrawDailyCount: undefined });
  });

  it.each([
    ['', '', '', '请选择银行！'],
    ['bank', '', '', '取款金额不能为空！'],
    ['bank', '300', '', '资金密码不能为空！'],
  ])('isn’t sent with "%s", "%s", "%s"', (card, amount, password, message) => {
    fill(card, amount, password);
    expect([sent, seen.at(-1)]).toEqual([[], showError(message)]);
  });
});
