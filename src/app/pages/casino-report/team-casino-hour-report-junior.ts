/*
 * Shows the hourly casino report for the one name it is given, using the same screen object as the
 * team's page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportJuniorComponent } from '../../shared/components/team-report';
import { getTeamCasinoHourReportByName } from '../../store/selectors';
import { byHours } from './screens';

@Component({
  selector: 'page-team-casino-hour-report-junior',
  imports: [TeamReportJuniorComponent],
  template: '<cc-team-report-junior [screen]="screen" [name]="userName()" [report]="report()" />',
})
export class TeamCasinoHourReportJuniorPage {
  readonly userName = input('');
  private readonly store = inject(Store);
  /**
   * The name is an input and not known when fields are set up, so the selector is built inside
   * computed. The last call reads the signal it gives.
   */
  protected readonly report = computed(() => this.store.selectSignal(getTeamCasinoHourReportByName(this.userName()))());
  protected readonly screen = byHours;
}
