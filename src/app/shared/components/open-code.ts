import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** The draw of a sum game: a + b + c = sum, the sum in its colour. */
@Component({
  selector: 'pc-open-code',
  template: `
    @for (code of codes(); track $index; let last = $last) {
      <span class="ball" [class]="last && status() !== undefined ? 'font_color' + status() : ''">{{ code }}</span>
      @if ($index < codes().length - 2) {
        <b>+</b>
      } @else if (!last) {
        <b>=</b>
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 6px;
    }
    .ball {
      --ball: var(--quiet);
      color: var(--text);
    }
    [class*='font_color'] {
      color: #000;
    }
    .font_color0 {
      --ball: #cbcaca;
    }
    .font_color1 {
      --ball: #d26969;
    }
    .font_color2 {
      --ball: #95ca80;
    }
    .font_color3 {
      --ball: #6293de;
    }
  `,
})
export class OpenCodeComponent {
  readonly codes = input<readonly string[]>([]);
  readonly status = input<number>();
  /** The sum; holders pass the whole row, the last code already shows it. */
  readonly addCodes = input<number>();
}
