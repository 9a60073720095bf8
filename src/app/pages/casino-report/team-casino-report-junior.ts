/*
 * Shows the daily casino report for the one name it is given, using the same screen object as the
 * team's page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportJuniorComponent } from '../../shared/components/team-report';
import { getTeamCasinoReportByName } from '../../store/selectors';
import { byDays } from './screens';

@Component({
  selector: 'page-team-casino-report-junior',
  imports: [TeamReportJuniorComponent],
  template: '<cc-team-report-junior [screen]="screen" [name]="juniorName()" [report]="report()" />',
})
export class TeamCasinoReportJuniorPage {
  readonly juniorName = input('');
  private readonly store = inject(Store);
  /**
   * Built inside computed so that the selector follows the input: another name gives another
   * selector, and the last call reads its signal.
   */
  protected readonly report = computed(() => this.store.selectSignal(getTeamCasinoReportByName(this.juniorName()))());
  protected readonly screen = byDays;
}
