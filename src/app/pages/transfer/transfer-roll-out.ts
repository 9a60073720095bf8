/*
 * Gives the shared transfer page its outward direction and the texts for it, while the base class
 * keeps the amount and dispatches the transfer.
 */
import { Component } from '@angular/core';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { PageComponent } from '../../shared/components/page';
import { TextFieldComponent } from '../../shared/components/text-field';
import { AccountSelectComponent } from './account-select';
import { TransferPage } from './transfer-page';

/** Out of a platform's wallet, into the main balance. */
@Component({
  selector: 'page-transfer-roll-out',
  imports: [AccountSelectComponent, ConfirmFormComponent, PageComponent, TextFieldComponent],
  templateUrl: './transfer.html',
  styles: '.amount { padding-top: 12px; --label: 20px; }',
})
export class TransferRollOutPage extends TransferPage {
  /**
   * The base class reads it only in handleTransfer, when this field is long set; its own
   * constructor runs before that.
   */
  protected readonly transferType = 'OUT';
  protected readonly texts = { title: '转出', amount: '转出金额（元）', button: '确认转出' };
}
