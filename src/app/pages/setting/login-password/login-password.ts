/*
 * Takes the old login password and the new one twice, and hands them to the store for checking.
 * What is typed stays in a plain object of the component, unlike forms kept in the store, so it
 * goes when the page does. The page compares nothing itself: the rule on length is only displayed
 * here.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { CueBarComponent } from '../../../shared/components/cue-bar';
import { PageComponent } from '../../../shared/components/page';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { EncryptKeyActions } from '../../../store/encrypt-key/actions';
import { LoginPasswordActions, PasswordRequest } from '../../../store/login-password/actions';

@Component({
  selector: 'page-login-password',
  imports: [ConfirmFormComponent, CueBarComponent, PageComponent, TextFieldComponent],
  template: `
    <cc-page title="修改登录密码">
      <div class="stack">
        <cue-bar>密码由6至16个字符组成</cue-bar>
        <cc-confirm-form (confirm)="handelUpdate()">
          <cc-text-field type="password" label="旧密码" autocomplete="current-password" [(value)]="passwordRequest.oldPwd" />
          <cc-text-field type="password" label="新密码" autocomplete="new-password" [(value)]="passwordRequest.newPwd" />
          <cc-text-field type="password" label="确认新密码" autocomplete="new-password" [(value)]="passwordRequest.againNewPwd" />
        </cc-confirm-form>
      </div>
    </cc-page>
  `,
})
export class LoginPasswordPage {
  private readonly store = inject(Store);
  protected readonly passwordRequest: PasswordRequest = { oldPwd: '', newPwd: '', againNewPwd: '' };

  /**
   * Wrapped in a function so that the fields are read on confirming, not when the page is built
   * with all three empty. The spread keeps the action apart from the object the inputs go on
   * writing to, which NgRx would otherwise freeze in development mode.
   */
  protected readonly handelUpdate = dispatches(() => LoginPasswordActions.Check({ ...this.passwordRequest }));

  constructor() {
    this.store.dispatch(EncryptKeyActions.Load());
  }
}
