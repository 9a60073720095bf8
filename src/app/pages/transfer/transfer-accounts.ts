/*
 * Lists the member's wallets from the store and starts what can be done with them: opening an
 * account on a platform, or moving money in or out on a page of its own. On creation it empties
 * the list, then asks for the wallets and the account anew. The wallets are asked for again when
 * the window comes back, and the list is emptied once more when the page is removed.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { Loads } from '../../core/loads';
import { onPageRemoved, onWindowBack } from '../../core/nav/page-life';
import { ViewProvider } from '../../core/view.provider';
import type { CasinoBalance } from '../../services/casino.provider';
import { BalanceComponent } from '../../shared/components/balance';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { getTransferAccountsState, getUserInfoState } from '../../store/selectors';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { UserInfoActions } from '../../store/user-info/actions';

/** The main balance, and the member's wallet on each outside platform. */
@Component({
  selector: 'page-transfer-accounts',
  imports: [BalanceComponent, LoadStateComponent, PageComponent],
  templateUrl: './transfer-accounts.html',
  styleUrl: './transfer-accounts.scss',
})
export class TransferAccountsPage {
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  protected readonly wallets = this.store.selectSignal(getTransferAccountsState);
  protected readonly load = inject(Loads).of('transferAccounts');
  protected readonly user = this.store.selectSignal(getUserInfoState);

  constructor() {
    const load = () => this.store.dispatch(TransferAccountsActions.Load());
    // An earlier transfer from the halls has left some.
    this.store.dispatch(TransferAccountsActions.RevertPage());
    // After the revert, so that the reset cannot wipe out what this request brings.
    load();
    // Rebates are booked with each draw, and nobody announces them.
    this.store.dispatch(UserInfoActions.Load());
    // Asks again without emptying the list first.
    onWindowBack(load);
    onPageRemoved(() => this.store.dispatch(TransferAccountsActions.RevertPage()));
  }

  protected handleOpenGame({ casinoCode, casinoName }: CasinoBalance): void {
    // The account is opened only from the callback, once the member has confirmed the platform's
    // name.
    void this.view.createConfirm('确认', `确认要开通【${casinoName}】吗?`, () =>
      this.store.dispatch(TransferAccountsActions.OpenGame(casinoCode)),
    );
  }

  protected toTransfer(transferType: 'IN' | 'OUT', { casinoCode, casinoName }: CasinoBalance): void {
    // The direction picks the page: IN leads to TransferChangeIntoPage, OUT to
    // TransferRollOutPage. Each of them sets its own transferType as well.
    const page = transferType === 'IN' ? 'TransferChangeIntoPage' : 'TransferRollOutPage';
    this.store.dispatch(AppActions.NavPush({ page, param: { transferType, casinoCode, casinoName } }));
  }
}
