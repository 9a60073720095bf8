/*
 * Checks and submits three security questions, their answers and the fund password. Control runs
 * along a chain of actions: CheckSave applies the rules, Save sends the form, and SaveSuccess
 * shows a message and leaves the page. The actions carry no data; both steps read the form from
 * the store, so the fields must be there before CheckSave is dispatched.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { AccountProvider } from '../../services/account.provider';
import { EncryptType } from '../../services/encrypt.provider';
import { secretChange } from '../encrypt-key/secret-change';
import { follow } from '../follow';
import { formCheck } from '../form';
import { getMasterPwdQuestionOptions } from '../master/selectors';
import { getPwdSecurityState } from '../slices';
import { PwdSecurityActions } from './actions';

@Injectable()
export class PwdSecurityEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly store = inject(Store);
  private readonly form = this.store.selectSignal(getPwdSecurityState);
  private readonly questions = this.store.selectSignal(getMasterPwdQuestionOptions);

  /**
   * The Set shrinks when a question is chosen twice: '1', '2', '1' leaves two members and fails.
   * An answer of 80 UTF-16 units passes, one of 81 does not.
   */
  readonly checkSave$ = createEffect(
    formCheck({
      on: PwdSecurityActions.CheckSave,
      form: () => this.form(),
      rules: [
        [
          ({ pwdQNum1, pwdA1, pwdQNum2, pwdA2, pwdQNum3, pwdA3 }) => [pwdQNum1, pwdA1, pwdQNum2, pwdA2, pwdQNum3, pwdA3].includes(''),
          '请确认密保问题和答案填写完整后再确认提交!',
        ],
        [({ pwdQNum1, pwdQNum2, pwdQNum3 }) => new Set([pwdQNum1, pwdQNum2, pwdQNum3]).size < 3, '请选择不同密保问题！'],
        [({ cashPwd }) => !cashPwd, '请输入资金密码！'],
        [({ pwdA1, pwdA2, pwdA3 }) => [pwdA1, pwdA2, pwdA3].some((answer) => answer.length > 80), '密保答案不能超过80个汉字！'],
      ],
      pass: () => PwdSecurityActions.Save(),
    }),
  );

  readonly save$ = createEffect(
    secretChange({
      on: PwdSecurityActions.Save,
      form: () => this.form(),
      secrets: ['pwdA1', 'pwdA2', 'pwdA3', 'cashPwd'],
      // The store holds the value of each question, while the request carries its text, hence the
      // detour through question().
      send: ({ pwdQNum1, pwdA1, pwdQNum2, pwdA2, pwdQNum3, pwdA3, cashPwd }) =>
        this.accountProvider.savePasswordSecurity({
          encrypt: EncryptType.encrypt,
          pwdQ1: this.question(pwdQNum1),
          pwdA1,
          pwdQ2: this.question(pwdQNum2),
          pwdA2,
          pwdQ3: this.question(pwdQNum3),
          pwdA3,
          cashPwd,
        }),
      done: () => PwdSecurityActions.SaveSuccess(),
      ends: [PwdSecurityActions.RevertPage],
    }),
  );

  /**
   * The message is dispatched before the page is popped.
   */
  readonly SaveSuccess$ = createEffect(
    follow(PwdSecurityActions.SaveSuccess, () => [showSuccess('修改密码保护成功!'), AppActions.NavPop()]),
  );

  private question(value: string): string {
    // A value that is not in the list of options gives an empty text.
    return this.questions().find((option) => option.value === value)?.name ?? '';
  }
}
