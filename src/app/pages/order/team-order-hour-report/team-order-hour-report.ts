/*
 * Shows the hourly team report at its top level by joining the store's report with its screen
 * description.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportComponent } from '../../../shared/components/team-report';
import { getTeamOrderHourReportByKey } from '../../../store/selectors';
import { byHours } from '../team-screens';

@Component({
  selector: 'page-team-order-hour-report',
  imports: [TeamReportComponent],
  template: '<cc-team-report [screen]="screen" [report]="report()" />',
})
export class TeamOrderHourReportPage {
  /**
   * The key null selects the report that belongs to no particular junior.
   */
  protected readonly report = inject(Store).selectSignal(getTeamOrderHourReportByKey(null));
  protected readonly screen = byHours;
}
