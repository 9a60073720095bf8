/*
 * Lists the bets of a team, filtered by time, lottery, relation, user name and status. The screen
 * object carries the filters and the empty notice to the list screen, while the rows come from the
 * team's own slice of the store. A tap on a row dispatches the navigation to the detail page;
 * there is no handler for cancelling or repeating.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { TokenProvider } from '../../../core/token.provider';
import { endDate, startDate } from '../../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { OrderHistItemComponent } from '../../../shared/components/order-hist-item';
import { PagesPipe } from '../../../shared/pipes/pages';
import { getLotteryOptions, getMasterOrderStatusList, getMasterRelationTypes, getTeamOrderHistState } from '../../../store/selectors';
import { TeamOrderHistState, teamOrderHist } from '../../../store/team-order-hist/reducer';

/**
 * The status choices are those of bets, not of chases, which have a list of their own.
 */
const screen: ListScreen<TeamOrderHistState> = {
  list: teamOrderHist,
  title: '团队投注记录',
  filters: [
    [startDate, endDate, { kind: 'choice', field: 'lotteryID', options: getLotteryOptions }],
    [
      { kind: 'choice', field: 'relationType', options: getMasterRelationTypes },
      { kind: 'name', field: 'userName' },
    ],
    [{ kind: 'status', field: 'orderStatus', options: getMasterOrderStatusList }],
  ],
  notice: '亲，还没有团队投注记录哦！',
};

/** The bets of an agent's team. */
@Component({
  selector: 'page-team-order-hist',
  imports: [ListScreenComponent, OrderHistItemComponent, PagesPipe],
  template: `
    <cc-list-screen [screen]="screen">
      @if (state().teamOrderHists.length) {
        <div class="card rows">
          @for (page of state().teamOrderHists | pages; track $index) {
            <div class="far">
              @for (order of page; track order.orderID) {
                <order-hist-item
                  [item]="order"
                  [isTeam]="true"
                  [userName]="userName"
                  (toOrderDetailPage)="handleToDetailPage(order.orderID)"
                />
              }
            </div>
          }
        </div>
      }
    </cc-list-screen>
  `,
})
export class TeamOrderHistPage {
  private readonly store = inject(Store);
  /**
   * The template checks the length first, so an empty list leaves no empty card behind.
   */
  protected readonly state = this.store.selectSignal(getTeamOrderHistState);
  /**
   * The name of the member signed in, not of the bet's owner, which is in the record. It is read
   * once, at creation.
   */
  protected readonly userName = inject(TokenProvider).getUsername();
  protected readonly screen = screen;

  protected handleToDetailPage(orderID: string): void {
    // With isTeam true the detail page doesn't offer cancelling, even for an undrawn bet of the
    // member's own, because the flag wins over the comparison of names.
    this.store.dispatch(AppActions.NavPush({ page: 'OrderDetailPage', param: { orderID, isTeam: true } }));
  }
}
