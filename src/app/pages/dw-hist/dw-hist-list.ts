/*
 * Builds the list that the pages for payment records share. dwScreen joins a paged table to its
 * filters; the component takes the table out of that screen, reads its state from the store, and
 * draws the segments and an item for each record. A chosen segment goes back to the store as an
 * action, and the list follows from the new state.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Filter, endDate, startDate } from '../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { TabStatusComponent } from '../../shared/components/tab-status';
import type { DwHistState } from '../../store/dw-hist/reducer';
import { PagedTable, listState } from '../../store/list-table';
import { getMasterDwStatus } from '../../store/selectors';
import { DwHistItemComponent } from './dw-hist-item';

/** Deposits or withdrawals: the member's own, or with further filters those of a team. */
export function dwScreen<S extends DwHistState>(list: PagedTable<S>, ...more: Filter<S>[][]): ListScreen<S> {
  // Dates and status form the first group, and each further argument adds one after it: the team's
  // page passes one array and so has two groups.
  return {
    list,
    filters: [[startDate, endDate, { kind: 'choice', field: 'dwStatus', options: getMasterDwStatus }], ...more],
  };
}

@Component({
  selector: 'dw-hist-list',
  imports: [DwHistItemComponent, ListScreenComponent, TabStatusComponent],
  template: `
    <cc-list-screen [screen]="screen()">
      <cc-tab-status bar [segments]="state().segments" [type]="state().segment" (change)="handleChangeSegment($event)" />
      <!-- By themselves: those of a new answer are folded again. -->
      @for (record of state().dwHists; track record) {
        <dw-hist-item [item]="record" />
      }
    </cc-list-screen>
  `,
  styles: ':host { display: contents; }',
})
export class DwHistListComponent<S extends DwHistState> {
  readonly screen = input.required<ListScreen<S>>();
  private readonly store = inject(Store);
  private readonly list = computed(() => this.screen().list as PagedTable<S>);
  /**
   * The computed looks up the selector anew when the screen input changes; the call at the end
   * reads the signal it gets, so that changes in the store come through as well.
   */
  protected readonly state = computed(() => this.store.selectSignal(listState(this.list()))());

  protected handleChangeSegment(code: number): void {
    // The table must have a dwType among its filters: the assertions only quiet the compiler, and
    // without it this call would throw.
    this.store.dispatch(this.list().filters!.dwType!(code as S['dwType']));
  }
}
