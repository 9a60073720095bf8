import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { CREDENTIALS } from '../core/token.provider';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { AccountActions } from '../store/account/actions';
import { offered } from '../store/deposit/testing/offered';
import { PayQrTransferActions } from '../store/pay-qr-transfer/actions';
import { PayTransferActions } from '../store/pay-transfer/actions';
import * as slices from '../store/reducers';
import { UserInfoActions } from '../store/user-info/actions';
import { AccountPage } from './agent/account';
import { PayQrTransferPage } from './pay/pay-qr-transfer';
import { PayTransferPage } from './pay/pay-transfer';
import { AccountNamePage } from './setting/account-name/account-name';

const link = { regLinkList: [{ linkID: 7 } as never], totalPage: 1 };
const order = { orderID: 'A' } as never;
const user = { userName: 'demo', bankAccountName: '' } as never;
const { arg } = offered;

type Row = [does: string, page: Type<unknown>, inputs: object, shown: Action[], button: string, then: Action];

it.each<Row>([
  [
    'deletes a link',
    AccountPage,
    {},
    [AccountActions.ChangeSegment(3), AccountActions.LoadRegLinkSuccess(link)],
    '删除',
    AccountActions.DeleteReglink(7),
  ],
  [
    'cancels a transfer',
    PayTransferPage,
    { arg },
    [offered.list, PayTransferActions.SubmitPaySuccess(order)],
    '取消订单',
    PayTransferActions.CancelOrder('A'),
  ],
  [
    'cancels a code',
    PayQrTransferPage,
    { arg },
    [offered.list, PayQrTransferActions.SubmitPaySuccess(order)],
    '取消订单',
    PayTransferActions.CancelOrder('A'),
  ],
  ['binds a name', AccountNamePage, {}, [UserInfoActions.LoadSuccess(user)], '确定', UserInfoActions.UpdateNickAccountName('王小明')],
])('who says yes to its question %s', async (_, page, inputs, shown, name, then) => {
  vi.useFakeTimers();
  let yes = () => {};
  const createConfirm = (_title: string, _question: string, ok: () => void) => (yes = ok);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: UtilProvider, useValue: {} },
      { provide: ViewProvider, useValue: { createConfirm } },
    ],
  });
  const store = TestBed.inject(Store);
  const seen: Action[] = [];
  TestBed.inject(Actions).subscribe((action) => seen.push(action));
  const fixture = TestBed.createComponent(page);
  const element = fixture.nativeElement as HTMLElement;
  for (const [input, value] of Object.entries(inputs)) fixture.componentRef.setInput(input, value);
  fixture.detectChanges();
  // Deposits look first at what the device keeps.
  await vi.advanceTimersByTimeAsync(0);
  for (const action of shown) store.dispatch(action);
  fixture.detectChanges();
  for (const field of element.querySelectorAll('input')) {
    field.value = '王小明';
    field.dispatchEvent(new Event('input'));
  }
  [...element.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === name)!.click();
  vi.advanceTimersByTime(300);
  expect(seen).not.toContainEqual(then);
  yes();
  expect(seen.at(-1)).toEqual(then);
  vi.useRealTimers();
});
