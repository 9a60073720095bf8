/*
 * Takes a registration from its check to the login page. CheckReg tests the stored form and, when
 * it passes, leads to CheckSuccess, which sends that form; a success becomes RegSuccess, which
 * opens the login page and shows its message. None of these actions carries the form, so each step
 * reads it from the store.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { wasAnswered } from '../../core/api-response';
import { AppActions, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { RegLinkProvider } from '../../services/reg-link.provider';
import { follow } from '../follow';
import { formCheck } from '../form';
import { change } from '../request';
import { getLinkRegState } from '../slices';
import { LinkRegActions } from './actions';

@Injectable()
export class LinkRegEffects {
  private readonly form = inject(Store).selectSignal(getLinkRegState);
  private readonly provider = inject(RegLinkProvider);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  readonly checkReg = createEffect(
    formCheck({
      on: LinkRegActions.CheckReg,
      // Read through a function, so that the rules see the fields as they are at the check and not
      // as they were when the effect was built.
      form: () => this.form(),
      rules: [
        [({ username }) => !username, '用户名不能为空！'],
        [({ password }) => !password, '密码不能为空！'],
        [({ againPassword }) => !againPassword, '确认密码不能为空！'],
        [({ password, againPassword }) => password !== againPassword, '两次输入密码不一致'],
      ],
      pass: () => LinkRegActions.CheckSuccess(),
    }),
  );

  readonly reg = createEffect(
    change({
      on: LinkRegActions.CheckSuccess,
      call: () => this.provider.createReg(this.form()),
      done: () => LinkRegActions.RegSuccess('注册成功,请登录！'),
      failed: (error) => {
        // A second attempt would find its own user name taken, or the link used up.
        if (!wasAnswered(error))
          void this.view.createConfirm('确认', '没有收到结果，可能已经注册成功。去登录吗?', () => this.util.goLogin());
        // Returned with or without an answer; the question above only comes in addition.
        return AppActions.HandleError(error);
      },
    }),
  );

  readonly updateSuccess$ = createEffect(
    follow(LinkRegActions.RegSuccess, ({ payload }) => {
      // The reducer has emptied the form by now, because NgRx runs reducers before effects see an
      // action.
      this.util.goLogin();
      return showSuccess(payload);
    }),
  );
}
