/*
 * Lists bets and offers to open, cancel or repeat one. The screen object gives the list screen its
 * slice, filters and empty notice, while the rows come from the store through a computed signal.
 * The handlers take a whole record, pick what they need and answer with a store action; cancelling
 * asks for confirmation first, and repeating depends on whether the page for it is registered.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, notOpenYet } from '../../../core/app-actions';
import { PAGE_LOADERS } from '../../../core/nav/page-code';
import { ViewProvider } from '../../../core/view.provider';
import type { OrderRecord } from '../../../services/order.provider';
import { endDate, startDate } from '../../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { OrderHistItemComponent } from '../../../shared/components/order-hist-item';
import { PagesPipe } from '../../../shared/pipes/pages';
import { AddOrderAgainActions } from '../../../store/add-order-again/actions';
import { OrderHistActions } from '../../../store/order-hist/actions';
import { OrderHistState, orderHist } from '../../../store/order-hist/reducer';
import { getLotteryOptions, getMasterOrderStatusList, getOrderHistState } from '../../../store/selectors';

const screen: ListScreen<OrderHistState> = {
  list: orderHist,
  title: '投注记录',
  filters: [
    [startDate, endDate, { kind: 'choice', field: 'lotteryID', options: getLotteryOptions }],
    [{ kind: 'status', field: 'orderStatus', options: getMasterOrderStatusList }],
  ],
  notice: '亲，还没有投注记录哦，赶紧去投注吧！',
};

/** The member's own bets, with what can still be done about them. */
@Component({
  selector: 'page-order-hist',
  imports: [ListScreenComponent, OrderHistItemComponent, PagesPipe],
  templateUrl: './order-hist.html',
})
export class OrderHistPage {
  protected readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly list = this.store.selectSignal(getOrderHistState);
  /**
   * Tests whether a loader is registered under this name, without calling it. It is read once,
   * when the page is created.
   */
  private readonly canRepeat = 'AddOrderAgainPage' in inject(PAGE_LOADERS);
  protected readonly screen = screen;
  /**
   * Without the annotation the type would be the literal false, and a subclass couldn't set it to
   * true.
   */
  protected readonly tab: boolean = false;
  protected readonly orders = computed(() => this.list().orderHists);

  protected handleToOrderDetailPage({ orderID }: OrderRecord): void {
    // isTeam false settles the ownership for the detail page, which then needs no comparison of
    // names.
    this.store.dispatch(AppActions.NavPush({ page: 'OrderDetailPage', param: { orderID, isTeam: false } }));
  }

  protected handleRevokeOrder({ orderID, lotteryName, gameName, issueNO }: OrderRecord): void {
    const order = `【彩种:${lotteryName}，玩法:${gameName}，期号:${issueNO}】`;
    // The order is cancelled by its ID; the names and the issue number serve the question alone.
    // Without a yes the callback isn't run and nothing is dispatched.
    void this.view.createConfirm('确认要撤单吗?', `您确认要撤销${order}的这笔订单吗？`, () =>
      this.store.dispatch(OrderHistActions.DoRevokeOrder(orderID)),
    );
  }

  protected handleOpenAddOrderDialog(order: OrderRecord): void {
    // The whole record goes along for repeating, not just its ID. With no AddOrderAgainPage
    // registered, notOpenYet is dispatched in its place.
    this.store.dispatch(this.canRepeat ? AddOrderAgainActions.Load(order) : notOpenYet());
  }
}
