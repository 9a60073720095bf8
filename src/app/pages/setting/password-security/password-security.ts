import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordSecurityPage {
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getPwdSecurityState);
  protected readonly questions = this.store.selectSignal(getMasterPwdQuestionOptions);

  constructor() {
    this.store.dispatch(EncryptKeyActions.Load());
    onPageRemoved(() => this.store.dispatch(PwdSecurityActions.RevertPage()));
  }

  protected handelSelectQuestion1(value: string): void {
    this.store.dispatch(PwdSecurityActions.SelectQuestion1(value));
  }

  protected handelChangeAnswer1(answer: string): void {
    this.store.dispatch(PwdSecurityActions.ChangeAnswer1(answer));
  }

  protected handelSelectQuestion2(value: string): void {
    this.store.dispatch(PwdSecurityActions.SelectQuestion2(value));
  }

  protected handelChangeAnswer2(answer: string): void {
    this.store.dispatch(PwdSecurityActions.ChangeAnswer2(answer));
  }

  protected handelSelectQuestion3(value: string): void {
    this.store.dispatch(PwdSecurityActions.SelectQuestion3(value));
  }

  protected handelChangeAnswer3(answer: string): void {
    this.store.dispatch(PwdSecurityActions.ChangeAnswer3(answer));
  }

  protected handelChangeCashPwd(cashPwd: string): void {
    this.store.dispatch(PwdSecurityActions.ChangeCashPwd(cashPwd));
  }

  protected handelSave(): void {
    this.store.dispatch(PwdSecurityActions.CheckSave());
  }
}
