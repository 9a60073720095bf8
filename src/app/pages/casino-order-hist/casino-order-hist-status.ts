import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Whether a bet has been paid out, or a fish been hit. */
@Component({
  selector: 'casino-order-hist-status',
  template: `<b>·</b>{{ hunterSign() ? (done() ? '已命中' : '未命中') : done() ? '已派彩' : '未派彩' }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'tag',
    '[class.ok]': '!hunterSign() && done()',
    '[class.late-pay]': '!hunterSign() && !done()',
    '[class.hit]': 'hunterSign() && done()',
  },
  styles: `
    :host(.late-pay) {
      color: var(--gold);
      background: var(--gold-soft);
    }
    :host(.hit) {
      color: var(--brand);
      background: var(--brand-soft);
    }
    b {
      margin-right: 2px;
    }
  `,
})
export class CasinoOrderHistStatusComponent {
  readonly status = input<unknown>();
  readonly hunterSign = input(false);
  protected readonly done = computed(() => this.status() === true || String(this.status()) === '1');
}
