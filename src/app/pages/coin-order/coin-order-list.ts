/*
 * Describes the list of bets for the shared list screen and fills it with one item per order. The
 * orders are read from the store, and the page itself requests nothing.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { CoinOrderListState, coinOrderList } from '../../store/coin-order-list/reducer';
import { getCoinOrderListOrders, getMasterOrderStatusList } from '../../store/selectors';
import { CoinOrderItemComponent } from './coin-order-item';

/**
 * The status filter gets its selector uncalled, as `options`, and is tied to the `orderStatus`
 * field.
 */
const screen: ListScreen<CoinOrderListState> = {
  list: coinOrderList,
  title: '虚拟币记录',
  filters: [[{ kind: 'range' }], [{ kind: 'status', field: 'orderStatus', options: getMasterOrderStatusList }]],
};

/** The member's own bets on hashes. */
@Component({
  selector: 'page-coin-order-list',
  imports: [CoinOrderItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (order of orders(); track order.txHash) {
        <coin-order-item [item]="order" />
      }
    </cc-list-screen>
  `,
})
export class CoinOrderListPage {
  /**
   * The template tracks the rows by `txHash`, so each order needs a hash of its own for its row to
   * be kept when the list changes.
   */
  protected readonly orders = inject(Store).selectSignal(getCoinOrderListOrders);
  protected readonly screen = screen;
}
