/*
 * Collects three security questions with their answers, and the cash password to go with them.
 * Each change goes straight to the store and comes back through the form signal, so the component
 * holds no copy of its own. Saving therefore sends no fields, and leaving the page has to reset
 * what the store still holds.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { onPageRemoved } from '../../../core/nav/page-life';
import { ConfirmFormComponent } from '../../../shared/components/confirm-form';
import { CueBarComponent } from '../../../shared/components/cue-bar';
import { PageComponent } from '../../../shared/components/page';
import { SelectFieldComponent } from '../../../shared/components/select-field';
import { TextFieldComponent } from '../../../shared/components/text-field';
import { EncryptKeyActions } from '../../../store/encrypt-key/actions';
import { PwdSecurityActions } from '../../../store/pwd-security/actions';
import { getMasterPwdQuestionOptions, getPwdSecurityState } from '../../../store/selectors';

@Component({
  selector: 'page-password-security',
  imports: [ConfirmFormComponent, CueBarComponent, PageComponent, SelectFieldComponent, TextFieldComponent],
  templateUrl: './password-security.html',
})
export class PasswordSecurityPage {
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getPwdSecurityState);
  /**
   * One list of options is offered for the questions; the page doesn't filter out one that is
   * already chosen.
   */
  protected readonly questions = this.store.selectSignal(getMasterPwdQuestionOptions);

  protected readonly handelSelectQuestion1 = dispatches(PwdSecurityActions.SelectQuestion1);
  protected readonly handelChangeAnswer1 = dispatches(PwdSecurityActions.ChangeAnswer1);
  protected readonly handelSelectQuestion2 = dispatches(PwdSecurityActions.SelectQuestion2);
  protected readonly handelChangeAnswer2 = dispatches(PwdSecurityActions.ChangeAnswer2);
  protected readonly handelSelectQuestion3 = dispatches(PwdSecurityActions.SelectQuestion3);
  protected readonly handelChangeAnswer3 = dispatches(PwdSecurityActions.ChangeAnswer3);
  protected readonly handelChangeCashPwd = dispatches(PwdSecurityActions.ChangeCashPwd);
  /**
   * Starts the check on what the store holds by then, so a field that dispatched no change would
   * not take part.
   */
  protected readonly handelSave = dispatches(PwdSecurityActions.CheckSave);

  constructor() {
    this.store.dispatch(EncryptKeyActions.Load());
    // The store outlives the page: without this, answers and cash password would still be there
    // after leaving it.
    onPageRemoved(() => this.store.dispatch(PwdSecurityActions.RevertPage()));
  }
}
