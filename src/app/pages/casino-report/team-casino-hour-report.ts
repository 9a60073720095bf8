/*
 * Shows the hourly casino report of a team by joining its screen object with the report from the
 * store.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportComponent } from '../../shared/components/team-report';
import { getTeamCasinoHourReportByName } from '../../store/selectors';
import { byHours } from './screens';

@Component({
  selector: 'page-team-casino-hour-report',
  imports: [TeamReportComponent],
  template: '<cc-team-report [screen]="screen" [report]="report()" />',
})
export class TeamCasinoHourReportPage {
  /**
   * The junior page passes a name to this selector; null asks for the report without one.
   */
  protected readonly report = inject(Store).selectSignal(getTeamCasinoHourReportByName(null));
  protected readonly screen = byHours;
}
