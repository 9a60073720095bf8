/*
 * Asks the store for one casino order when its page opens and offers the answer to the template as
 * a signal. The order may be null for a while, so the blocks of a subclass have to work without
 * one.
 */
import { Directive, OnInit, Signal, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '../../../../core/loads';
import type { CasinoOrderDetail } from '../../../../services/casino-orders';
import { CasinoOrderDetailActions } from '../../../../store/casino-order-detail/actions';
import { getCasinoOrderDetailState } from '../../../../store/selectors';
import type { OrderBlocks } from '../casino-order-frame';

/** The page of one order; its kinds differ in what they show of it. */
@Directive()
export abstract class CasinoOrderDetailPage<R extends CasinoOrderDetail> implements OnInit {
  readonly pfType = input('');
  readonly gameType = input('');
  readonly orderID = input('');
  protected abstract readonly blocks: OrderBlocks<R>;

  private readonly store = inject(Store);
  /**
   * The cast checks nothing at run time: the subclass's R has to fit the kind of order that
   * gameType asks for.
   */
  protected readonly order = ownRecord('casinoOrderDetail', this.store.selectSignal(getCasinoOrderDetailState) as Signal<R | null>);

  ngOnInit(): void {
    // Inputs have no values yet in the constructor, so they are read here, once. A later change of
    // them loads nothing.
    const order = { pfType: this.pfType(), gameType: this.gameType(), orderID: this.orderID() };
    this.store.dispatch(CasinoOrderDetailActions.Load(order));
  }
}
