/*
 * Lists the bets held in the store's order requests and lets the member remove one, clear them all
 * or place them. If the store holds none when the page starts, the cart stored for the lottery in
 * the address is taken over and loaded into the store, and the signals carry it to the template
 * from there. Whether a game page lies beneath is read once, at creation. That decides who looks
 * after the issue on sale, and whether going back pops this page or rebuilds the game page.
 */
import { Component, DestroyRef, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { hexToStr } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { BalanceComponent } from '../../shared/components/balance';
import { IconComponent } from '../../shared/components/icon';
import { PageComponent } from '../../shared/components/page';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { MoneyPipe } from '../../shared/pipes/money';
import { IssueInfoActions } from '../../store/issue-info/actions';
import { OrderRequestActions } from '../../store/order-requests/actions';
import { StoredCart } from '../../store/order-requests/stored-cart';
import * as selectors from '../../store/selectors';
import { rebuildGamePage } from '../new-game/page-lottery';
import { ShoppingCartItemComponent } from './shopping-cart-item';

/** The official bets that were put aside, to be placed together. */
@Component({
  selector: 'page-shopping-cart',
  imports: [BalanceComponent, DebounceClickDirective, IconComponent, MoneyPipe, PageComponent, ShoppingCartItemComponent],
  templateUrl: './shopping-cart.html',
  styleUrl: './shopping-cart.scss',
})
export class ShoppingCartPage implements OnInit {
  // As they stand in the address: in hexadecimal.
  readonly lotteryID = input('');
  readonly lotteryGroupID = input('');
  readonly lotteryName = input('');

  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly cart = inject(StoredCart);
  /**
   * Asked in restore, after its wait, whether the page still exists.
   */
  private readonly page = inject(DestroyRef);
  private readonly util = inject(UtilProvider);
  protected readonly orders = this.store.selectSignal(selectors.getOrderRequestsState);
  protected readonly totalBetCount = this.store.selectSignal(selectors.getTotalBetCount);
  protected readonly totalBetAmount = this.store.selectSignal(selectors.getTotalBetAmount);
  /**
   * The selector yields a function from a lottery ID to its issue; waits calls it with the lottery
   * of the first bet.
   */
  private readonly issueOnSale = this.store.selectSignal(selectors.getIssueOnSale);
  /** Until the issue of its bets is there. */
  protected readonly waits = computed(() => this.orders().length > 0 && !this.issueOnSale()(this.orders()[0].lotteryID));
  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);
  /** The game page lies beneath. Who comes by the address has none. */
  protected readonly normal = this.store.selectSignal(selectors.getGameLottery)() !== null;

  constructor() {
    // A game page beneath still works with the issue in the store, so it is reset only when there
    // is none.
    onPageRemoved(() => {
      if (!this.normal) this.store.dispatch(IssueInfoActions.ResetIssue());
    });
  }

  async ngOnInit(): Promise<void> {
    // Awaited because orders() is read again right after: without the wait a restored cart would
    // still count as empty there, and its issue would not be loaded.
    if (!this.orders().length) await this.restore();
    // Its issue may have closed since, and no game page follows the next ones.
    if (!this.normal && this.orders().length) this.store.dispatch(IssueInfoActions.Load(this.orders()[0].lotteryID));
  }

  private async restore(): Promise<void> {
    const release = this.util.startLoading('read');
    const stored = await this.cart.takeOver(this.plainIDs().lotteryID);
    release();
    // An empty answer leaves the store as it is. The member may have left during the wait, and
    // bets loaded then would stay behind in the store with no page to show them.
    if (stored.length && !this.page.destroyed) this.store.dispatch(OrderRequestActions.LoadSuccess(stored));
  }

  /**
   * An arrow function held in a field keeps its "this" even when it is handed on as a value.
   */
  protected readonly setPageGamePage = (): void => {
    if (this.normal) this.store.dispatch(AppActions.NavPop());
    else rebuildGamePage(this.store, this);
  };

  protected handleRemoveOrder(index: number): void {
    // The index is the bet's position in the list. Nothing changes until the question is
    // confirmed, since the dispatch sits in the callback.
    void this.view.createConfirm('确认要删除吗?', '', () => this.store.dispatch(OrderRequestActions.RemoveOrder(index)));
  }

  protected handleClearOrders(): void {
    // Clearing is loading an empty list, by the same action that brings a restored cart.
    void this.view.createConfirm('确认要清空列表吗?', '', () => this.store.dispatch(OrderRequestActions.LoadSuccess([])));
  }

  protected handleToAddsPage(): void {
    this.store.dispatch(OrderRequestActions.ToAddsPage(this.plainIDs()));
  }

  protected handleCreateOrders(): void {
    this.store.dispatch(OrderRequestActions.CheckCreateOrders(this.plainIDs()));
  }

  /**
   * Decoded at each call, because inputs are set only after construction: a field initialised from
   * them would see just the empty defaults.
   */
  private plainIDs() {
    return { lotteryID: hexToStr(this.lotteryID()), lotteryGroupID: hexToStr(this.lotteryGroupID()) };
  }
}
