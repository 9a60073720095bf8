/*
 * Carries a cash password form from check to saved. `payloadCheck` gets the rules and the action
 * that follows them, `savePassword` sends the request, and the success action goes to `formSaved`.
 * Changing and binding are two separate chains that use the same server call.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AccountProvider } from '../../services/account.provider';
import { formSaved, payloadCheck } from '../form';
import { changeRules, differing, savePassword } from '../login-password/password-form';
import { CashPasswordActions } from './actions';

@Injectable()
export class CashPasswordEffects {
  private readonly accountProvider = inject(AccountProvider);

  readonly checkUpdate$ = createEffect(
    payloadCheck(CashPasswordActions.CheckUpdate, changeRules('旧密码不能为空!'), CashPasswordActions.Update),
  );

  readonly update$ = createEffect(
    savePassword(
      CashPasswordActions.Update,
      (request) => this.accountProvider.updateCashPwd(request),
      () => CashPasswordActions.UpdateSuccess('修改资金密码成功!'),
    ),
  );

  readonly updateSuccess$ = createEffect(formSaved(CashPasswordActions.UpdateSuccess));

  /**
   * Each pair is a test for what is wrong and the message for it. Binding has no rule about an old
   * password, so the list begins with the new one: a request with an empty `newPwd` meets the
   * first test.
   */
  readonly checkBind$ = createEffect(
    payloadCheck(
      CashPasswordActions.CheckBind,
      [[({ newPwd }) => !newPwd, '密码不能为空!'], [({ againNewPwd }) => !againNewPwd, '确认密码不能为空！'], differing],
      CashPasswordActions.Bind,
    ),
  );

  /**
   * The same provider method as for a change; what differs is the action and the message.
   */
  readonly bind$ = createEffect(
    savePassword(
      CashPasswordActions.Bind,
      (request) => this.accountProvider.updateCashPwd(request),
      () => CashPasswordActions.BindSuccess('绑定资金密码成功!'),
    ),
  );

  readonly bindSuccess$ = createEffect(formSaved(CashPasswordActions.BindSuccess));
}
