/*
 * The page of a team's money records. It follows the member's own cash history but has its own
 * list, actions and selectors, and adds filters by relation and by user name. The shared list
 * screen gets the description, and the page draws an item for each record.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { getMasterRelationTypes, getTeamCashHistList, getTeamCashHistTypeOptions } from '../../store/selectors';
import { TeamCashHistActions } from '../../store/team-cash-hist/actions';
import { TeamCashHistState, teamCashHist } from '../../store/team-cash-hist/reducer';
import { CashHistItemComponent } from './cash-hist-item';
/**
 * The second group holds two choices side by side, and field ties each filter to a key of
 * TeamCashHistState.
 */
const screen: ListScreen<TeamCashHistState> = {
  list: teamCashHist,
  title: '团队账变记录',
  filters: [
    [{ kind: 'range' }],
    [
      { kind: 'choice', field: 'cashType', label: '账变类型：', options: getTeamCashHistTypeOptions },
      { kind: 'choice', field: 'relationType', label: '统计类型：', options: getMasterRelationTypes },
    ],
    [{ kind: 'name', field: 'userName' }],
  ],
};

/** Those of an agent's team. */
@Component({
  selector: 'page-team-cash-hist',
  imports: [CashHistItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (record of records(); track record.cashID) {
        <cash-hist-item [item]="record" />
      }
    </cc-list-screen>
  `,
})
export class TeamCashHistPage {
  private readonly store = inject(Store);
  protected readonly records = this.store.selectSignal(getTeamCashHistList);
  protected readonly screen = screen;

  constructor() {
    // Fetches the options for cashType only; those for relationType come from a selector of the
    // master state.
    this.store.dispatch(TeamCashHistActions.LoadTypes());
  }
}
