/*
 * Lays out a choice of the kind of date beside a start and an end date. It keeps no state: values
 * come in from the parent, and each choice goes straight out through an output of its own. What is
 * shown changes only when the parent feeds the choice back.
 */
import { Component, input, output } from '@angular/core';
import type { Option } from '../../core/option';
import { DatePickerComponent } from './date-picker';
import { SelectComponent } from './select';

@Component({
  selector: 'cc-date-range',
  imports: [DatePickerComponent, SelectComponent],
  template: `
    <span>时间:</span>
    <cc-select label="时间" [options]="dateTypes()" [value]="dateType()" (choose)="selectDateType.emit($event)" />
    <div>
      <cc-date-picker label="开始日期" [arrow]="false" [value]="dateFrom()" (pick)="selectDateFrom.emit($event)" />
      <span> ></span>
      <cc-date-picker label="结束日期" [arrow]="false" [value]="dateTo()" (pick)="selectDateTo.emit($event)" />
    </div>
  `,
  styles: `
    :host,
    div {
      display: flex;
      align-items: center;
      gap: 0 6px;
    }
    /* Beside large letters the dates stand below. */
    :host {
      flex-wrap: wrap;
      padding: 0 16px;
      background: var(--card);
      color: var(--text-2);
    }
    cc-select {
      flex: 1 0 auto;
    }
  `,
})
export class DateRangeComponent {
  readonly dateTypes = input<readonly Option<number>[]>([]);
  readonly dateType = input<number>();
  /**
   * No format is handed to the pickers, so both dates are shown and reported as days; an empty one
   * shows the picker's prompt.
   */
  readonly dateFrom = input('');
  readonly dateTo = input('');
  readonly selectDateType = output<number>();
  readonly selectDateFrom = output<string>();
  readonly selectDateTo = output<string>();
}
