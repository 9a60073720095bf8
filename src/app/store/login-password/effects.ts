/*
 * Changes the login password in three steps, each started by the action of the one before. Check
 * applies the rules to the form it carries, Update sends that form to the account service, and
 * UpdateSuccess leads to the login page with a message.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider } from '../../services/account.provider';
import { follow } from '../follow';
import { payloadCheck } from '../form';
import { LoginPasswordActions } from './actions';
import { changeRules, savePassword } from './password-form';

@Injectable()
export class LoginPasswordEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly util = inject(UtilProvider);

  /**
   * The text passed in is the message for an empty old password; the rules themselves come from
   * password-form.
   */
  readonly checkUpdate$ = createEffect(
    payloadCheck(LoginPasswordActions.Check, changeRules('旧密码不能为空！'), LoginPasswordActions.Update),
  );

  readonly update$ = createEffect(
    savePassword(
      LoginPasswordActions.Update,
      (request) => this.accountProvider.updateUserPwd(request),
      () => LoginPasswordActions.UpdateSuccess('修改密码成功,请重新登陆!'),
    ),
  );

  readonly updateSuccess$ = createEffect(
    follow(LoginPasswordActions.UpdateSuccess, ({ payload }) => {
      // Leaves for the login page first; the message is the action returned afterwards.
      this.util.goLogin();
      return showSuccess(payload);
    }),
  );
}
