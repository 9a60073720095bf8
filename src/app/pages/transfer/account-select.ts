/*
 * Shows a platform's picture and name as one row, both given by the parent; without a code there
 * is no picture.
 */
import { Component, input } from '@angular/core';

/** The platform whose wallet is meant. */
@Component({
  selector: 'account-select',
  template: `
    @if (casinoCode()) {
      <img [src]="'assets/imgs/transfer-accounts/' + encode(casinoCode()) + '.svg'" alt="" width="40" height="40" />
    }
    <h2 class="h cut">{{ casinoName() }}</h2>
  `,
  host: { class: 'row' },
  styles: `
    :host {
      min-height: 64px;
      transition: background 0.15s;
    }
    :host(:active) {
      background: var(--quiet);
    }
    img {
      border-radius: 50%;
    }
  `,
})
export class AccountSelectComponent {
  readonly casinoCode = input('');
  readonly casinoName = input('');
  /**
   * A template reaches only members of its class, hence the field. A slash becomes %2F, so a code
   * stays one segment of the picture's path.
   */
  protected readonly encode = encodeURIComponent;
}
