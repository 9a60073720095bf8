/*
 * Opens real pages a minute before midnight, moves the clock past it and looks at which days they
 * then ask the server for. `open` comes first: it builds the app, sets the shared `page` and
 * empties `asked`, where the stubbed HttpClient notes each request without answering it.
 * `midnight` then turns the day, either for a member who comes back to the app or for one who kept
 * looking, and `days` reads the dates out of `asked`. Requests made before the step under test
 * have to be cleared away first, or their dates would count as well.
 */
import { HttpClient } from '@angular/common/http';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { NEVER, firstValueFrom } from 'rxjs';
import { minutes } from '../../core/clock';
import { DateRange } from '../../core/helpers/date-util';
import { Loads } from '../../core/loads';
import { PageStack } from '../../core/nav/page-stack';
import { CREDENTIALS } from '../../core/token.provider';
import * as slices from '../../store/reducers';
import { provideIonic } from '../ionic';
import { pageLoaders } from '../nav/page-loaders';
import { rootEffects } from './effects';

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

/**
 * Months count from 0, so 11 is December and this is 2026-12-15, local time.
 */
const evening = new Date(2026, 11, 15, 23, 59);
const nextDay = new Date(2026, 11, 16, 0, 0, 1);
/**
 * Waits in real time, as setTimeout isn't faked.
 */
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

let asked: string[];
let page: ComponentFixture<unknown>;

/**
 * Stands for the member coming back to the app.
 */
const look = () => document.dispatchEvent(new Event('visibilitychange'));

beforeEach(() => {
  // Only Date is faked; timers run on, or `wait` and the clock's own ticks would stand still. The
  // `look` after it brings whatever outlived the last case back to the evening.
  vi.useFakeTimers({ toFake: ['Date'], now: evening });
  look();
});
afterEach(() => vi.useRealTimers());

async function open(name: keyof typeof pageLoaders, contractType?: number): Promise<void> {
  asked = [];
  // Notes address and query as one text, which `days` can search for dates, and gives back NEVER,
  // so no list ever fills.
  const ask = (address: string, query?: object) => (asked.push(`${address} ${JSON.stringify(query ?? '')}`), NEVER);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(rootEffects),
      provideIonic({ useSetInputAPI: true }),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { post: ask, get: ask } },
    ],
  });
  // The page is opened without the router, so the stack has to be told that it is the one on top.
  TestBed.inject(PageStack).pages = [{ page: name }];
  // No request is answered here, so this load would never arrive by itself.
  TestBed.inject(Loads).of('contract.gameTypes').arrive();
  page = TestBed.createComponent(await pageLoaders[name]!());
  page.nativeElement.classList.add('ion-page');
  show(true);
  // Set before the first detectChanges, so the page starts out with its contract type. The third
  // tab can be tapped only after that, once the tabs are drawn.
  if (contractType) page.componentRef.setInput('contractType', contractType);
  page.detectChanges();
  if (contractType) choose('[role=tab]', 2);
  asked = [];
}

/**
 * An element without client rects counts as not drawn. The test decides this itself instead of
 * relying on a layout.
 */
const show = (drawn: boolean) => (page.nativeElement.getClientRects = () => (drawn ? [new DOMRect()] : []));
const choose = (what: string, index: number) => {
  page.nativeElement.querySelectorAll(what)[index].click();
  page.detectChanges();
};
/**
 * Raises the output on the control itself, found by its tag name, so the tests needn't work its
 * inner buttons.
 */
const tell = (control: string, event: string, value: unknown, index = 0) => {
  page.debugElement.queryAll((element) => element.name === control)[index].triggerEventHandler(event, value);
  page.detectChanges();
};
const scrollTo = (scrollTop: number) =>
  page.nativeElement.querySelector('ion-content').dispatchEvent(new CustomEvent('ionScroll', { detail: { scrollTop }, bubbles: true }));
/** Who looks away has the new day at once when they come back; who looks on, within a second. */
async function midnight(awake = false): Promise<void> {
  vi.setSystemTime(nextDay);
  // Awake, nothing but the clock's next tick may bring the new day, so no visibilitychange is
  // sent.
  if (awake) await firstValueFrom(minutes);
  else look();
  // What follows the change of day comes with a delay; asking at once would find nothing.
  await wait(150);
  page.detectChanges();
}
/** What was asked for, with the days that are named there. */
const days = () => [...new Set(asked.flatMap((request) => request.match(/2026-\d\d-\d\d/g) ?? []))].join(' ');

