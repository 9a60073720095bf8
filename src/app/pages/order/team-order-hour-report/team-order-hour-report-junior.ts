/*
 * Shows the hourly team report of one junior, taken from the store under the junior's name.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportJuniorComponent } from '../../../shared/components/team-report';
import { getTeamOrderHourReportByKey } from '../../../store/selectors';
import { byHours } from '../team-screens';

@Component({
  selector: 'page-team-order-hour-report-junior',
  imports: [TeamReportJuniorComponent],
  template: '<cc-team-report-junior [screen]="screen" [name]="juniorName()" [report]="report()" />',
})
export class TeamOrderHourReportJuniorPage {
  readonly juniorName = input('');
  private readonly store = inject(Store);
  /**
   * The inner signal is read within the computed, so the report follows both a change of
   * juniorName and a change in the store.
   */
  protected readonly report = computed(() => this.store.selectSignal(getTeamOrderHourReportByKey(this.juniorName()))());
  protected readonly screen = byHours;
}
