/*
 * Shows a list of chases and lets the reader open or cancel one. A plain object describes the
 * list, its filters and its empty notice to the list screen, while the rows are drawn here from
 * the store's state, cut into pages by a pipe. A row reports a tap through an output, and a
 * handler turns it into a store action: navigation at once, cancelling after a confirmation.
 * Nothing here changes the state directly.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ViewProvider } from '../../../core/view.provider';
import type { AddOrderRecord } from '../../../services/order.provider';
import { AddOrderHistItemComponent } from '../../../shared/components/add-order-hist-item';
import { endDate, startDate } from '../../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { PagesPipe } from '../../../shared/pipes/pages';
import { AddOrderHistActions } from '../../../store/add-order-hist/actions';
import { AddOrderHistState, addOrderHist } from '../../../store/add-order-hist/reducer';
import { getAddOrderHistState, getLotteryOptions, getMasterAddOrderStatusList } from '../../../store/selectors';

const screen: ListScreen<AddOrderHistState> = {
  list: addOrderHist,
  title: '追号记录',
  filters: [
    [startDate, endDate, { kind: 'choice', field: 'lotteryID', options: getLotteryOptions }],
    [{ kind: 'status', field: 'orderStatus', options: getMasterAddOrderStatusList }],
  ],
  notice: '亲，还没有追号记录哦，赶紧去投注吧！',
  selectImg: true,
};

/** The member's own chases. */
@Component({
  selector: 'page-add-order-hist',
  imports: [AddOrderHistItemComponent, ListScreenComponent, PagesPipe],
  template: `
    <cc-list-screen [screen]="screen">
      @if (state().addOrderHists.length) {
        <div class="card rows">
          @for (page of state().addOrderHists | pages; track $index) {
            <div class="far">
              @for (chase of page; track chase.addOrderID) {
                <add-order-hist-item
                  [item]="chase"
                  (toAddOrderDetailPage)="handleToAddOrderDetailPage(chase)"
                  (revokeAddOrder)="handleRevokeAddOrder(chase)"
                />
              }
            </div>
          }
        </div>
      }
    </cc-list-screen>
  `,
})
export class AddOrderHistPage {
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  protected readonly state = this.store.selectSignal(getAddOrderHistState);
  protected readonly screen = screen;

  /**
   * Passes on the ID instead of the whole record, with isTeam false to mark the chase as the
   * member's own.
   */
  protected handleToAddOrderDetailPage({ addOrderID }: AddOrderRecord): void {
    this.store.dispatch(AppActions.NavPush({ page: 'AddOrderDetailPage', param: { addOrderID, isTeam: false } }));
  }

  protected handleRevokeAddOrder({ addOrderID, lotteryName, gameName, beginIssueNO, ...chase }: AddOrderRecord): void {
    // A missing overIssueCount counts as 0: a chase of 10 issues that starts at issue 100 then
    // reads 100(0/10).
    const issue = `${beginIssueNO}(${chase.overIssueCount ?? 0}/${chase.totalIssueCount})`;
    const message = `您确认要撤销【彩种:${lotteryName}，玩法:${gameName}，期号:${issue}】的这笔追单吗？`;
    // The dispatch sits in the callback, so no cancelling starts until createConfirm calls it; its
    // return value isn't waited for.
    void this.view.createConfirm('确认要撤单吗?', message, () => this.store.dispatch(AddOrderHistActions.DoRevokeOrder(addOrderID)));
  }
}
