/*
 * Shows the team report at its top level, with the screen description by days.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportComponent } from '../../../shared/components/team-report';
import { getTeamOrderReportByKey } from '../../../store/selectors';
import { byDays } from '../team-screens';

@Component({
  selector: 'page-team-order-report',
  imports: [TeamReportComponent],
  template: '<cc-team-report [screen]="screen" [report]="report()" />',
})
export class TeamOrderReportPage {
  /**
   * Null stands where the junior's page passes a name, so the two read different entries.
   */
  protected readonly report = inject(Store).selectSignal(getTeamOrderReportByKey(null));
  protected readonly screen = byDays;
}
