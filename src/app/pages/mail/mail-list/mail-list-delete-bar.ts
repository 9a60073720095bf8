/*
 * Draws the controls below the mail boxes and passes presses up as outputs without a value. The
 * write button and the edit bar both stay in the DOM; isEdit makes exactly one of them inert and
 * sets the editing class on the host for the styles. What is chosen comes in through inputs, so no
 * selection is kept here.
 */
import { Component, input, output } from '@angular/core';
import { CheckComponent } from '../../../shared/components/check';
import { IconComponent } from '../../../shared/components/icon';

/** At the bottom of the mail boxes: the way to a new mail, or what can be done with the chosen ones. */
@Component({
  selector: 'mail-list-delete-bar',
  imports: [CheckComponent, IconComponent],
  template: `
    <button type="button" class="write" aria-label="写邮件" [inert]="isEdit()" (click)="handelToMessagePage()">
      <img src="assets/imgs/mail/write_mes.svg" alt="" width="56" height="56" />
    </button>
    <div class="bar" [inert]="!isEdit()">
      <button type="button" role="checkbox" [attr.aria-checked]="isAllChecked()" (click)="handelAllSelect()">
        <cc-check [on]="isAllChecked()" /> 全选
      </button>
      <button type="button" [disabled]="!isNoneSelect()" (click)="handelDeleteMail()"><cc-icon name="trash" /> 删除</button>
    </div>
  `,
  styleUrl: './mail-list-delete-bar.scss',
  host: { '[class.editing]': 'isEdit()' },
})
export class MailListDeleteBarComponent {
  readonly isEdit = input(false);
  /**
   * Only mirrors the parent: a press emits allSelect, and the tick changes when a new value comes
   * in.
   */
  readonly isAllChecked = input(false);
  /** At least one mail is chosen. */
  readonly isNoneSelect = input(false);
  /**
   * Doesn't say whether to choose or to clear; that is up to the receiver.
   */
  readonly allSelect = output();
  readonly deleteMail = output();
  readonly toMessagePage = output();

  protected handelAllSelect(): void {
    this.allSelect.emit();
  }

  protected handelDeleteMail(): void {
    this.deleteMail.emit();
  }

  protected handelToMessagePage(): void {
    this.toMessagePage.emit();
  }
}
