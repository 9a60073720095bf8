import { Component, computed, input, output } from '@angular/core';
import type { OrderRecord } from '../../services/order.provider';
import { OrderStatus } from '../../store/master/order-status';
import { IconComponent } from './icon';
import { OrderPictureComponent, orderPicture } from './order-picture';

/** A bet in a list of bets. */
@Component({
  selector: 'order-hist-item',
  imports: [IconComponent, OrderPictureComponent],
  templateUrl: './order-hist-item.html',
  styleUrl: './order-hist-item.scss',
})
export class OrderHistItemComponent {
  readonly item = input.required<OrderRecord>();
  /** A row of somebody's team says whose it is, and offers nothing. */
  readonly isTeam = input(false);
  /** Who is logged in. */
  readonly userName = input<string | null>();
  readonly toOrderDetailPage = output();
  readonly revokeOrder = output();
  readonly openAddOrderDialog = output();

  protected readonly picture = computed(() => orderPicture(this.item().orderStatus));
  protected readonly canRevoke = computed(() => Number(this.item().orderStatus) === OrderStatus.UNDRAW);
  /** Bets on other platforms' lotteries can't be placed again. */
  protected readonly canRepeat = computed(() => this.item().pfType === null);
}
