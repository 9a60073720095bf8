/*
 * Shows the daily casino report of a team by joining its screen object with the report from the
 * store.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportComponent } from '../../shared/components/team-report';
import { getTeamCasinoReportByName } from '../../store/selectors';
import { byDays } from './screens';

@Component({
  selector: 'page-team-casino-report',
  imports: [TeamReportComponent],
  template: '<cc-team-report [screen]="screen" [report]="report()" />',
})
export class TeamCasinoReportPage {
  /**
   * No name is needed here, so the selector is made once, with null.
   */
  protected readonly report = inject(Store).selectSignal(getTeamCasinoReportByName(null));
  protected readonly screen = byDays;
}
