/*
 * Binds the transfer form to the store. On init the encrypt key and the form's data are asked for;
 * after that field changes go out as actions, and handing the form in dispatches CheckTransfer.
 * The amount is the one field converted on its way, so it has a method of its own.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { onPageRemoved } from '../../core/nav/page-life';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import { EncryptKeyActions } from '../../store/encrypt-key/actions';
import { MemberTransferActions } from '../../store/member-transfer/actions';
import { getMasterTransferTypes, getMemberTransferQuestionOptions, getMemberTransferState } from '../../store/selectors';

/** Money from an agent to somebody in the team. */
@Component({
  selector: 'page-member-transfer',
  imports: [ConfirmFormComponent, LoadStateComponent, PageComponent, SelectFieldComponent, TextFieldComponent],
  templateUrl: './member-transfer.html',
})
export class MemberTransferPage implements OnInit {
  readonly userName = input('');
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getMemberTransferState);
  protected readonly questions = this.store.selectSignal(getMemberTransferQuestionOptions);
  protected readonly types = this.store.selectSignal(getMasterTransferTypes);

  /** What is below 0 is told when it is sent. */
  protected readonly amounts = /^-?\d*\.?\d*$/;

  protected readonly handleChangeCashPwd = dispatches(MemberTransferActions.ChangeCashPwd);
  protected readonly handleSelectTransferType = dispatches(MemberTransferActions.SelectTransferType);
  protected readonly handleSelectPwdQuestion = dispatches(MemberTransferActions.SelectPwdQuestion);
  protected readonly handleChangeAnswer = dispatches(MemberTransferActions.ChangeAnswer);
  protected readonly handleChangeRemark = dispatches(MemberTransferActions.ChangeRemark);
  protected readonly handleTransfer = dispatches(MemberTransferActions.CheckTransfer);

  constructor() {
    // What is typed, the cash password included, goes to the store and not into this component, so
    // it wouldn't vanish with the page by itself.
    onPageRemoved(() => this.store.dispatch(MemberTransferActions.RevertPage()));
  }

  ngOnInit(): void {
    // Both loads are merely dispatched, one after the other, and not waited for, so the second
    // can't count on the key being there.
    this.store.dispatch(EncryptKeyActions.Load());
    // The user name is bound by now; in the constructor it would still be the default.
    this.store.dispatch(MemberTransferActions.Load(this.userName()));
  }

  protected handleChangeAmount(typed: string): void {
    // An emptied field becomes null, because Number('') is 0 and would look like a typed zero.
    // '12.5' becomes 12.5, and '-3' goes through as -3, since the pattern allows a minus sign and
    // negative amounts are turned down later, on sending.
    this.store.dispatch(MemberTransferActions.ChangeRequestAmount(typed === '' ? null : Number(typed)));
  }
}
