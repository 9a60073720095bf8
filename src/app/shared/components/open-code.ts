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
      color: #fff;
    }
    .font_color0 {
      --ball: var(--text-3);
    }
    .font_color1 {
      --ball: var(--brand);
    }
    .font_color2 {
      --ball: var(--ok-text);
    }
    .font_color3 {
      --ball: var(--info);
    }
  `,
})
export class OpenCodeComponent {
  readonly codes = input<readonly string[]>([]);
  readonly status = input<number>();
  /** The sum; holders pass the whole row, the last code already shows it. */
  readonly addCodes = input<number>();
}
