/*
 * Turns a raw status value into a small coloured tag. The same yes or no is worded and coloured in
 * two ways: as paid out or not for bets, and as hit or missed when hunterSign is set.
 */
import { Component, computed, input } from '@angular/core';

/** Whether a bet has been paid out, or a fish been hit. */
@Component({
  selector: 'casino-order-hist-status',
  template: `<b>·</b>{{ hunterSign() ? (done() ? '已命中' : '未命中') : done() ? '已派彩' : '未派彩' }}`,
  host: {
    class: 'tag',
    '[class.ok]': '!hunterSign() && done()',
    '[class.win]': '!hunterSign() && !done()',
    '[class.hit]': 'hunterSign() && done()',
  },
  styles: `
    :host(.hit) {
      color: var(--brand-text);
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
  /**
   * True, 1 and '1' count as done. Everything else does not, so 0, 2, undefined and the text
   * 'true' all read as not done.
   */
  protected readonly done = computed(() => this.status() === true || String(this.status()) === '1');
}
