import { Directive, computed, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { keepLastLook, onWindowBack } from '../../core/nav/page-life';
import type { CasinoTransferRequest } from '../../services/casino.provider';
import { getTransferAccountsState } from '../../store/selectors';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';

/** Moves money between the main balance and a platform's wallet: one page with two directions. */
@Directive()
export abstract class TransferPage {
  readonly casinoCode = input('');
  readonly casinoName = input('');
  /** The page's own, whatever its address says. */
  protected abstract readonly transferType: CasinoTransferRequest['transferType'];
  protected abstract readonly texts: { title: string; amount: string; button: string };

  protected readonly credit = signal('');
  /** The server judges it, signs and decimals too. */
  protected readonly number = /^-?\d*\.?\d*$/;
  private readonly store = inject(Store);
  private readonly wallets = this.store.selectSignal(getTransferAccountsState);
  /** The money goes by the code, and an address doesn't name it. */
  protected readonly platform = computed(
    () => this.wallets().items.find(({ casinoCode }) => sameCode(casinoCode, this.casinoCode()))?.casinoName ?? this.casinoName(),
  );

  constructor() {
    keepLastLook();
    const load = () => this.store.dispatch(TransferAccountsActions.Load());
    if (!this.wallets().items.length) load();
    // The wallets below don't ask while they are covered.
    onWindowBack(load);
  }

  protected handleTransfer(): void {
    const { transferType } = this;
    const transfer = { transferType, credit: Number(this.credit()), casinoCode: this.casinoCode() };
    this.store.dispatch(TransferAccountsActions.CheckTransfer(transfer));
  }
}
