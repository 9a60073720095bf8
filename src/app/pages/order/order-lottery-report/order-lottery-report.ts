/*
 * Shows a report with one card per row, headed by the lottery's name. The list screen gets its
 * slice and its range filter from the screen object, and the rows come from the same report's
 * state in the store. The figures table decides which amounts a card shows and in what order.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { OrderLotteryReportRow } from '../../../services/order.provider';
import { Figure, FiguresComponent } from '../../../shared/components/figures';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { OrderLotteryReportState, orderLotteryReport } from '../../../store/order-lottery-report/reducer';
import { getOrderLotteryReportState } from '../../../store/selectors';

const screen: ListScreen<OrderLotteryReportState> = {
  list: orderLotteryReport,
  title: '彩种报表',
  filters: [[{ kind: 'range' }]],
};

/**
 * Pairs of a label and the row's field that supplies the amount; a new line here adds a figure to
 * the cards.
 */
const figures: Figure<OrderLotteryReportRow>[] = [
  ['代购：', 'betAmount'],
  ['返点：', 'rebateAmount'],
  ['确认代购：', 'actualBetAmount'],
  ['中奖：', 'bonusAmount'],
  ['撤单金额：', 'revokeAmount'],
  ['盈亏：', 'plAmount'],
];

/**
 * Rows are tracked by position, so two rows with the same lotteryName don't clash.
 */
@Component({
  selector: 'page-order-lottery-report',
  imports: [FiguresComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (row of report().orderReports; track $index) {
        <section class="card">
          <h2 class="h">{{ row.lotteryName }}</h2>
          <cc-figures [of]="row" [figures]="figures" />
        </section>
      }
    </cc-list-screen>
  `,
})
export class OrderLotteryReportPage {
  protected readonly report = inject(Store).selectSignal(getOrderLotteryReportState);
  /**
   * A template reaches members of its class, not constants of the module, hence this field and the
   * next.
   */
  protected readonly screen = screen;
  protected readonly figures = figures;
}
