/*
 * Draws the form that opens an account directly, with user type, name and rebate, and shows how
 * many accounts are left. The entries are read from the agent input, and a change goes out through
 * an output, so the parent has to write it back for the form to follow. Confirming emits no data:
 * what is created depends on the entries that the parent holds by then.
 */
import { Component, input, output } from '@angular/core';
import type { Option } from '../../core/option';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { LoadStateComponent } from '../../shared/components/load-state';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import type { AccountState } from '../../store/account/reducer';
import { RebateFieldComponent } from './rebate-field';

@Component({
  selector: 'account-agent',
  imports: [ConfirmFormComponent, LoadStateComponent, RebateFieldComponent, SelectFieldComponent, TextFieldComponent],
  template: `
    <cc-confirm-form of="account" submit="确    定" (confirm)="createAgent.emit()">
      <cc-select-field
        inline
        label="开户类别："
        [options]="userTypes()"
        [value]="agent().userType"
        (choose)="changeUserType.emit($event)"
      />
      <cc-text-field
        inline
        label="用  户  名："
        hint="6-20位字母或数字，字母开头"
        [value]="agent().userName"
        (valueChange)="changeUserName.emit($event)"
      />
      <rebate-field [level]="agent()" (changeRebate)="changeRebate.emit($event)" />
      <p class="left muted">剩余开户数：  {{ quotaLeft() || '-' }}<cc-load-state of="account.quotaInfos" [rows]="[quotaLeft()]" /></p>
    </cc-confirm-form>
  `,
  styleUrl: './account-form.scss',
})
export class AccountAgentComponent {
  readonly agent = input.required<AccountState['agent']>();
  /**
   * Any falsy value, 0 as well as null, is written as a dash, while cc-load-state gets the value
   * itself as its only row.
   */
  readonly quotaLeft = input<number | null>(null);
  readonly userTypes = input<readonly Option<number>[]>([]);
  readonly changeUserType = output<number>();
  readonly changeUserName = output<string>();
  readonly changeRebate = output<number>();
  readonly createAgent = output();
}
