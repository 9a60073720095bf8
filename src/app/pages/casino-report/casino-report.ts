/*
 * Shows the member's own casino report as one card for each row, with the total at the foot. The
 * shared list screen gets the list and its filters from the screen object, while rows and total
 * are read from the store. Cards and foot use the same figures.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { casinoChoices } from '../../shared/casino-choices';
import { FiguresComponent } from '../../shared/components/figures';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { ReportTotalComponent } from '../../shared/components/report-total';
import { CasinoReportState, casinoReport } from '../../store/casino-report/reducer';
import { getCasinoReportRows, getCasinoReportTotal } from '../../store/selectors';
import { casinoFigures, casinoResult } from './figures';

/**
 * Dates make the first line of filters. The choices shared by the casino reports are a whole line
 * themselves, so they are not wrapped again.
 */
const screen: ListScreen<CasinoReportState> = {
  list: casinoReport,
  title: '真人报表',
  filters: [[{ kind: 'range' }], casinoChoices],
};

/** The member's own casino report, day by day. */
@Component({
  selector: 'page-casino-report',
  imports: [FiguresComponent, ListScreenComponent, ReportTotalComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (row of rows(); track $index) {
        <section class="card">
          <h2 class="h">{{ row.userName === '合计' ? '' : row.statsDate }}</h2>
          <cc-figures [of]="row" [figures]="figures" />
        </section>
      }
      @if (total(); as total) {
        <cc-report-total foot [of]="total" [result]="result" [figures]="figures" />
      }
    </cc-list-screen>
  `,
})
export class CasinoReportPage {
  private readonly store = inject(Store);
  /**
   * A row whose userName is 合计 gets an empty heading instead of a date. Rows are tracked by
   * position, so they need no key of their own.
   */
  protected readonly rows = this.store.selectSignal(getCasinoReportRows);
  /**
   * While this is empty the foot is not drawn.
   */
  protected readonly total = this.store.selectSignal(getCasinoReportTotal);
  protected readonly screen = screen;
  protected readonly figures = casinoFigures;
  protected readonly result = casinoResult;
}
