import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import type { CasinoBalance } from '../../services/casino.provider';
import * as slices from '../../store/reducers';
import { getTransferAccountsState } from '../../store/selectors';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { transferAccountsReducer } from '../../store/transfer-accounts/reducer';
import { TransferAccountsPage } from './transfer-accounts';
import { TransferChangeIntoPage } from './transfer-change-into';

it('the wallets begin empty, though a transfer from the halls has left some', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ transferAccounts: transferAccountsReducer })] });
  TestBed.overrideComponent(TransferAccountsPage, { set: { template: '', imports: [] } });
  const store = TestBed.inject(Store);
  store.dispatch(TransferAccountsActions.LoadSuccess([{ casinoCode: 'AG', balanceAmount: 5 } as CasinoBalance]));
  TestBed.createComponent(TransferAccountsPage);
  expect(store.selectSignal(getTransferAccountsState)().items).toEqual([]);
});

it.each([
  [1, 1, ['转出', '转入']],
  [1, 0, ['开通账户']],
  [0, 1, []],
])('a platform that is open (%s) to a member with an account (%s) offers %j', (enableStatus, casinoStatus, offered) => {
  const providers = [{ provide: UtilProvider, useValue: {} }, provideStore({ ...slices })];
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(TransferAccountsPage);
  const wallet = { casinoCode: 'AG', casinoName: 'AG', balanceAmount: 5, enableStatus, casinoStatus } as CasinoBalance;
  TestBed.inject(Store).dispatch(TransferAccountsActions.LoadSuccess([wallet]));
  fixture.detectChanges();
  const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll('.wallet .btn');
  expect([...buttons].map(({ textContent }) => textContent.trim())).toEqual(offered);
});

it('a transfer names the platform that gets the money, whatever its address says', () => {
  const providers = [
    { provide: UtilProvider, useValue: { isNative: () => false } },
    provideStore({ transferAccounts: transferAccountsReducer }),
  ];
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(TransferChangeIntoPage);
  fixture.componentRef.setInput('casinoCode', 'PT');
  fixture.componentRef.setInput('casinoName', 'AG厅');
  TestBed.inject(Store).dispatch(TransferAccountsActions.LoadSuccess([{ casinoCode: 'PT', casinoName: 'PT电子' } as CasinoBalance]));
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).querySelector('account-select')!.textContent).toContain('PT电子');
});
