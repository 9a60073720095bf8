/*
 * Shows one registration link with its user type, rebate, uses and expiry, and offers to copy or
 * delete it. Copying is done here and reported only when it has worked. Deleting is left to the
 * parent, which gets an event without data and must know the link from the row that it bound.
 */
import { Component, input, output } from '@angular/core';
import { copyText } from '../../device/clipboard';
import type { RegLink } from '../../services/reg-link.provider';
import { IconComponent } from '../../shared/components/icon';
import { DecimalsPipe } from '../../shared/pipes/decimals';

@Component({
  selector: 'account-manage-item',
  imports: [DecimalsPipe, IconComponent],
  template: `
    <div class="row">
      <span class="grow cut">用户类型：{{ item().userDesc }}</span>
      <span class="s faint">{{ item().createTime }}</span>
    </div>
    <div>彩票返点：{{ item().rebate | decimals: 2 : 3 }}</div>
    <div>使用次数/总次数：{{ item().useCnt ?? 0 }}/{{ item().totalCnt }}</div>
    <div>过期时间：{{ item().expireTime }}</div>
    <div class="row acts">
      <button type="button" class="btn small quiet" app-reads="rows" (click)="copy()"><cc-icon name="copy" size="14" />复制</button>
      <button type="button" class="btn small grey" app-reads="rows" (click)="deleteRegLink.emit()">
        <cc-icon name="close" size="14" />删除
      </button>
    </div>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
      font-size: 14px;
      line-height: 1.8;
    }
    .acts {
      justify-content: flex-end;
      margin-top: 6px;
    }
    .btn {
      gap: 4px;
    }
  `,
})
export class AccountManageItemComponent {
  readonly item = input.required<RegLink>();
  /**
   * Only a request: the card stays until the parent takes its item away.
   */
  readonly deleteRegLink = output();
  readonly copySuccess = output();

  protected async copy(): Promise<void> {
    // A falsy result of copyText means that no success is reported, and the card itself shows
    // nothing about it.
    if (await copyText(this.item().regLink)) this.copySuccess.emit();
  }
}
