import { NgTemplateOutlet, SlicePipe } from '@angular/common';
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import type { PageName } from '../../core/nav/page-table';
import { Span, listState } from '../../store/list-table';
import type { JReportsState, TeamTable } from '../../store/team-table';
import { Figure, FiguresComponent } from './figures';
import { IconComponent } from './icon';
import type { Filter } from './list-filters';
import { ListScreenComponent } from './list-screen';
import { MoreComponent } from './more';
import { PageComponent } from './page';
import { ReportTotalComponent } from './report-total';

/** What is special about a team's report, on its own page and on those of the juniors. */
export interface TeamScreen<S, R> {
  list: TeamTable<S>;
  title: string;
  filters: readonly (readonly Filter<S>[])[];
  /** What a tapped row sends down. */
  junior: (row: R) => unknown;
  /** What stands above the juniors on the first page; the others say it in one way. */
  juniors?: string;
  /** Beside each name. */
  result?: Figure<R>;
  /** In the bar of the total. */
  total: Figure<R>;
  /** The bar stands on the first page even when there is no total. */
  alwaysTotal?: boolean;
  figures: readonly Figure<R>[];
  /** The first page: the cross leads back to it from any level. */
  page: PageName;
}

/** The rows of one account: its own, and those of its juniors, which lead down. */
@Component({
  selector: 'cc-team-rows',
  imports: [FiguresComponent, IconComponent, MoreComponent, NgTemplateOutlet, SlicePipe],
  templateUrl: './team-rows.html',
  styleUrl: './team-rows.scss',
})
export class TeamRowsComponent<S extends object, R extends { userName: string }> {
  readonly screen = input.required<TeamScreen<S, R>>();
  readonly report = input<JReportsState<R>>();
  readonly juniors = input<string>();
  private readonly store = inject(Store);

  protected goDown(row: R): void {
    this.store.dispatch(this.screen().list.down(this.screen().junior(row)));
  }
}

/** The first page of a team's report. */
@Component({
  selector: 'cc-team-report',
  imports: [ListScreenComponent, ReportTotalComponent, TeamRowsComponent],
  template: `
    <cc-list-screen [screen]="page()">
      @if (report()?.currentReport) {
        <cc-team-rows [screen]="screen()" [report]="report()" [juniors]="screen().juniors" />
      }
      @if (screen().alwaysTotal || report()?.totalReport) {
        <cc-report-total foot [of]="report()?.totalReport" [result]="screen().total" [figures]="screen().figures" />
      }
    </cc-list-screen>
  `,
  styles: ':host { display: contents; }',
})
export class TeamReportComponent<S extends object, R extends { userName: string }> {
  readonly screen = input.required<TeamScreen<S, R>>();
  readonly report = input<JReportsState<R>>();

  protected readonly page = computed(() => {
    const { currentReport } = this.report() ?? {};
    return { ...this.screen(), notice: '当前没有数据!', rows: currentReport ? [currentReport] : [] };
  });
}

/** The page of a junior's report. What it shows has been loaded before it opened; without that it closes itself. */
@Component({
  selector: 'cc-team-report-junior',
  imports: [IconComponent, PageComponent, ReportTotalComponent, TeamRowsComponent],
  template: `
    <cc-page [title]="name()">
      <button end type="button" class="tap" aria-label="关闭" (click)="handleClose()"><cc-icon name="close" /></button>
      @if (report(); as report) {
        <div class="stack">
          <span class="s muted"
            >统计区间：<span class="whole">{{ span().dateFrom }}~</span><wbr /><span class="whole">{{ span().dateTo }}</span></span
          >
          <cc-team-rows [screen]="screen()" [report]="report" />
        </div>
      }
      <cc-report-total foot [of]="report()?.totalReport" [result]="screen().total" [figures]="screen().figures" />
    </cc-page>
  `,
  styles: ':host { display: contents; } .whole { white-space: nowrap; }',
})
export class TeamReportJuniorComponent<S extends object, R extends { userName: string }> implements OnInit {
  readonly screen = input.required<TeamScreen<S, R>>();
  readonly name = input.required<string>();
  readonly report = input<JReportsState<R>>();

  private readonly store = inject(Store);
  protected readonly span = computed(() => this.store.selectSignal(listState(this.screen().list))() as unknown as Span);

  ngOnInit(): void {
    if (!this.name() || !this.report()) this.store.dispatch(AppActions.NavPop());
  }

  protected handleClose(): void {
    this.store.dispatch(AppActions.NavPop(this.screen().page));
  }
}
