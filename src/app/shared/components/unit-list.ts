import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { moneyUnits } from '../../store/master/option-tables';

@Component({
  selector: 'cc-unit-list',
  template: `
    @for (row of moneyUnits; track row.unit) {
      <button type="button" [class.on]="row.unit === +unit()" (click)="selectUnit.emit(row.unit)">{{ row.name }}</button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: inline-flex;
      padding: 2px;
      border-radius: var(--r-s);
      background: var(--quiet);
    }
    button {
      width: 36px;
      height: 32px;
      border-radius: 6px;
      font-size: 13px;
      color: var(--text-2);
    }
    .on {
      font-weight: 600;
      color: var(--brand);
      background: var(--card);
      box-shadow: 0 1px 3px rgb(0 0 0 / 10%);
    }
  `,
})
export class UnitListComponent {
  readonly unit = input(1);
  readonly selectUnit = output<number>();
  protected readonly moneyUnits = moneyUnits;
}
