import { Component, input } from '@angular/core';
import { Figure, FiguresComponent } from '../../../shared/components/figures';
import { PageComponent } from '../../../shared/components/page';
import { CasinoOrderHistStatusComponent } from '../casino-order-hist-status';

/** What the page of one kind of order shows, block by block. Each inner list of figures is a line. */
export interface OrderBlocks<R> {
  title: (order: Partial<R>) => string;
  summary: readonly Figure<R>[];
  /** Whether it has been paid out. */
  status?: keyof R;
  amounts: readonly (readonly Figure<R>[])[];
  /** What was bet on. */
  bet?: readonly (readonly Figure<R>[])[];
  /** Numbers and times, one below the other. */
  facts: readonly Figure<R>[];
}

/** The page of one order on a casino platform. Its labels stand without an order, too. */
@Component({
  selector: 'casino-order-frame',
  imports: [CasinoOrderHistStatusComponent, FiguresComponent, PageComponent],
  templateUrl: './casino-order-frame.html',
  styleUrl: './casino-order-frame.scss',
})
export class CasinoOrderFrameComponent<R> {
  readonly pfType = input('');
  readonly order = input.required<R | null>();
  readonly blocks = input.required<OrderBlocks<R>>();

  protected write([, field, write = String]: Figure<R>): string | null {
    const order: Partial<R> = this.order() ?? {};
    return write(typeof field === 'function' ? field(order) : order[field]);
  }
}
