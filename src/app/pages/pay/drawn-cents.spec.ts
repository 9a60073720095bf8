/*
 * Checks that a deposit is sent with one amount, and that the actions and texts naming it name the
 * same one. A payment page runs with its own effects against a faked HTTP client: the list is read
 * as if it came from the server, the form gets 300.5 and is submitted, and the amounts are
 * gathered from the request, the actions after it and the page. A separate test at the end covers
 * the request that cancels an order.
 */
import { HttpClient } from '@angular/common/http';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { type Action, Store, provideStore } from '@ngrx/store';
import { NEVER, of } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { received } from '../../core/door';
import { CREDENTIALS } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { type PayTypeGroup, payTypeGroupsShape } from '../../services/pay.provider';
import { writePayPageArg } from '../../store/deposit/pay-page-arg';
import { offered } from '../../store/deposit/testing/offered';
import { PayCardActions } from '../../store/pay-card/actions';
import { PayCardEffects } from '../../store/pay-card/effects';
import { PayH5Actions } from '../../store/pay-h5/actions';
import { PayH5Effects } from '../../store/pay-h5/effects';
import { PayListActions } from '../../store/pay-list/actions';
import { PayQrActions } from '../../store/pay-qr/actions';
import { PayQrEffects } from '../../store/pay-qr/effects';
import { PayQrTransferActions } from '../../store/pay-qr-transfer/actions';
import { PayQrTransferEffects } from '../../store/pay-qr-transfer/effects';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { PayTransferEffects } from '../../store/pay-transfer/effects';
import * as slices from '../../store/reducers';
import { PayCardPage } from './pay-card';
import { PayH5Page } from './pay-h5';
import { PayQrPage } from './pay-qr';
import { PayQrTransferPage } from './pay-qr-transfer';
import { PayTransferPage } from './pay-transfer';

afterEach(() => void vi.restoreAllMocks());

const order = { orderID: 'A', remark: '转A' };

/**
 * One effects class is registered at a time, and http holds just the method that the test expects,
 * so a call of another one fails.
 */
function storeWith(effects: Type<unknown>, http: object): Store {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(effects),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: http },
      { provide: UtilProvider, useValue: { isNative: () => false, doCheckNetwork: () => true, startLoading: () => () => undefined } },
    ],
  });
  return TestBed.inject(Store);
}

// With 0.21 drawn, the typed 300.5 becomes 300.21: the cents replace the typed fraction. With the
// text '1' it is sent as typed, except by a transfer.
describe.each([
  ['the number 1 has the cents drawn', 1, '300.21', '300.21'],
  ['a text has them drawn for a transfer alone', '1', '300.5', '300.21'],
])('%s:', (_, randomDecimal, amount, transferred) => {
  // The last two columns are an action that the form needs besides its amount, and the items that
  // the server answers with.
  it.each([
    ['a card', PayCardPage, PayCardEffects, PayCardActions, PayCardActions.SelectBankCode('ICBC'), null],
    ['a wallet', PayH5Page, PayH5Effects, PayH5Actions, null, 'https://a'],
    ['a code', PayQrPage, PayQrEffects, PayQrActions, null, 'weixin://pay'],
    ['a code with a note', PayQrTransferPage, PayQrTransferEffects, PayQrTransferActions, PayQrTransferActions.ChangeRemark('王'), order],
    ['a transfer', PayTransferPage, PayTransferEffects, PayTransferActions, PayTransferActions.ChangeRemark('王'), order],
  ])('by %s, one amount is sent, and whatever names it names the same', (_, page, effects, actions, more, items) => {
    vi.spyOn(Math, 'random').mockReturnValue(0.21);
    const sent: unknown[] = [];
    // Notes the amount, then answers at once, so the answer has been handled when dispatch
    // returns.
    const post = (_url: string, { requestAmount }: { requestAmount: string }) => (sent.push(requestAmount), of({ success: true, items }));
    const store = storeWith(effects, { post });
    const told: Action[] = [];
    TestBed.inject(Actions).subscribe((action) => told.push(action));
    // Set before received() reads the list, so that the number and the text both take the way of a
    // server's message.
    const sentByServer = offered.list.payload.map((each) => ({
      ...each,
      payTypes: each.payTypes.map((method) => ({ ...method, randomDecimal })),
    }));
    const groups = received<PayTypeGroup[]>(sentByServer, payTypeGroupsShape);
    store.dispatch(PayListActions.LoadSuccess(groups));
    const fixture = TestBed.createComponent<unknown>(page);
    fixture.componentRef.setInput('arg', writePayPageArg(groups[0].payTypes[0], groups[0]));
    fixture.detectChanges();
    if (more) store.dispatch(more);
    store.dispatch(actions.ChangeRequestAmount('300.5'));
    // Drops the action that carried the typed 300.5, which would count as a second amount where
    // 300.21 is sent.
    told.length = 0;
    store.dispatch(actions.CheckSubmitPay());
    // A transfer is confirmed before.
    if (sent.length === 0) store.dispatch(actions.SubmitPay());
    fixture.detectChanges();
    const text = (fixture.nativeElement as HTMLElement).textContent;
    const expected = page === PayTransferPage ? transferred : amount;
    const named = `${JSON.stringify(told)} ${text}`.match(/300[.\d]*/g) ?? [];
    // A set drops repeats, so one stray figure adds a member and fails the test. An empty set
    // fails as well, if nothing was sent or named.
    expect(new Set([...sent, ...named])).toEqual(new Set([expected]));
    expect(text.includes('实际应充值金额')).toBe(expected === '300.21');
    // Where that was all, the form goes: the next tap on it would pay again.
    expect(told.some(({ type }) => type === AppActions.NavPop.type)).toBe(items === null);
  });
});

it('who cancels an order does not declare it paid', () => {
  const put = vi.fn(() => NEVER);
  storeWith(PayTransferEffects, { put }).dispatch(PayTransferActions.CancelOrder('A'));
  // A request that declared the order paid would stand here as a second call.
  expect(put.mock.calls).toEqual([['app/dw/deposit/cancel/A', null]]);
});
