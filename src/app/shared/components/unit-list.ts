/*
 * Draws a button for each row of the shared `moneyUnits` table and marks the one whose unit equals
 * the input. A tap only emits that row's unit; the mark moves when the holder passes it back.
 */
import { Component, input, output } from '@angular/core';
import { moneyUnits } from '../../store/master/option-tables';

@Component({
  selector: 'cc-unit-list',
  template: `
    @for (row of moneyUnits; track row.unit) {
      <button
        type="button"
        [class.on]="row.unit === +unit()"
        [attr.aria-pressed]="row.unit === +unit()"
        (click)="selectUnit.emit(row.unit)"
      >
        {{ row.name }}
      </button>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: 6px;
    }
    button {
      width: 36px;
      height: 36px;
      border: 1px solid var(--line);
      border-radius: var(--r-s);
      font-size: 13px;
      color: var(--text-2);
    }
    .on {
      border-color: var(--brand);
      font-weight: 600;
      color: var(--brand-text);
      background: var(--brand-soft);
    }
  `,
})
export class UnitListComponent {
  /**
   * May be a text: the template's `+` makes it a number before the strict comparison, so "1" marks
   * the same button as 1.
   */
  readonly unit = input<number | string>(1);
  readonly selectUnit = output<number>();
  protected readonly moneyUnits = moneyUnits;
}
