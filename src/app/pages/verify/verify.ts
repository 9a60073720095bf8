/*
 * Takes the name on a bank account and a card number and hands both to the store to be checked.
 * The unlock state comes back through a signal, and it is reset when the window is removed.
 */
import { Component, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { onPageRemoved } from '../../core/nav/page-life';
import { IconComponent } from '../../shared/components/icon';
import { leaving } from '../../shared/components/page';
import { TextFieldComponent } from '../../shared/components/text-field';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { getUnlockState } from '../../store/selectors';
import { UnlockActions } from '../../store/unlock/actions';

/** A window in which whoever logs in from a new place proves to own the account. */
@Component({
  selector: 'page-verify',
  imports: [DebounceClickDirective, IconComponent, TextFieldComponent],
  templateUrl: './verify.html',
  styleUrl: './verify.scss',
})
export class VerifyPage {
  /** Why the login was refused. */
  readonly verifyMsg = input('');

  private readonly store = inject(Store);
  protected readonly refusal = this.store.selectSignal(getUnlockState);
  protected readonly bankAccountName = signal('');
  protected readonly cardNO = signal('');
  protected readonly handelCancel = leaving();

  constructor() {
    // The state lives in the store and would outlast the window: the next one would open with the
    // old refusal.
    onPageRemoved(() => this.store.dispatch(UnlockActions.ResetUnlock()));
  }

  /**
   * Reads both fields at the moment of the call and passes them on as typed.
   */
  protected handelVerify(): void {
    this.store.dispatch(UnlockActions.CheckUnlock({ bankAccountName: this.bankAccountName(), cardNO: this.cardNO() }));
  }
}
