import { Component, inject } from '@angular/core';
import { UtilProvider } from '../../../core/util.provider';
import { ListScreenComponent } from '../../../shared/components/list-screen';
import { OrderHistItemComponent } from '../../../shared/components/order-hist-item';
import { isInTab } from '../../../shared/components/page-tabs';
import { PagesPipe } from '../../../shared/pipes/pages';
import { OrderHistActions } from '../../../store/order-hist/actions';
import { OrderHistPage } from '../../order/order-hist/order-hist';

/** The same bets beside the game: today's, whenever their tab is chosen. The game page clears them. */
@Component({
  selector: 'page-new-order-hist',
  imports: [ListScreenComponent, OrderHistItemComponent, PagesPipe],
  templateUrl: '../../order/order-hist/order-hist.html',
})
export class NewOrderHistPage extends OrderHistPage {
  private readonly util = inject(UtilProvider);
  private readonly around = this.util.page;
  /** An order lies over the tab: back from there, the member goes on reading. */
  private covered = false;
  /** Opened by its address it is a page like any other. */
  protected override readonly tab = isInTab();

  ionViewWillEnter(): void {
    if (this.tab && !this.covered) this.store.dispatch(OrderHistActions.Load());
    this.covered = false;
  }

  ionViewWillLeave(): void {
    this.covered = this.util.page !== this.around;
  }
}