// `days` names each date once, so a list from the 16th to the 16th gives a single one. The last
// two rows end on the 15th even after midnight, and their number is the contractType handed to
// `open`.
it.each([
  ['OrderHistPage', '2026-12-16'],
  ['AddOrderHistPage', '2026-12-16'],
  ['TeamOrderHistPage', '2026-12-16'],
  ['TeamAddOrderHistPage', '2026-12-16'],
  ['OrderLotteryReportPage', '2026-12-16'],
  ['OrderReportPage', '2026-12-16'],
  ['TeamOrderReportPage', '2026-12-16'],
  ['CashHistPage', '2026-12-16'],
  ['TeamCashHistPage', '2026-12-16'],
  ['RebateHistPage', '2026-12-16'],
  ['DwHistPage', '2026-12-16'],
  ['TeamDwHistPage', '2026-12-16'],
  ['CoinOrderListPage', '2026-12-16'],
  ['CasinoCashHistPage', '2026-12-16'],
  ['TeamCasinoCashHistPage', '2026-12-16'],
  ['CasinoReportPage', '2026-12-16'],
  ['TeamCasinoReportPage', '2026-12-16'],
  ['AgentPage', '2026-12-16'],
  ['SalaryPage', '2026-12-15', 1],
  ['DividendPage', '2026-12-01 2026-12-15', 2],
] as const)('%s shows and asks for the new day while it is looked at: %s', async (name, then, contractType?: number) => {
  await open(name, contractType);
  await midnight();
  expect(days()).toBe(then);
});

it.each([['TeamOrderHourReportPage'], ['TeamCasinoHourReportPage'], ['TimeSalaryPage', 5]] as const)(
  '%s stays at the hour that an agent works through',
  async (name, contractType?: number) => {
    await open(name, contractType);
    await midnight();
    // Compares the requests themselves, as even one without a date would be too many.
    expect(asked).toEqual([]);
  },
);

it.each(['EventSignDetailPage', 'WithdrawPage'] as const)('%s has what the server counts by the day counted anew', async (name) => {
  await open(name);
  await midnight();
  // These requests needn't name a day, so they are counted instead.
  expect(asked).toHaveLength(1);
});

describe('a list over midnight', () => {
  it('that shows yesterday’s goes on doing so', async () => {
    await open('CashHistPage');
    tell('cc-date-range', 'selectDateType', DateRange.YESTERDAY);
    expect(days()).toBe('2026-12-14');
    asked = [];
    await midnight(true);
    // Yesterday moves along: the 14th when it was chosen, the 15th after midnight. The choice is
    // kept, not the date it stood for.
    expect(days()).toBe('2026-12-15');
  });

  it('keeps the days that were picked by hand', async () => {
    await open('OrderHistPage');
    tell('cc-date-picker', 'pick', '2026-12-10');
    asked = [];
    await midnight();
    // Midnight alone needn't ask for anything here, so a change of status brings on a request. It
    // still runs from the picked 10th to the 15th, the end it had before midnight.
    tell('cc-order-status', 'change', 1);
    expect(days()).toBe('2026-12-10 2026-12-15');
  });

  it('stays where the member reads it, until they come back to its top', async () => {
    await open('OrderHistPage');
    scrollTo(500);
    // Awake, because whoever comes back gets the new day at once; here the list must hold still
    // under the reader.
    await midnight(true);
    expect(days()).toBe('');
    scrollTo(0);
    await wait(150);
    expect(days()).toBe('2026-12-16');
  });

  it('asks for nothing beneath another page, and for the new day once it is shown again', async () => {
    await open('OrderHistPage');
    // Scrolled down as well, so that the last step shows that coming back to the page is enough,
    // without a scroll to the top.
    scrollTo(500);
    show(false);
    await midnight();
    expect(asked).toEqual([]);
    show(true);
    // Ionic sends this when a page is shown again; without its router the test has to.
    page.nativeElement.dispatchEvent(new CustomEvent('ionViewWillEnter'));
    await wait(150);
    expect(days()).toBe('2026-12-16');
  });
});
