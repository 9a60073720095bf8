/*
 * The detail page of a hunter order, which only picks the blocks to show; the rest comes from the
 * base class and a template shared with its sibling pages.
 */
import { Component } from '@angular/core';
import type { AgHunterOrderDetail } from '../../../../services/casino-orders';
import { LoadStateComponent } from '../../../../shared/components/load-state';
import { CasinoOrderFrameComponent } from '../casino-order-frame';
import { CasinoOrderDetailPage } from './casino-order-detail-page';
import { hunter } from './order-blocks';

@Component({
  selector: 'page-casino-order-ag-hunter-detail',
  imports: [CasinoOrderFrameComponent, LoadStateComponent],
  templateUrl: './casino-order-detail.html',
})
export class CasinoOrderAgHunterDetailPage extends CasinoOrderDetailPage<AgHunterOrderDetail> {
  /**
   * Set after the base constructor has run, so that constructor can't read it yet.
   */
  protected readonly blocks = hunter;
}
