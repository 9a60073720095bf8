import { Component, computed, input, output } from '@angular/core';
import type { ChasedOrder } from '../../../services/order.provider';
import { IconComponent } from '../../../shared/components/icon';
import { OrderCodeComponent } from '../../../shared/components/order-code';
import { OrderPictureComponent, orderPicture, unplaced } from '../../../shared/components/order-picture';
import { MoneyPipe } from '../../../shared/pipes/money';
import { OrderStatus } from '../../../store/master/order-status';

/** One issue of a chase. */
@Component({
  selector: 'add-order-detail-item',
  imports: [IconComponent, MoneyPipe, OrderCodeComponent, OrderPictureComponent],
  templateUrl: './add-order-detail-item.html',
  styleUrl: '../../../shared/components/order-hist-item.scss',
})
export class AddOrderDetailItemComponent {
  readonly item = input.required<ChasedOrder>();
  readonly isTeam = input(false);
  readonly revokeOrder = output();
  readonly toOrderDetailPage = output();

  /** Its order isn't placed yet. */
  private readonly waits = computed(() => this.item().orderStatus === 0);
  protected readonly picture = computed(() => (this.waits() ? unplaced : orderPicture(this.item().orderStatus)));
  protected readonly canRevoke = computed(() => !this.isTeam() && (this.waits() || this.item().orderStatus === OrderStatus.UNDRAW));
  protected readonly codes = computed(() => (this.item().openCode || '').split(',').filter(Boolean));
}
