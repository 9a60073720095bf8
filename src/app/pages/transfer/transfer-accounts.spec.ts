import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import type { CasinoBalance } from '../../services/casino.provider';
import { getTransferAccountsState } from '../../store/selectors';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { transferAccountsReducer } from '../../store/transfer-accounts/reducer';
import { TransferAccountsPage } from './transfer-accounts';

it('the wallets begin empty, though a transfer from the halls has left some', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ transferAccounts: transferAccountsReducer })] });
  TestBed.overrideComponent(TransferAccountsPage, { set: { template: '', imports: [] } });
  const store = TestBed.inject(Store);
  store.dispatch(TransferAccountsActions.LoadSuccess([{ casinoCode: 'AG', balanceAmount: 5 } as CasinoBalance]));
  TestBed.createComponent(TransferAccountsPage);
  expect(store.selectSignal(getTransferAccountsState)().items).toEqual([]);
});
