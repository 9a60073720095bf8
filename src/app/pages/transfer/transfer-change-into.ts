/*
 * Gives the shared transfer page its inward direction and the texts for it; the form's state and
 * the sending come from the base class.
 */
import { Component } from '@angular/core';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { PageComponent } from '../../shared/components/page';
import { TextFieldComponent } from '../../shared/components/text-field';
import { AccountSelectComponent } from './account-select';
import { TransferPage } from './transfer-page';

/** From the main balance into a platform's wallet. */
@Component({
  selector: 'page-transfer-change-into',
  imports: [AccountSelectComponent, ConfirmFormComponent, PageComponent, TextFieldComponent],
  templateUrl: './transfer.html',
  styles: '.amount { padding-top: 12px; --label: 20px; }',
})
export class TransferChangeIntoPage extends TransferPage {
  /**
   * Goes into each transfer that handleTransfer dispatches, so the template shared with the other
   * direction needs no say in it.
   */
  protected readonly transferType = 'IN';
  protected readonly texts = { title: '转入', amount: '转入金额（元）', button: '确认转入' };
}
