import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { showError } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import type { CasinoBalance } from '../../services/casino.provider';
import * as slices from '../../store/reducers';
import { getTransferAccountsState } from '../../store/selectors';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { TransferAccountsEffects } from '../../store/transfer-accounts/effects';
import { transferAccountsReducer } from '../../store/transfer-accounts/reducer';
import { AccountSelectComponent } from './account-select';
import { TransferAccountsPage } from './transfer-accounts';
import { TransferChangeIntoPage } from './transfer-change-into';

it('the wallets begin empty, though a transfer from the halls has left some', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ transferAccounts: transferAccountsReducer })] });
  // Only the constructor matters here, so nothing is rendered and no child component is needed.
  TestBed.overrideComponent(TransferAccountsPage, { set: { template: '', imports: [] } });
  const store = TestBed.inject(Store);
  // Must come before the page is created: it is the leftover that the constructor has to remove.
  store.dispatch(TransferAccountsActions.LoadSuccess([{ casinoCode: 'AG', balanceAmount: 5 } as CasinoBalance]));
  // The constructor reverts the list and then asks for a new one. No effects are provided, so
  // nothing answers and the list stays empty.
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
  // Dispatched after the page is created, because its constructor would empty the list again.
  TestBed.inject(Store).dispatch(TransferAccountsActions.LoadSuccess([wallet]));
  fixture.detectChanges();
  const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll('.wallet .btn');
  // Compares the order too: 转出 stands before 转入. An empty array means that the wallet offers no
  // button.
  expect([...buttons].map(({ textContent }) => textContent.trim())).toEqual(offered);
});

it.each([
  ['PT', 'PT.svg'],
  ['../../app/logout', '..%2F..%2Fapp%2Flogout.svg'],
  ['', undefined],
])('a platform’s picture goes by its code alone: "%s"', (casinoCode, picture) => {
  const fixture = TestBed.createComponent(AccountSelectComponent);
  fixture.componentRef.setInput('casinoCode', casinoCode);
  fixture.detectChanges();
  // With an empty code there is no img element, and the optional chaining gives undefined.
  const shown = (fixture.nativeElement as HTMLElement).querySelector('img')?.getAttribute('src');
  // For the empty code picture is undefined, and && passes that on as the expected value instead
  // of building a path.
  expect(shown).toBe(picture && `assets/imgs/transfer-accounts/${picture}`);
});

it('a transfer names the platform that gets the money, whatever its address says', () => {
  const providers = [
    { provide: UtilProvider, useValue: { isNative: () => false } },
    provideStore({ transferAccounts: transferAccountsReducer }),
  ];
  TestBed.configureTestingModule({ providers });
  const fixture = TestBed.createComponent(TransferChangeIntoPage);
  fixture.componentRef.setInput('casinoCode', 'PT');
  // Contradicts the code on purpose: the name found in the store under PT has to win over this
  // one.
  fixture.componentRef.setInput('casinoName', 'AG厅');
  // The name is computed from the store, so wallets that arrive after the page was created still
  // replace the name from the address.
  TestBed.inject(Store).dispatch(TransferAccountsActions.LoadSuccess([{ casinoCode: 'PT', casinoName: 'PT电子' } as CasinoBalance]));
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).querySelector('account-select')!.textContent).toContain('PT电子');
});

// "0.00" becomes the number 0 and ends in a message. "12.5" becomes 12.5 and is sent, and so is
// -5, since the page leaves the sign to the server.
it.each([
  ['0.00', null],
  ['12.5', { transferType: 'IN', credit: 12.5, casinoCode: 'PT' }],
  ['-5', { transferType: 'IN', credit: -5, casinoCode: 'PT' }],
])('an amount of "%s" is transferred as %j', async (typed, transfer) => {
  // NEVER keeps the transfer pending, so no action for its result can follow and Transfer stays
  // the last one told.
  const post = vi.fn(() => NEVER);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      provideEffects(TransferAccountsEffects),
      { provide: HttpClient, useValue: { post, put: () => NEVER } },
      { provide: UtilProvider, useValue: { isNative: () => false, doCheckNetwork: () => true, startLoading: () => () => undefined } },
    ],
  });
  const fixture = TestBed.createComponent(TransferChangeIntoPage);
  fixture.componentRef.setInput('casinoCode', 'PT');
  fixture.detectChanges();
  const told: unknown[] = [];
  // Subscribed after the page was created, so the actions of its constructor are not among those
  // told.
  TestBed.inject(Actions).subscribe((action) => told.push(action));
  const page = fixture.nativeElement as HTMLElement;
  const field = page.querySelector('input')!;
  field.value = typed;
  // Setting the value from code fires no event; without this one the form would not learn of the
  // amount.
  field.dispatchEvent(new Event('input'));
  page.querySelector<HTMLElement>('.btn')!.click();
  const outcome = transfer ? TransferAccountsActions.Transfer(transfer as never) : showError('转账金额不能为空或者为0!');
  // The button waits for the end of a burst.
  await vi.waitFor(() => expect(told.at(-1)).toEqual(outcome));
  // The wait looks only at the last action. This count shows that one click made one transfer, or
  // none for the zero amount.
  expect(told.filter((action) => (action as Action).type === TransferAccountsActions.Transfer.type)).toHaveLength(transfer ? 1 : 0);
  // Compares the whole list of calls with their arguments: the path and the unchanged transfer as
  // body, or no call.
  expect(post.mock.calls).toEqual(transfer ? [['app/sin/transfer', transfer]] : []);
});
