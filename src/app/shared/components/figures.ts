import { Component, booleanAttribute, input } from '@angular/core';
import { formatMoney } from '../../core/helpers/numbers';

/**
 * A label, the field that it names or what is made of the record, and how that is written: as money followed by " 元"
 * unless told otherwise. Null leaves the figure out.
 */
export type Figure<R> = readonly [label: string, field: keyof R | ((record: Partial<R>) => unknown), write?: (value: any) => string | null];

export const yuan = (amount: number | null | undefined) => `${formatMoney(amount)} 元`;
export const plain = (value: string | number | null | undefined) => String(value ?? '');

/** Figures of a record, two in a line or `--columns`. With `above`, their labels stand above them. */
@Component({
  selector: 'cc-figures',
  template: `
    @for (figure of figures(); track $index) {
      @let text = write(figure);
      @if (text !== null) {
        <span
          ><span class="muted">{{ figure[0] }}</span
          ><span [class.amount]="text.endsWith(' 元')">{{ text }}</span></span
        >
      }
    }
  `,
  host: { '[class.above]': 'above()' },
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      --gap: 12px;
      gap: 6px var(--gap);
      font-size: clamp(12px, 3.4vw, 13px);
      font-variant-numeric: tabular-nums;
      overflow-wrap: anywhere;
      /* Where a label and its value don't fit into one line, they part: neither a label nor an amount and its unit breaks. */
      word-break: keep-all;
    }
    /* Fewer in a line before an amount breaks or lies over the next one. */
    :host > span {
      flex: 0 1 calc((100% + var(--gap)) / var(--columns, 2) - var(--gap) - 0.1px);
    }
    .muted,
    .amount {
      display: inline-block;
      white-space: pre;
    }
    /* The figure that matters most may stand out. */
    :host > span:first-child {
      color: var(--first);
    }
    :host(.above) {
      --gap: 8px;
      row-gap: 16px;
      font-size: clamp(12px, 3.6vw, 14px);
      font-weight: 600;
      overflow-wrap: normal;

      /* Its line is there before the figure. */
      > span::after {
        content: '\\200b';
      }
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

  protected write([, field, write = yuan]: Figure<R>): string | null {
    const record: Partial<R> = this.of() ?? {};
    return write((typeof field === 'function' ? field(record) : record[field]) as any);
  }
}
