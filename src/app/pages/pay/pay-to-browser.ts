import { Component, inject, input } from '@angular/core';
import { UtilProvider } from '../../core/util.provider';

/** Leads to the page on which the member pays: browsers open a window only at a tap. */
@Component({
  selector: 'pay-to-browser',
  template: '<button class="btn wide" type="button" (click)="handleToBrowser()">点击跳转支付页面</button>',
  host: { class: 'stack' },
})
export class PayToBrowserComponent {
  readonly payUrl = input<string | null>(null);
  private readonly util = inject(UtilProvider);

  protected handleToBrowser(): void {
    this.util.toBrowser(this.payUrl() ?? '');
  }
}
