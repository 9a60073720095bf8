/*
 * The detail page of a slot order, made of the common base class, the shared template and the
 * blocks for slots.
 */
import { Component } from '@angular/core';
import type { AgSlotOrderDetail } from '../../../../services/casino-orders';
import { LoadStateComponent } from '../../../../shared/components/load-state';
import { CasinoOrderFrameComponent } from '../casino-order-frame';
import { CasinoOrderDetailPage } from './casino-order-detail-page';
import { slot } from './order-blocks';

@Component({
  selector: 'page-casino-order-ag-slot-detail',
  imports: [CasinoOrderFrameComponent, LoadStateComponent],
  templateUrl: './casino-order-detail.html',
})
export class CasinoOrderAgSlotDetailPage extends CasinoOrderDetailPage<AgSlotOrderDetail> {
  /**
   * Protected is enough for the template to read it, and keeps it out of reach of other classes.
   */
  protected readonly blocks = slot;
}
