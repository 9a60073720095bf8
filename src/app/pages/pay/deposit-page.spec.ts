/*
 * Checks what the deposit pages show and dispatch when they are opened by an address, when new
 * terms arrive, and when the device still keeps an order. The pages run on the real reducers,
 * while the tests play storage, server and clock. A test fills entries before it creates the page,
 * since the injector hands them over then. The first detectChanges runs ngOnInit, which starts to
 * look for a kept order; only after read() does the page show that order or ask for the list.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { md5 } from 'js-md5';
import { Subject } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { beforeChange } from '../../core/before-change';
import { serverTime } from '../../core/clock';
import { hexToStr, strToHex } from '../../core/helpers/text';
import { ToRead } from '../../core/to-read';
import { CREDENTIALS } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { PayPageType, type PayTypeGroup } from '../../services/pay.provider';
import { offered } from '../../store/deposit/testing/offered';
import { PayH5Actions } from '../../store/pay-h5/actions';
import { PayQrActions } from '../../store/pay-qr/actions';
import { PayQrEffects } from '../../store/pay-qr/effects';
import { PayListActions } from '../../store/pay-list/actions';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import * as slices from '../../store/reducers';
import { getPayH5State, getPayQrState } from '../../store/selectors';
import { PayCardPage } from './pay-card';
import { PayH5Page } from './pay-h5';
import { PayQrPage } from './pay-qr';
import { PayQrTransferPage } from './pay-qr-transfer';
import { PayTransferPage } from './pay-transfer';

/** What the device keeps; reading it takes a moment. */
let entries: Record<string, string>;
/**
 * No effects are registered here, so a dispatched Load gets no answer: the list comes when a test
 * dispatches LoadSuccess itself.
 */
const providers = [
  provideStore({ ...slices }),
  provideEffects(),
  { provide: UtilProvider, useValue: {} },
  {
    provide: CREDENTIALS,
    // A factory reads entries when the injector is built, after the test has filled them; a plain
    // value would be taken while the module loads, before anything is assigned.
    useFactory: () => ({
      entries,
      store: { readAll: async () => entries, write: async () => {}, remove: async () => {} },
    }),
  },
];
/**
 * The timer fires after the promises already waiting, so the page has dealt with the device's
 * reply by then. It needs the real setTimeout, also where other timers are faked.
 */
const read = () => new Promise((done) => setTimeout(done));
const MINUTE = 60_000;

beforeEach(() => (entries = { username: 'anan' }));

const [group] = offered.list.payload;
/**
 * An address is the method's data as JSON in hex. Overriding fields in between keeps the rest, so
 * a change of max leaves pfID and type as they were.
 */
const forge = (change: object) => strToHex(JSON.stringify({ ...JSON.parse(hexToStr(offered.arg)), ...change }));
const without = (type: PayPageType): PayTypeGroup => ({ ...group, payTypes: group.payTypes.filter(({ pageType }) => pageType !== type) });

describe.each([
  [PayPageType.CARD, PayCardPage],
  [PayPageType.H5, PayH5Page],
  [PayPageType.QR, PayQrPage],
  [PayPageType.TRANSFER, PayTransferPage],
  [PayPageType.QR_TRANSFER, PayQrTransferPage],
])('opened by an address, the page of %s', (type, page) => {
  it.each([
    ['shows what the server offers', offered.arg, group, true],
    ['shows no made-up name', forge({ pfName: '充值请转 6222' }), group, false],
    ['shows no made-up amounts', forge({ remark: '6222' }), group, false],
    ['shows no method of another page', offered.arg, without(type), false],
  ])('%s', async (_, arg, methods, shown) => {
    TestBed.configureTestingModule({ providers });
    const store = TestBed.inject(Store);
    const told: Action[] = [];
    TestBed.inject(Actions).subscribe((action) => told.push(action));
    const fixture = TestBed.createComponent<unknown>(page);
    fixture.componentRef.setInput('arg', arg);
    const text = () => {
      fixture.detectChanges();
      return (fixture.nativeElement as HTMLElement).textContent;
    };
    // Nobody knows yet.
    expect(text()).not.toContain('充值');
    await read();
    expect(text()).not.toContain('充值');
    // Nothing was kept and the store has no list, so check() asks for one. Being the sole action,
    // it also shows that no method has been loaded into the page's slice yet.
    expect(told).toEqual([PayListActions.Load()]);
    store.dispatch(PayListActions.LoadSuccess([methods]));
    expect(text().includes('充值')).toBe(shown);
    expect(told.some(({ type }) => type === AppActions.NavSetPages.type)).toBe(!shown);
  });
});

