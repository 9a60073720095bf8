import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { strToHex } from '../../core/helpers/text';
import { UtilProvider } from '../../core/util.provider';
import { PayPageType, type PayType, type PayTypeGroup } from '../../services/pay.provider';
import { writePayPageArg } from '../../store/deposit/pay-page-arg';
import { PayListActions } from '../../store/pay-list/actions';
import * as slices from '../../store/reducers';
import { PayCardPage } from './pay-card';
import { PayH5Page } from './pay-h5';
import { PayQrPage } from './pay-qr';
import { PayQrTransferPage } from './pay-qr-transfer';
import { PayTransferPage } from './pay-transfer';

const pages = [
  [PayPageType.CARD, PayCardPage],
  [PayPageType.H5, PayH5Page],
  [PayPageType.QR, PayQrPage],
  [PayPageType.TRANSFER, PayTransferPage],
  [PayPageType.QR_TRANSFER, PayQrTransferPage],
] as const;

const methods = pages.map(([pageType]) => ({ pfID: pageType, pfName: `真${pageType}`, payTypeCode: '5', pageType }) as PayType);
const group: PayTypeGroup = { payTypeGroupID: 1, payTypeGroupName: '充值', payTypes: methods };
const argOf = (type: PayPageType) =>
  writePayPageArg(
    methods.find(({ pageType }) => pageType === type)!,
    group,
  );
const another = (type: PayPageType) => argOf(type === PayPageType.QR ? PayPageType.H5 : PayPageType.QR);

/** What somebody else makes of a real method. */
const forge = (change: object) => (type: PayPageType) =>
  strToHex(JSON.stringify({ pfID: type, pfName: `真${type}`, type: '5', payTypeGroupName: '充值', ...change }));

describe.each(pages)('the page of %s', (type, page) => {
  it.each([
    ['shows a method that the server offers', argOf, true],
    ['shows no made-up name', forge({ pfName: '请转 6222' }), false],
    ['shows no made-up amounts', forge({ remark: '6222' }), false],
    ['shows no made-up bonus', forge({ extraAmount: 62.22 }), false],
    ['shows no method of another page', another, false],
  ])('%s, whoever has written the address', (_, argFor, shown) => {
    TestBed.configureTestingModule({
      providers: [provideStore({ ...slices }), provideEffects(), { provide: UtilProvider, useValue: {} }],
    });
    const store = TestBed.inject(Store);
    const told: Action[] = [];
    TestBed.inject(Actions).subscribe((action) => told.push(action));
    const fixture = TestBed.createComponent<unknown>(page);
    const text = () => {
      fixture.detectChanges();
      return (fixture.nativeElement as HTMLElement).textContent;
    };
    fixture.componentRef.setInput('arg', argFor(type));
    // Nobody knows yet.
    expect(text()).not.toMatch(/真|6222|充值/);
    expect(told).toEqual([PayListActions.Load()]);
    store.dispatch(PayListActions.LoadSuccess([group]));
    if (shown) expect(text()).toContain(`真${type}`);
    else expect(text()).not.toMatch(/真|6222|充值/);
    expect(told.some(({ type }) => type === AppActions.NavSetPages.type)).toBe(!shown);
  });
});
