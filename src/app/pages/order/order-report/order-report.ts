/*
 * Shows a report with one card per row, headed by the row's statsDate. The reader narrows it by a
 * range and by an interval chosen from master data, both declared in the screen object. The rows
 * come from the store, and the figures table sets which amounts appear on a card.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { OrderReportRow } from '../../../services/order.provider';
import { Figure, FiguresComponent } from '../../../shared/components/figures';
import { ListScreen, ListScreenComponent } from '../../../shared/components/list-screen';
import { OrderReportState, orderReport } from '../../../store/order-report/reducer';
import { getMasterDateIntTypes, getOrderReportState } from '../../../store/selectors';

const screen: ListScreen<OrderReportState> = {
  list: orderReport,
  title: '彩票报表',
  filters: [[{ kind: 'range' }], [{ kind: 'choice', field: 'dateInterval', label: '统计类型：', options: getMasterDateIntTypes }]],
};

/**
 * The order here is the order handed to the figures component, the same for the cards of all rows.
 */
const figures: Figure<OrderReportRow>[] = [
  ['消费：', 'actualBetAmount'],
  ['返点：', 'rebateAmount'],
  ['盈利：', 'plAmount'],
  ['中奖：', 'bonusAmount'],
];

/**
 * Rows are tracked by statsDate, which therefore has to be unique within the report; Angular can't
 * tell rows with equal keys apart reliably.
 */
@Component({
  selector: 'page-order-report',
  imports: [FiguresComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (row of report().orderReports; track row.statsDate) {
        <section class="card">
          <h2 class="h">{{ row.statsDate }}</h2>
          <cc-figures [of]="row" [figures]="figures" />
        </section>
      }
    </cc-list-screen>
  `,
})
export class OrderReportPage {
  /**
   * A signal, so the template reads it as report() and is drawn again when the slice changes.
   */
  protected readonly report = inject(Store).selectSignal(getOrderReportState);
  protected readonly screen = screen;
  protected readonly figures = figures;
}
