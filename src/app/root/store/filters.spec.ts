/*
 * Checks that the controls above a list reach the request for that list. Each case renders a page
 * with the real store and effects, makes every control send a value of its own, and compares the
 * last query with what was sent. After that it tries the choice of a period and of two days, on
 * pages that have them.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { DateRange, DateUtil } from '../../core/helpers/date-util';
import { PageStack } from '../../core/nav/page-stack';
import { CREDENTIALS } from '../../core/token.provider';
import * as slices from '../../store/reducers';
import { provideIonic } from '../ionic';
import { pageLoaders } from '../nav/page-loaders';
import { rootEffects } from './effects';

/** What each control above a list tells the one who uses it. */
const events: Record<string, string[]> = {
  'cc-date-picker': ['pick'],
  'cc-select': ['choose'],
  'cc-order-status': ['change'],
  'cc-tab-status': ['change'],
  'cc-search-input': ['changeUserNameInput', 'searchInput'],
};
/**
 * Date controls need a real day, where the others can send the name of their field as a mark.
 */
const days: Record<string, string> = { startTime: '2020-02-01', endTime: '2020-02-29' };

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

// The fields stand in the order of their controls on the page, as they are paired by position. The
// two numbers are the contract type and the tab to open, counted from 0.
it.each([
  ['OrderHistPage', 'lotteryID orderStatus'],
  ['AddOrderHistPage', 'lotteryID orderStatus'],
  ['TeamOrderHistPage', 'lotteryID relationType userName orderStatus'],
  ['TeamAddOrderHistPage', 'lotteryID relationType userName orderStatus'],
  ['OrderLotteryReportPage', ''],
  ['RebateHistPage', ''],
  ['OrderReportPage', 'dateInterval'],
  ['TeamOrderReportPage', 'juniorName'],
  ['TeamOrderHourReportPage', 'juniorName'],
  ['CashHistPage', 'cashType'],
  ['TeamCashHistPage', 'cashType relationType userName'],
  ['DwHistPage', 'dwType dwStatus'],
  ['TeamDwHistPage', 'dwType dwStatus relationType userName'],
  ['CoinOrderListPage', 'orderStatus'],
  ['CasinoCashHistPage', 'pfType gameType cashType'],
  ['TeamCasinoCashHistPage', 'pfType gameType cashType relationType userName'],
  ['CasinoOrderHistPage', 'pfType gameType'],
  ['CasinoReportPage', 'pfType gameType'],
  ['TeamCasinoReportPage', 'pfType gameType juniorName'],
  ['TeamCasinoHourReportPage', 'pfType gameType userName'],
  ['SalaryPage', 'contractStatus gameType userName', 1, 1],
  ['SalaryPage', 'startTime endTime contractStatus gameType userName', 1, 2],
  ['DividendPage', 'dateType contractStatus gameType userName', 2, 2],
  ['MoonDividendPage', 'startTime contractStatus gameType userName', 21, 2],
] as const)('%s asks for what is chosen above it: %s', async (name, fields, contractType?: number, tab?: number) => {
  const asked: object[] = [];
  // Notes the query and never answers, so only the asking is tested.
  const post = (_: string, query: object) => (asked.push(query), NEVER);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(rootEffects),
      provideIonic({ useSetInputAPI: true }),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { post, get: () => NEVER } },
    ],
  });
  TestBed.inject(PageStack).pages = [{ page: name }];
  const page = TestBed.createComponent(await pageLoaders[name]!());
  if (contractType) page.componentRef.setInput('contractType', contractType);
  page.detectChanges();
  // Before the controls are looked up, since another tab can bring other controls.
  if (tab) page.nativeElement.querySelectorAll('[role=tab]')[tab].click();
  page.detectChanges();
  const choices =
    'cc-list-screen cc-tab-status, label > cc-select, .filters cc-select, .filters cc-date-picker, cc-order-status, cc-search-input';
  const controls = page.debugElement.queryAll(By.css(choices));
  // Each sends the name of its own field, or a day.
  const sent = (fields.match(/\w+/g) ?? []).map((field) => [field, days[field] ?? field]);
  // Catches a control that was added or removed without its row; an empty row demands that there
  // is none.
  expect(controls).toHaveLength(sent.length);
  // A search field sends both its events, the typed text first and then the search itself.
  sent.forEach(([, value], index) => events[controls[index].name].forEach((event) => controls[index].triggerEventHandler(event, value)));
  // Only the last query is compared, and it must still hold all earlier choices. Further fields in
  // it are allowed.
  expect(asked.at(-1)).toMatchObject(Object.fromEntries(sent));

  const [period] = page.debugElement.queryAll(By.css('cc-list-screen cc-date-range'));
  period?.triggerEventHandler('selectDateType', DateRange.YESTERDAY);
  // Searched in the text of the query, so the name of the date field doesn't matter.
  if (period) expect(JSON.stringify(asked.at(-1))).toContain(DateUtil.getDate(DateRange.YESTERDAY).dateFrom);
  const [from, to] = page.debugElement.queryAll(By.css('cc-list-screen cc-date-picker'));
  from?.triggerEventHandler('pick', days.startTime);
  to?.triggerEventHandler('pick', days.endTime);
  // The pattern also demands that the first day stands before the last one.
  if (from) expect(JSON.stringify(asked.at(-1))).toMatch(/2020-02-01.*2020-02-29/);
});
