/*
 * Lists the chases of a team, with filters for relation and user name beside those for time,
 * lottery and status. The screen object describes the list to the list screen, and the rows are
 * read from the store and grouped by the pages pipe. A row leads to the detail page and nowhere
 * else: its output for cancelling isn't bound here.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { TokenProvider } from '../../../core/token.provider';
import { AddOrderHistItemComponent } from '../../../shared/components/add-order-hist-item';
import { endDate, startDate } from '../../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { PagesPipe } from '../../../shared/pipes/pages';
import { getLotteryOptions, getMasterAddOrderStatusList, getMasterRelationTypes, getTeamAddOrderHistState } from '../../../store/selectors';
import { TeamAddOrderHistState, teamAddOrderHist } from '../../../store/team-add-order-hist/reducer';
/**
 * The field names are the keys under which the filters' values are kept, so they have to match
 * those of the list's slice.
 */
const screen: ListScreen<TeamAddOrderHistState> = {
  list: teamAddOrderHist,
  title: '团队追号记录',
  filters: [
    [startDate, endDate, { kind: 'choice', field: 'lotteryID', options: getLotteryOptions }],
    [
      { kind: 'choice', field: 'relationType', options: getMasterRelationTypes },
      { kind: 'name', field: 'userName' },
    ],
    [{ kind: 'status', field: 'orderStatus', options: getMasterAddOrderStatusList }],
  ],
  notice: '亲，还没有团队追号记录哦！',
  selectImg: true,
};

/** The chases of an agent's team. */
@Component({
  selector: 'page-team-add-order-hist',
  imports: [ListScreenComponent, AddOrderHistItemComponent, PagesPipe],
  template: `
    <cc-list-screen [screen]="screen">
      @if (state().teamAddOrderHists.length) {
        <div class="card rows">
          @for (page of state().teamAddOrderHists | pages; track $index) {
            <div class="far">
              @for (order of page; track order.addOrderID) {
                <add-order-hist-item
                  [item]="order"
                  [isTeam]="true"
                  [userName]="userName"
                  (toAddOrderDetailPage)="handleToDetailPage(order.addOrderID)"
                />
              }
            </div>
          }
        </div>
      }
    </cc-list-screen>
  `,
})
export class TeamAddOrderHistPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getTeamAddOrderHistState);
  /**
   * Read once when the page is created and handed to the rows, so they can tell the member's own
   * name from the others.
   */
  protected readonly userName = inject(TokenProvider).getUsername();
  protected readonly screen = screen;

  /**
   * Takes the bare ID, since the template has already picked it from the record.
   */
  protected handleToDetailPage(addOrderID: string): void {
    // isTeam true tells the detail page that the chase was reached through the team, which keeps
    // cancelling from being offered there.
    this.store.dispatch(AppActions.NavPush({ page: 'AddOrderDetailPage', param: { addOrderID, isTeam: true } }));
  }
}
