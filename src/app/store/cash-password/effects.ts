import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mergeMap } from 'rxjs';
import { AccountProvider } from '../../services/account.provider';
import { AppActions, showSuccess } from '../app/actions';
import { payloadCheck } from '../form-check';
import { changeRules, differing, savePassword } from '../login-password/password-form';
import { CashPasswordActions } from './actions';

@Injectable()
export class CashPasswordEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly actions = inject(Actions);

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

  readonly updateSuccess$ = createEffect(() => this.closing(CashPasswordActions.UpdateSuccess));

  readonly checkBind$ = createEffect(
    payloadCheck(
      CashPasswordActions.CheckBind,
      [[({ newPwd }) => !newPwd, '密码不能为空!'], [({ againNewPwd }) => !againNewPwd, '确认密码不能为空！'], differing],
      CashPasswordActions.Bind,
    ),
  );

  readonly bind$ = createEffect(
    savePassword(
      CashPasswordActions.Bind,
      (request) => this.accountProvider.updateCashPwd(request),
      () => CashPasswordActions.BindSuccess('绑定资金密码成功!'),
    ),
  );

  readonly bindSuccess$ = createEffect(() => this.closing(CashPasswordActions.BindSuccess));

  private closing(success: typeof CashPasswordActions.UpdateSuccess | typeof CashPasswordActions.BindSuccess) {
    return this.actions.pipe(
      ofType(success),
      mergeMap(({ payload }) => [showSuccess(payload), AppActions.NavPop()]),
    );
  }
}
