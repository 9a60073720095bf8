import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, createReducer, provideStore } from '@ngrx/store';
import { showError } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider } from '../../services/account.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { CashPasswordActions } from '../cash-password/actions';
import { CashPasswordEffects } from '../cash-password/effects';
import { encryptKeyReducer } from '../encrypt-key/reducer';
import { masterReducer } from '../master/reducer';
import { PwdSecurityActions } from '../pwd-security/actions';
import { PwdSecurityEffects } from '../pwd-security/effects';
import type { PwdSecurityState } from '../pwd-security/reducer';
import { LoginPasswordActions } from './actions';
import { LoginPasswordEffects } from './effects';

describe('the first fault of a form', () => {
  const { Check } = LoginPasswordActions;
  const { CheckUpdate, CheckBind } = CashPasswordActions;
  const typed = (oldPwd = '', newPwd = '', againNewPwd = '') => ({ oldPwd, newPwd, againNewPwd });
  const filled: PwdSecurityState = { pwdQNum1: '0', pwdA1: ' ', pwdQNum2: '1', pwdA2: ' ', pwdQNum3: '2', pwdA3: ' ', cashPwd: '8' };

  function answerTo(action: Action, pwdSecurity = filled): Action | undefined {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ encryptKey: encryptKeyReducer, master: masterReducer, pwdSecurity: createReducer(pwdSecurity) }),
        provideEffects(LoginPasswordEffects, CashPasswordEffects, PwdSecurityEffects),
        [UtilProvider, AccountProvider, EncryptProvider].map((provide) => ({ provide, useValue: {} })),
      ],
    });
    const seen: Action[] = [];
    TestBed.inject(Actions).subscribe((next) => seen.push(next));
    TestBed.inject(Store).dispatch(action);
    return seen[1];
  }

  it.each([
    [Check(typed()), '旧密码不能为空！'],
    [Check(typed('a')), '新密码不能为空！'],
    [Check(typed('a', 'b')), '确认新密码不能为空！'],
    [Check(typed('a', 'b ', 'b')), '输入的密码不一致！'],
    [CheckUpdate(typed()), '旧密码不能为空!'],
    [CheckUpdate(typed('a')), '新密码不能为空！'],
    [CheckBind(typed()), '密码不能为空!'],
    [CheckBind(typed('', 'b')), '确认密码不能为空！'],
    [CheckBind(typed('', 'b', 'c')), '输入的密码不一致！'],
  ])('%o: %s', (action, text) => expect(answerTo(action)).toEqual(showError(text)));

  it.each([
    [{ pwdA3: '', pwdQNum2: '0' }, '请确认密保问题和答案填写完整后再确认提交!'],
    [{ pwdQNum3: '0', cashPwd: '' }, '请选择不同密保问题！'],
    [{ cashPwd: '', pwdA1: '答'.repeat(81) }, '请输入资金密码！'],
    [{ pwdA1: '答'.repeat(81) }, '密保答案不能超过80个汉字！'],
  ])('questions with %o: %s', (change, text) =>
    expect(answerTo(PwdSecurityActions.CheckSave(), { ...filled, ...change })).toEqual(showError(text)),
  );
});
