import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { switchMap, tap } from 'rxjs';
import { wasAnswered } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import { PageStack } from '../../core/nav/page-stack';
import { UtilProvider } from '../../core/util.provider';
import { UserProvider } from '../../services/user.provider';
import { follow } from '../follow';
import { payloadCheck } from '../form';
import { LoginActions, anotherCaptcha } from '../login/actions';
import { enterApp } from '../login/enter-app';
import { change } from '../request';
import { UnlockActions } from './actions';

@Injectable()
export class UnlockEffects {
  private readonly actions = inject(Actions);
  private readonly enterApp = enterApp();
  private readonly stack = inject(PageStack);
  private readonly userProvider = inject(UserProvider);
  private readonly util = inject(UtilProvider);

  readonly checkUnlock = createEffect(
    payloadCheck(
      UnlockActions.CheckUnlock,
      [
        [({ bankAccountName }) => !bankAccountName, '银行卡账户名不能为空！'],
        [({ cardNO }) => !cardNO, '银行卡号不能为空！'],
      ],
      UnlockActions.Unlock,
    ),
  );

  readonly unlock = createEffect(
    change({
      on: UnlockActions.Unlock,
      call: (proof) => this.userProvider.unlock(proof),
      done: () => [AppActions.ModalDismiss(), UnlockActions.UnlockSuccess()],
      refused: (message) => UnlockActions.UnlockFail(message),
      failed: (error) => (wasAnswered(error) ? AppActions.HandleError(error) : AppActions.NoneAction(error)),
      ends: [UnlockActions.ResetUnlock],
      network: 'skip',
    }),
  );

  readonly verifySuccess$ = createEffect(() =>
    this.actions.pipe(
      ofType(UnlockActions.UnlockSuccess),
      // No way back from the main tabs to the pages of the login.
      tap(() => this.util.isNative() && (this.stack.backNum = this.stack.pages.length + 1)),
      switchMap(this.enterApp),
    ),
  );

  /** Whoever gives up on the login page isn't logged in: the token of the begun login ends there, and its captcha has been used. */
  readonly givenUp$ = createEffect(
    follow(UnlockActions.ResetUnlock, () => (this.stack.top?.page === 'LoginPage' ? [LoginActions.Load(), anotherCaptcha()] : [])),
  );
}
