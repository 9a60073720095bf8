/*
 * Serves both the first setting of the cash password and its later change. The stored status is
 * held back until the user is known, so that the template can tell "not loaded yet" from a real
 * answer. Both forms share one request object, and each handler dispatches a copy of it for
 * checking.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { keepLastLook } from '../../../core/nav/page-life';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { CueBarComponent } from '../../../shared/components/cue-bar';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { CashPasswordActions } from '../../../store/cash-password/actions';
import { EncryptKeyActions } from '../../../store/encrypt-key/actions';
import type { PasswordRequest } from '../../../store/login-password/actions';
import { getUserInfoCashPwdStatus, isUserKnown } from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';

@Component({
  selector: 'page-cash-password',
  imports: [ConfirmFormComponent, CueBarComponent, LoadStateComponent, PageComponent, TextFieldComponent],
  templateUrl: './cash-password.html',
})
export class CashPasswordPage {
  private readonly store = inject(Store);
  private readonly known = this.store.selectSignal(isUserKnown);
  private readonly stored = this.store.selectSignal(getUserInfoCashPwdStatus);
  /**
   * Undefined means that the user info is still awaited. Without this step the slice's initial
   * status would pass for the member's own and could bring up the wrong form.
   */
  protected readonly status = computed(() => (this.known() ? this.stored() : undefined));
  /** Both forms write into it: what is typed stays when the status arrives. */
  protected readonly passwordRequest: PasswordRequest = { oldPwd: '', newPwd: '', againNewPwd: '' };

  /**
   * The copy is made at the moment of the submit. NgRx freezes dispatched actions in development
   * mode, so sending the object itself would make further typing fail.
   */
  protected readonly handelUpdateUserPwd = dispatches(() => CashPasswordActions.CheckUpdate({ ...this.passwordRequest }));
  protected readonly handelBindUserPwd = dispatches(() => CashPasswordActions.CheckBind({ ...this.passwordRequest }));

  constructor() {
    this.store.dispatch(EncryptKeyActions.Load());
    this.store.dispatch(UserInfoActions.Load());
    keepLastLook();
  }
}
