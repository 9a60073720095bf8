/*
 * Lets a member bind the account name of the bank cards once, after a check and a confirmation.
 * The user info is requested on entry, and the typed name starts from the stored one. Submitting
 * runs the blank check first, then the dialog, and only the dialog's callback dispatches the
 * update.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { Store } from '@ngrx/store';
import { showError } from '../../../core/app-actions';
import { keepLastLook } from '../../../core/nav/page-life';
import { ViewProvider } from '../../../core/view.provider';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { CueBarComponent } from '../../../shared/components/cue-bar';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { getUserInfoBankAccountName, isUserKnown } from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';

/** The holder of all bank cards: bound once, then only shown. */
@Component({
  selector: 'page-account-name',
  imports: [ConfirmFormComponent, CueBarComponent, LoadStateComponent, PageComponent, TextFieldComponent],
  templateUrl: './account-name.html',
})
export class AccountNamePage {
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  protected readonly known = this.store.selectSignal(isUserKnown);
  protected readonly bound = this.store.selectSignal(getUserInfoBankAccountName);
  /** What is typed, until the stored one changes. */
  protected readonly name = linkedSignal(this.bound);

  constructor() {
    this.store.dispatch(UserInfoActions.Load());
    keepLastLook();
  }

  /**
   * The dialog warns that the name can't be changed once bound, so nothing is dispatched before
   * its callback runs. The name is read inside that callback, not when the dialog opens.
   */
  protected updateBankAccountName(): void {
    if (!this.validate()) return;
    void this.view.createConfirm('温馨提示', '银行卡账户名绑定后不可更改，是否确认绑定？', () =>
      this.store.dispatch(UserInfoActions.UpdateNickAccountName(this.name())),
    );
  }

  private validate(): boolean {
    // Both '' and '   ' count as blank. ' a ' passes and is sent with its spaces, as nothing is
    // trimmed here.
    const blank = /^ *$/.test(this.name());
    if (blank) this.store.dispatch(showError('银行卡账户名不能为空!'));
    return !blank;
  }
}
