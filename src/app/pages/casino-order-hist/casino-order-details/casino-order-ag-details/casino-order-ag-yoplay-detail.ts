/*
 * Shows one AG order of the yoplay kind. The base class loads the order and reads it back from the
 * store, and this class adds only the blocks that the template draws from it.
 */
import { Component } from '@angular/core';
import type { AgYoplayOrderDetail } from '../../../../services/casino-orders';
import { LoadStateComponent } from '../../../../shared/components/load-state';
import { CasinoOrderFrameComponent } from '../casino-order-frame';
import { CasinoOrderDetailPage } from './casino-order-detail-page';
import { yoplay } from './order-blocks';

@Component({
  selector: 'page-casino-order-ag-yoplay-detail',
  imports: [CasinoOrderFrameComponent, LoadStateComponent],
  templateUrl: './casino-order-detail.html',
})
export class CasinoOrderAgYoplayDetailPage extends CasinoOrderDetailPage<AgYoplayOrderDetail> {
  protected readonly blocks = yoplay;
}
