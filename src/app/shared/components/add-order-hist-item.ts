import { Component, computed, input, output } from '@angular/core';
import type { AddOrderRecord } from '../../services/order.provider';
import { isChaseOpen } from '../../store/master/order-status';
import { MoneyPipe } from '../pipes/money';
import { IconComponent } from './icon';
import { OrderPictureComponent, chasePicture } from './order-picture';

/** A chase in a list of chases. */
@Component({
  selector: 'add-order-hist-item',
  imports: [IconComponent, MoneyPipe, OrderPictureComponent],
  templateUrl: './add-order-hist-item.html',
  styleUrl: './order-hist-item.scss',
})
export class AddOrderHistItemComponent {
  readonly item = input.required<AddOrderRecord>();
  /** A row of somebody's team says whose it is, and offers nothing. */
  readonly isTeam = input(false);
  /** Who is logged in. */
  readonly userName = input<string | null>();
  readonly toAddOrderDetailPage = output();
  readonly revokeAddOrder = output();

  protected readonly picture = computed(() => chasePicture(this.item().orderStatus));
  protected readonly canRevoke = computed(() => isChaseOpen(Number(this.item().orderStatus)));
}