it('a form shows the present terms: nothing else in it changes, and no tap counts before they can be read', async () => {
  TestBed.configureTestingModule({ providers });
  const store = TestBed.inject(Store);
  const told: Action[] = [];
  TestBed.inject(Actions).subscribe((action) => told.push(action));
  store.dispatch(offered.list);
  const fixture = TestBed.createComponent(PayH5Page);
  fixture.componentRef.setInput('arg', offered.arg);
  const page = fixture.nativeElement as HTMLElement;
  fixture.detectChanges();
  await read();
  const asked = () => told.filter(({ type }) => type === PayListActions.Load.type).length;
  expect(asked()).toBe(1);
  store.dispatch(PayH5Actions.ChangeRequestAmount('300'));
  const { ranAmount } = store.selectSignal(getPayH5State)();
  const tooSoon = () => {
    fixture.detectChanges();
    const reads = page.querySelector('cc-confirm-form .btn')!.getAttribute('app-reads')!;
    return TestBed.inject(ToRead).tooSoon(reads, performance.now());
  };
  // The same terms again: renew() compares both as JSON and returns before it tells ToRead of a
  // change.
  store.dispatch(offered.list);
  expect(tooSoon(), 'nothing has changed').toBe(false);
  // randomDecimal changes along with the limit, yet only the limit may show: the 300 typed and the
  // cents drawn for it have to stay.
  const payTypes = group.payTypes.map((method) => ({ ...method, maxDepositAmount: 777, randomDecimal: 0 }));
  // Another group has it, too, on terms of its own.
  const other = { ...group, payTypeGroupID: 2, payTypeGroupName: '热门' };
  // The other group stands first and has the old terms. A search by method alone would stop there
  // and see no change, so 777 would not appear.
  store.dispatch(PayListActions.LoadSuccess([other, { ...group, payTypes }]));
  expect(tooSoon()).toBe(true);
  expect([page.textContent.includes('最大充值金额：777'), page.querySelector('input')!.value]).toEqual([true, '300']);
  expect(page.textContent, 'what is sent').toContain(`实际应充值金额：${ranAmount}`);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(asked()).toBe(2);

  // The server has just said that the method is closed, or will.
  told.length = 0;
  store.dispatch(PayListActions.LoadSuccess([]));
  // The one action is the LoadSuccess just dispatched: a form that is open stays, though its
  // method is missing from the list.
  expect(told).toHaveLength(1);
});

it('an order that stands there again takes no tap that was made before it could be read', async () => {
  // Only the date and intervals are faked, for the age of the order. performance.now() and
  // setTimeout stay real, so read() still resolves and the wait for ToRead passes in real time.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  TestBed.configureTestingModule({ providers });
  const store = TestBed.inject(Store);
  store.dispatch(offered.list);
  const fixture = TestBed.createComponent(PayTransferPage);
  fixture.componentRef.setInput('arg', offered.arg);
  fixture.detectChanges();
  await read();
  fixture.detectChanges();
  const tooSoon = () => TestBed.inject(ToRead).tooSoon('deposit', performance.now());
  expect(tooSoon()).toBe(false);
  store.dispatch(PayTransferActions.Restore({ result: { orderID: 'A' } } as never));
  fixture.detectChanges();
  expect(tooSoon()).toBe(true);

  // When it is too late to pay, what declares it paid comes to where its text is copied.
  await vi.waitFor(() => expect(tooSoon()).toBe(false), 3000);
  // The page reads the time once a second, so its last tick may fall just short of 900000 ms. One
  // second more makes sure that late() has turned true.
  vi.advanceTimersByTime(15 * MINUTE + 1000);
  fixture.detectChanges();
  expect(tooSoon()).toBe(true);
});

const result = { orderID: 'A', bankCardNo: '付款到此', depositMoney: 300.21, postScript: 'CZ1', remark: '转A', qrImg: 'https://pay' };

