import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { EMPTY, asapScheduler, map, scheduled, skip, switchMap, takeUntil, tap, timeout } from 'rxjs';
import { AppActions, showError } from '../../core/app-actions';
import { AppEvents, VERIFY_FAIL_EVENT } from '../../core/app-events';
import { HTTP_TIMEOUT } from '../../core/constants';
import { PageStack } from '../../core/nav/page-stack';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { inSteps } from '../../device/within';
import { EncryptProvider } from '../../services/encrypt.provider';
import { GaStatus } from '../../services/ga-status';
import { UserProvider } from '../../services/user.provider';
import { getDomainHealthTarget } from '../domain-health/selectors';
import { askForKey } from '../encrypt-key/secret-change';
import { follow, perform } from '../follow';
import { formCheck } from '../form';
import { change, read } from '../request';
import { getLoginState } from '../slices';
import { LoginActions, anotherCaptcha } from './actions';
import { enterApp } from './enter-app';
import { loginRequest } from './login-request';
import { getSession } from './selectors';

@Injectable()
export class LoginEffects {
  private readonly actions = inject(Actions);
  private readonly stack = inject(PageStack);
  private readonly encryptProvider = inject(EncryptProvider);
  private readonly enterApp = enterApp();
  private readonly events = inject(AppEvents);
  private readonly store = inject(Store);
  private readonly login = this.store.selectSignal(getLoginState);
  private readonly session = this.store.selectSignal(getSession);
  private readonly tokenProvider = inject(TokenProvider);
  private readonly userProvider = inject(UserProvider);
  private readonly util = inject(UtilProvider);

  /** Whoever is at the form again begins anew: what was asked for before would log in under the name that stands there now. */
  private readonly begunAnew = this.actions.pipe(ofType(LoginActions.LoadSuccess, LoginActions.ChangeUsername, LoginActions.ChangePwd));

  private readonly anotherLine = this.store.select(getDomainHealthTarget).pipe(skip(1));

  /** A login has succeeded, and its place is being looked at. */
  private verifying = false;
  private readonly isThrough = () => this.verifying || !!this.session();

  /** From the tap on: by it, whoever logs out in another window is gone from here, too. */
  private readonly remember = () => this.tokenProvider.setTyped(this.login().username, this.login().password);

  /** In a browser the form stands before these effects do: what has been typed by then stays. */
  readonly load$ = createEffect(() => {
    const typed = this.actions.pipe(ofType(LoginActions.ChangeUsername, LoginActions.ChangePwd));
    return this.actions.pipe(
      ofType(LoginActions.Load),
      switchMap(() => scheduled([this.tokenProvider.remembered()], asapScheduler).pipe(takeUntil(typed))),
      map((remembered) => LoginActions.LoadSuccess(remembered)),
    );
  });

  readonly checkReg = createEffect(
    formCheck({
      on: LoginActions.CheckLogin,
      form: () => this.login(),
      rules: [
        [({ username }) => !username, '用户名不能为空！'],
        [({ password }) => !password, '密码不能为空！'],
      ],
      pass: () => LoginActions.Login(),
    }),
  );

  readonly login$ = createEffect(
    change({
      on: [LoginActions.Login, LoginActions.CheckSuccess],
      // The slice is read when the key is there: what was typed meanwhile counts.
      call: () =>
        this.isThrough()
          ? EMPTY
          : askForKey(this.encryptProvider).pipe(
              tap({ subscribe: this.remember, next: this.remember }),
              switchMap((key) => loginRequest(this.login(), key, () => this.tokenProvider.keepTyped())),
              switchMap((body) => this.userProvider.login(body).pipe(timeout(HTTP_TIMEOUT, inSteps), takeUntil(this.begunAnew))),
            ),
      // On a dead line another one can be chosen, and the login be tried there.
      overlay: 'read',
      ends: [LoginActions.ChangeDeviceID],
      timeout: false,
      expects: 'record',
      done: (answer) => LoginActions.LoginSuccess(answer),
      refused: (message) => LoginActions.LoginFail(message),
    }),
  );

  readonly loginFail$ = createEffect(follow(LoginActions.LoginFail, ({ payload }) => showError(payload)));

  readonly googleCheck$ = createEffect(
    follow(LoginActions.LoginSuccess, () => {
      const { status } = this.login();
      if (status === GaStatus.NO_GOOGLE) return LoginActions.Verify(2);
      if (status !== GaStatus.NNEED_GOOGLE && status !== GaStatus.GOOGLEED) return [];
      void this.tokenProvider.keepTyped('name');
      return AppActions.NavPush({ page: 'GoogleCheckPage' });
    }),
  );

  /** The answer brings the only token that still counts: no other code goes out before it, and the member sees why. */
  readonly gaAuthenticate$ = createEffect(
    change({
      on: LoginActions.GaAuthenticate,
      call: (code) =>
        this.isThrough()
          ? EMPTY
          : this.userProvider.gaAuthenticate({ code, deviceID: this.login().deviceID }).pipe(takeUntil(this.anotherLine)),
      expects: 'record',
      done: (token) => LoginActions.GaAuthenticateSuccess(token),
      // Whoever has gone back to the login page isn't logged in from there.
      ends: [LoginActions.ChangeDeviceID],
      network: 'skip',
      overlay: 'read',
    }),
  );

  readonly gaAuthenticateSucces$ = createEffect(follow(LoginActions.GaAuthenticateSuccess, () => LoginActions.Verify(3)));

  readonly verify = createEffect(
    read({
      on: LoginActions.Verify,
      call: () => {
        this.verifying = true;
        return this.userProvider.verify().pipe(takeUntil(this.begunAnew));
      },
      finally: () => (this.verifying = false),
      done: (_, { payload: floor }) => {
        if (this.util.isNative()) this.stack.backNum = floor;
        return LoginActions.VerifySuccess();
      },
      refused: (message) => LoginActions.VerifyFail(message),
      // The one shown has been used. The authenticator's code belongs to the one before it.
      failed: (error) => [AppActions.HandleError(error), ...(this.stack.top?.page === 'LoginPage' ? [anotherCaptcha()] : [])],
      network: 'skip',
    }),
  );

  readonly verifySuccess$ = createEffect(() => this.actions.pipe(ofType(LoginActions.VerifySuccess), switchMap(this.enterApp)));

  readonly verifyFail$ = createEffect(perform(LoginActions.VerifyFail, ({ payload }) => this.events.publish(VERIFY_FAIL_EVENT, payload)));

  readonly logout$ = createEffect(
    perform(LoginActions.Logout, () => {
      const token = this.tokenProvider.getToken();
      this.util.logout();
      this.userProvider.logout(token).subscribe({ error: () => undefined });
    }),
  );
}
