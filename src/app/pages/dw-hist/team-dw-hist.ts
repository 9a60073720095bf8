import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { endDate, startDate } from '../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { getMasterDwStatus, getMasterRelationTypes, getTeamDwHistState } from '../../store/selectors';
import { TeamDwHistActions } from '../../store/team-dw-hist/actions';
import { TeamDwHistState, teamDwHist } from '../../store/team-dw-hist/reducer';
import { DwHistItemComponent } from './dw-hist-item';
const screen: ListScreen<TeamDwHistState> = {
  list: teamDwHist,
  filters: [
    [startDate, endDate, { kind: 'choice', field: 'dwStatus', options: getMasterDwStatus }],
    [
      { kind: 'choice', field: 'relationType', options: getMasterRelationTypes },
      { kind: 'name', field: 'userName' },
    ],
  ],
  notice: '当前没有记录!',
};

/** Those of an agent's team. */
@Component({
  selector: 'page-team-dw-hist',
  imports: [DwHistItemComponent, ListScreenComponent, TabStatusComponent],
  template: `
    <cc-list-screen [screen]="screen">
      <cc-tab-status bar [segments]="state().segments" [type]="state().segment" (change)="handleChangeSegment($event)" />
      @for (record of state().dwHists; track record.orderID) {
        <dw-hist-item [item]="record" />
      }
    </cc-list-screen>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamDwHistPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getTeamDwHistState);
  protected readonly screen = screen;

  protected handleChangeSegment(code: number): void {
    this.store.dispatch(TeamDwHistActions.ChangeSegment(code));
  }
}
