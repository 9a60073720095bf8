/*
 * The detail page of a round order. It binds the common base class to the round type and supplies
 * the matching blocks for the shared template.
 */
import { Component } from '@angular/core';
import type { AgRoundOrderDetail } from '../../../../services/casino-orders';
import { LoadStateComponent } from '../../../../shared/components/load-state';
import { CasinoOrderFrameComponent } from '../casino-order-frame';
import { CasinoOrderDetailPage } from './casino-order-detail-page';
import { round } from './order-blocks';

@Component({
  selector: 'page-casino-order-ag-round-detail',
  imports: [CasinoOrderFrameComponent, LoadStateComponent],
  templateUrl: './casino-order-detail.html',
})
export class CasinoOrderAgRoundDetailPage extends CasinoOrderDetailPage<AgRoundOrderDetail> {
  /**
   * Has to fit the type argument above: these blocks are meant for an AgRoundOrderDetail.
   */
  protected readonly blocks = round;
}
