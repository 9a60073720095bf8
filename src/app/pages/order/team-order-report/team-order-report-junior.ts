/*
 * Shows the team report of one junior, taken from the store under the junior's name.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { TeamReportJuniorComponent } from '../../../shared/components/team-report';
import { getTeamOrderReportByKey } from '../../../store/selectors';
import { byDays } from '../team-screens';

@Component({
  selector: 'page-team-order-report-junior',
  imports: [TeamReportJuniorComponent],
  template: '<cc-team-report-junior [screen]="screen" [name]="juniorName()" [report]="report()" />',
})
export class TeamOrderReportJuniorPage {
  readonly juniorName = input('');
  private readonly store = inject(Store);
  /**
   * An input has no value from outside while fields are set up; the computed reads it later, and
   * picks another selector when the name changes.
   */
  protected readonly report = computed(() => this.store.selectSignal(getTeamOrderReportByKey(this.juniorName()))());
  protected readonly screen = byDays;
}
