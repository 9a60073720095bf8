import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { hexToStr, strToHex } from '../../core/helpers/text';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { PayPageType, type PayTypeGroup } from '../../services/pay.provider';
import { offered } from '../../store/deposit/testing/offered';
import { PayListActions } from '../../store/pay-list/actions';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import * as slices from '../../store/reducers';
import { PayCardPage } from './pay-card';
import { PayH5Page } from './pay-h5';
import { PayQrPage } from './pay-qr';
import { PayQrTransferPage } from './pay-qr-transfer';
import { PayTransferPage } from './pay-transfer';

const [group] = offered.list.payload;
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
  ])('%s', (_, arg, methods, shown) => {
    TestBed.configureTestingModule({
      providers: [provideStore({ ...slices }), provideEffects(), { provide: UtilProvider, useValue: {} }],
    });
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
    expect(told).toEqual([PayListActions.Load()]);
    store.dispatch(PayListActions.LoadSuccess([methods]));
    expect(text().includes('充值')).toBe(shown);
    expect(told.some(({ type }) => type === AppActions.NavSetPages.type)).toBe(!shown);
  });
});

it('an order that stands there again after a reload takes no tap that was made before it could be read', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ ...slices }), provideEffects(), { provide: UtilProvider, useValue: {} }] });
  const store = TestBed.inject(Store);
  store.dispatch(offered.list);
  const fixture = TestBed.createComponent(PayTransferPage);
  fixture.componentRef.setInput('arg', offered.arg);
  fixture.detectChanges();
  const tooSoon = () => TestBed.inject(ToRead).tooSoon('deposit', performance.now());
  expect(tooSoon()).toBe(false);
  store.dispatch(PayTransferActions.Restore({ result: { orderID: 'A' } } as never));
  fixture.detectChanges();
  expect(tooSoon()).toBe(true);
});
