import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { map, tap } from 'rxjs';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider } from '../../services/account.provider';
import { showSuccess } from '../app/actions';
import { payloadCheck } from '../form';
import { LoginPasswordActions } from './actions';
import { changeRules, savePassword } from './password-form';

@Injectable()
export class LoginPasswordEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly actions = inject(Actions);
  private readonly util = inject(UtilProvider);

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

  readonly updateSuccess$ = createEffect(() =>
    this.actions.pipe(
      ofType(LoginPasswordActions.UpdateSuccess),
      tap(() => this.util.goLogin()),
      map(({ payload }) => showSuccess(payload)),
    ),
  );
}
