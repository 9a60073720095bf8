import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** The platform whose wallet is meant. A code that has no name, as an address may bring, has no picture either. */
@Component({
  selector: 'account-select',
  template: `
    @if (casinoName()) {
      <img [src]="'assets/imgs/transfer-accounts/' + casinoCode() + '.svg'" alt="" width="40" height="40" />
    }
    <h2 class="h cut">{{ casinoName() }}</h2>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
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
}
