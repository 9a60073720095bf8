import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { formatMoney } from '../../core/helpers/numbers';

/** A label, the field that it names, and how that is written: as money followed by " 元" unless told otherwise. */
export type Figure<R> = readonly [label: string, field: keyof R, write?: (value: any) => string];

export const yuan = (amount: number | null | undefined) => `${formatMoney(amount)} 元`;
export const plain = (value: string | number | null | undefined) => String(value ?? '');

/** Figures of a record, two in a line. With `above`, their labels stand above them. */
@Component({
  selector: 'cc-figures',
  template: `
    @for (figure of figures(); track $index) {
      <span>
        <span class="muted">{{ figure[0] }}</span>{{ (figure[2] ?? yuan)($any(of()?.[figure[1]])) }}
      </span>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.above]': 'above()', '[style.--columns]': 'columns()' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: 6px 12px;
      font-size: 13px;
      font-variant-numeric: tabular-nums;
      overflow-wrap: anywhere;
    }
    :host(.above) {
      gap: 16px 12px;
      font-size: 16px;
      font-weight: 600;

      .muted {
        display: block;
        font-size: 12px;
        font-weight: 400;
      }
    }
  `,
})
export class FiguresComponent<R> {
  readonly of = input.required<R | null | undefined>();
  readonly figures = input.required<readonly Figure<R>[]>();
  readonly above = input(false, { transform: booleanAttribute });
  readonly columns = input(2);
  protected readonly yuan = yuan;
}