// The fourth column is the text that invites to pay, the last one whether the page lets the member
// declare the order paid.
describe.each([
  [PayPageType.CARD, PayCardPage, { payUrl: 'https://pay' }, '点击跳转支付页面', false],
  [PayPageType.H5, PayH5Page, { payUrl: 'https://pay' }, '点击跳转支付页面', false],
  [PayPageType.QR, PayQrPage, { imageUrl: 'https://pay' }, '扫一扫支付', false],
  [PayPageType.TRANSFER, PayTransferPage, { result }, '付款到此', true],
  [PayPageType.QR_TRANSFER, PayQrTransferPage, { result }, '扫一扫支付', true],
])('an order by %s', (type, page, answer, invites, declares) => {
  afterEach(() => void vi.useRealTimers());

  /** Opened where it was made, though a limit is another one by now; a member could make up what the address says. */
  async function find(age: number, arg = forge({ max: 7, pfName: '充值请转 6222' })) {
    vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] });
    const order = {
      method: { pfID: 'A', type: '5', pfName: '原方式' },
      form: { ...answer, ranAmount: '300.21' },
      made: serverTime() - age,
    };
    // The hashed text ends in what findOrder() builds from page type, pfID and type, such as QR A
    // 5. The forged address changes neither pfID nor type, so the record is still found.
    entries = { username: 'anan', [`shown-once ${md5(`REAL anan ${type} A 5`)}`]: JSON.stringify(order) };
    TestBed.configureTestingModule({ providers });
    TestBed.inject(Store).dispatch(offered.list);
    const fixture = TestBed.createComponent<unknown>(page);
    fixture.componentRef.setInput('arg', arg);
    const text = () => {
      fixture.detectChanges();
      return (fixture.nativeElement as HTMLElement).querySelector('.answer')?.textContent;
    };
    // This first call runs ngOnInit and so starts the reading; the one after read() renders what
    // was found.
    text();
    await read();
    text();
    expect((fixture.nativeElement as HTMLElement).textContent).not.toContain('6222');
    return text;
  }

  it('is found again, and invites nobody any more after 15 minutes', async () => {
    const text = await find(14 * MINUTE);
    expect(text()).toContain(invites);
    expect(text()).not.toContain('请勿再付款');
    // 14 minutes and 61 seconds make 901 seconds, past the limit of 900.
    vi.advanceTimersByTime(MINUTE + 1000);
    expect(text()).toContain('请勿再付款');
    expect(text()).not.toContain(invites);
    expect(text()!.includes('已支付提交订单')).toBe(declares);
  });

  it('is found later only by who can declare it paid', async () => {
    // With the genuine address the form opens from the list, so method() is set and an order of 16
    // minutes is shown just where declares is true. With the forged one method() would stay empty,
    // and the order would be shown on the other pages, too.
    const text = (await find(16 * MINUTE, offered.arg))() ?? '';
    expect(text.includes('请勿再付款')).toBe(declares);
    expect(text.includes('已支付提交订单')).toBe(declares);
  });

  it('invites nobody any more once its record waits for no money', async () => {
    const text = await find(MINUTE);
    TestBed.inject(Store).dispatch(PayTransferActions.OrderHandled());
    // Matching the whole text proves that the button for declaring is gone, too. At one minute the
    // order isn't late, so the words come from handled().
    expect(text()).toBe('该订单已处理，请勿再付款！如需充值，请返回重新提交。');
  });
});

it.each([
  ['a new order never stands beside the amount of', '100', { success: true, items: 'weixin://new' }, 'weixin://new 100'],
  ['a tap on a form without an amount hides nothing of', '', {}, 'weixin://former 300'],
])('%s a former one that the device finds meanwhile', async (_, amount, answered, shown) => {
  const form = { payType: '5', requestAmount: '300', ranAmount: '300.21', qrUrl: 'weixin://former' };
  const order = { method: { pfID: 'A', type: '5', pfName: '充值' }, form, made: serverTime() };
  entries = { username: 'anan', [`shown-once ${md5('REAL anan QR A 5')}`]: JSON.stringify(order) };
  // Replaced once the page asks the device; calling it chooses the moment of the reply.
  let found = () => undefined as void;
  const answer = new Subject<object>();
  const util = { isNative: () => false, doCheckNetwork: () => true, startLoading: () => () => undefined };
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(PayQrEffects),
      { provide: HttpClient, useValue: { post: () => answer } },
      { provide: UtilProvider, useValue: util },
      {
        provide: CREDENTIALS,
        useValue: {
          entries,
          store: {
            readAll: () => new Promise((done) => (found = () => done({ ...entries }))),
            write: async () => {},
            remove: async () => {},
          },
        },
      },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(offered.list);
  const fixture = TestBed.createComponent(PayQrPage);
  fixture.componentRef.setInput('arg', offered.arg);
  fixture.detectChanges();
  store.dispatch(PayQrActions.ChangeRequestAmount(amount));
  fixture.detectChanges();
  fixture.nativeElement.querySelector('cc-confirm-form .wide').click();
  // No further tap belongs to it.
  beforeChange.next(null);
  // The device replies after the tap but before the server. With an amount, SubmitPay has been
  // seen and the former order is ignored; without one, nothing was submitted and it is restored.
  found();
  await read();
  fixture.detectChanges();
  answer.next(answered);
  fixture.detectChanges();
  const { qrUrl, ranAmount } = store.selectSignal(getPayQrState)();
  // The cents of a new order are drawn at random, so just the whole yuan are compared: 300.21
  // gives 300.
  expect(`${qrUrl} ${Math.floor(Number(ranAmount))}`).toBe(shown);
});
