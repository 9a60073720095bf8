import { Component, input } from '@angular/core';

@Component({
  selector: 'cc-no-data',
  template: `
    <img [src]="'assets/imgs/order/' + (selectImg() ? 'no_msg_order_hist' : 'no_msg_order') + '.png'" alt="" width="160" height="120" />
    <span>{{ message() }}</span>
  `,
  // Late, so that it doesn't flash up before the first answer.
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: 12px;
      padding: 96px 24px 24px;
      text-align: center;
      color: var(--text-3);
      animation: appear 0.2s 0.4s backwards;
    }
  `,
})
export class NoDataComponent {
  readonly message = input('');
  /** The picture of chases. */
  readonly selectImg = input(false);
}
