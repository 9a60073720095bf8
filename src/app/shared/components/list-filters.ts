import { Component, computed, inject, input } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import type { Option } from '../../core/option';
import { FilterTable, listState } from '../../store/list-table';
import { getMasterDateTypes } from '../../store/selectors';
import { DatePickerComponent } from './date-picker';
import { DateRangeComponent } from './date-range';
import { OrderStatusComponent } from './order-status';
import { SearchInputComponent } from './search-input';
import { SelectComponent } from './select';

/** A control above a list. Its field is one of the list's filters, which says what a choice sends. */
export type Filter<S> =
  | { kind: 'date'; field: keyof S; label: string; format?: string }
  | {
      kind: 'choice' | 'status';
      field: keyof S;
      options: (state: any) => readonly Option<any>[];
      label?: string;
      placeholder?: string;
      /** The choice that has to come before. */
      after?: keyof S;
    }
  /** Both dates, with the choice of "今天", "近一周" and so on. */
  | { kind: 'range' }
  /** A name that is typed, and searched by its button. */
  | { kind: 'name'; field: keyof S };

export const startDate = { kind: 'date', field: 'dateFrom', label: '开始日期' } as const;
export const endDate = { kind: 'date', field: 'dateTo', label: '结束日期' } as const;

const format = 'YYYY-MM-DD HH:00:00';
export const startHour = { ...startDate, label: '开始时间', format } as const;
export const endHour = { ...endDate, label: '结束时间', format } as const;

/** The filters of a list, row by row. */
@Component({
  selector: 'cc-list-filters',
  imports: [DatePickerComponent, DateRangeComponent, OrderStatusComponent, SearchInputComponent, SelectComponent],
  templateUrl: './list-filters.html',
  styleUrl: './list-filters.scss',
})
export class ListFiltersComponent<S> {
  readonly list = input.required<FilterTable<S>>();
  readonly filters = input.required<readonly (readonly Filter<S>[])[]>();

  private readonly store = inject(Store);
  protected readonly dateTypes = this.store.selectSignal(getMasterDateTypes);
  protected readonly state = computed(() => this.store.selectSignal(listState(this.list()))() as any);
  protected readonly rows = computed(() =>
    this.filters().map((row) =>
      row.map((filter) => ({ ...filter, options: 'options' in filter ? this.store.selectSignal(filter.options) : () => [] }) as any),
    ),
  );

  protected set(field: string, value: unknown): void {
    const { filters = {}, typed = {} } = this.list();
    const creators = { ...filters, ...typed } as Record<string, (value: unknown) => Action>;
    this.store.dispatch(creators[field](value));
  }

  /** The same once more is no choice. */
  protected choose(field: string, value: unknown): void {
    if (value !== this.state()[field]) this.set(field, value);
  }

  protected setDateType(type: number): void {
    const { dateType } = this.list();
    if (dateType) this.store.dispatch(dateType(type));
  }

  protected search(): void {
    const { search } = this.list();
    if (search) this.store.dispatch(search(undefined));
  }
}
