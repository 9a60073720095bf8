/*
 * Draws the form for a registration link: user type, link type, days of validity, number of uses
 * and rebate. The entries are read from the link input, and changes go out for the parent to
 * store. The number of uses is the one entry that is typed as text here and turned into a number
 * before it leaves. Confirming sends no data along, so the parent creates the link from what it
 * has stored.
 */
import { Component, input, output } from '@angular/core';
import { toPositiveInt } from '../../core/helpers/text';
import type { Option } from '../../core/option';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { LoadStateComponent } from '../../shared/components/load-state';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import type { AccountState } from '../../store/account/reducer';
import { RebateFieldComponent } from './rebate-field';

@Component({
  selector: 'account-reg-link',
  imports: [ConfirmFormComponent, LoadStateComponent, RebateFieldComponent, SelectFieldComponent, TextFieldComponent],
  template: `
    <cc-confirm-form of="account" submit="确    定" (confirm)="createAgent.emit()">
      <cc-select-field inline label="开户类别：" [options]="userTypes()" [value]="link().userType" (choose)="changeUserType.emit($event)" />
      <cc-select-field inline label="链接类别：" [options]="linkTypes()" [value]="link().linkType" (choose)="changeLinkType.emit($event)" />
      <cc-select-field
        inline
        label="链接有效："
        [options]="validDays()"
        [value]="link().validDays"
        (choose)="changeValidDay.emit($event)"
      />
      <cc-text-field
        inline
        keyboard="digits"
        label="使用次数："
        hint="大于0的整数"
        [value]="link().totalCnt"
        [reads]="toPositiveInt"
        (valueChange)="handleChangeRegLinkTotalCnt($event)"
      />
      <rebate-field [level]="link()" (changeRebate)="changeRebate.emit($event)" />
      <p class="left muted">剩余开户数：  {{ quotaLeft() || '-' }}<cc-load-state of="account.quotaInfos" [rows]="[quotaLeft()]" /></p>
    </cc-confirm-form>
  `,
  styleUrl: './account-form.scss',
})
export class AccountRegLinkComponent {
  readonly link = input.required<AccountState['link']>();
  readonly quotaLeft = input<number | null>(null);
  readonly linkTypes = input<readonly Option<number>[]>([]);
  readonly userTypes = input<readonly Option<number>[]>([]);
  readonly validDays = input<readonly Option<number>[]>([]);
  readonly changeLinkType = output<number>();
  readonly changeUserType = output<number>();
  readonly changeValidDay = output<number>();
  /** Null for what is no whole number above 0. */
  readonly changeTotalCnt = output<number | null>();
  readonly changeRebate = output<number>();
  /**
   * In this form it is the request for a link, not for an account.
   */
  readonly createAgent = output();

  /**
   * The template hands the function itself to the text field as its reader, and it can only reach
   * members of the class, so the import is repeated here.
   */
  protected readonly toPositiveInt = toPositiveInt;

  protected handleChangeRegLinkTotalCnt(typed: string): void {
    // Typing 5 emits 5, while 05 emits null. The null has to go out too, or the parent would keep
    // the last valid count while the field shows something else, and confirming would use that
    // count.
    this.changeTotalCnt.emit(toPositiveInt(typed));
  }
}
