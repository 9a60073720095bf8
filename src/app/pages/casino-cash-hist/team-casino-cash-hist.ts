/*
 * The page of a team's money records on casino platforms. It joins the filters of the two
 * neighbouring kinds of page: the casino choices of the member's own casino history, and the
 * relation and user name of the team's cash history. The list screen handles the filters, and the
 * page draws the records.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { casinoChoices } from '../../shared/casino-choices';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import type { CasinoCashHistState } from '../../store/casino-cash-hist/casino-cash-table';
import { getMasterRelationTypes, getTeamCasinoCashHistRecords, getTeamCasinoCashHistTypeOptions } from '../../store/selectors';
import { TeamCasinoCashHistActions } from '../../store/team-casino-cash-hist/actions';
import { teamCasinoCashHist } from '../../store/team-casino-cash-hist/reducer';
import { CasinoCashHistItemComponent } from './casino-cash-hist-item';

/**
 * The state type is shared with the member's own casino page, while the list, actions and
 * selectors are the team's. Each field named here has to be a key of that common state.
 */
const screen: ListScreen<CasinoCashHistState> = {
  list: teamCasinoCashHist,
  title: '真人团队账变记录',
  filters: [
    [{ kind: 'range' }],
    casinoChoices,
    [
      { kind: 'choice', field: 'cashType', label: '账变类型：', options: getTeamCasinoCashHistTypeOptions },
      { kind: 'choice', field: 'relationType', label: '统计类型：', options: getMasterRelationTypes },
    ],
    [{ kind: 'name', field: 'userName' }],
  ],
};

/** Those of an agent's team. */
@Component({
  selector: 'page-team-casino-cash-hist',
  imports: [CasinoCashHistItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (record of records(); track record.cashID) {
        <casino-cash-hist-item [item]="record" />
      }
    </cc-list-screen>
  `,
})
export class TeamCasinoCashHistPage {
  private readonly store = inject(Store);
  protected readonly records = this.store.selectSignal(getTeamCasinoCashHistRecords);
  protected readonly screen = screen;

  constructor() {
    // Dispatches the team's own action, matching the team's selector that supplies the cash type
    // options above.
    this.store.dispatch(TeamCasinoCashHistActions.LoadTypes());
  }
}
