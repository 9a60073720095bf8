/*
 * The detail page of a sport order. Like its siblings it leaves the work to the base class and
 * differs in selector, order type and blocks.
 */
import { Component } from '@angular/core';
import type { AgSportOrderDetail } from '../../../../services/casino-orders';
import { LoadStateComponent } from '../../../../shared/components/load-state';
import { CasinoOrderFrameComponent } from '../casino-order-frame';
import { CasinoOrderDetailPage } from './casino-order-detail-page';
import { sport } from './order-blocks';

@Component({
  selector: 'page-casino-order-ag-sport-detail',
  imports: [CasinoOrderFrameComponent, LoadStateComponent],
  templateUrl: './casino-order-detail.html',
})
export class CasinoOrderAgSportDetailPage extends CasinoOrderDetailPage<AgSportOrderDetail> {
  /**
   * A change to the shared template reaches the sibling pages too; a change for sport orders alone
   * belongs in these blocks.
   */
  protected readonly blocks = sport;
}
