import { Component, input } from '@angular/core';
import { SUM_COLORS } from '../../rules/chip/colors';

/** The draw of a sum game: a + b + c = sum, the sum in its colour. */
@Component({
  selector: 'pc-open-code',
  template: `
    @for (code of codes(); track $index; let last = $last) {
      @let inColor = last && status() !== undefined;
      <span class="ball" [class]="inColor ? 'font_color' + status() : ''" [style.--ball]="inColor ? SUM_COLORS[status()!] : null">{{
        code
      }}</span>
      @if ($index < codes().length - 2) {
        <b>+</b>
      } @else if (!last) {
        <b>=</b>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: inherit;
    }
    .ball {
      --ball: var(--quiet);
      color: var(--text);
    }
    [class*='font_color'] {
      color: #000;
    }
  `,
})
export class OpenCodeComponent {
  readonly codes = input<readonly string[]>([]);
  readonly status = input<number>();
  /** The sum; holders pass the whole row, the last code already shows it. */
  readonly addCodes = input<number>();

  protected readonly SUM_COLORS = SUM_COLORS;
}
