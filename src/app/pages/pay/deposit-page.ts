import { Directive, OnInit, Signal, inject, input, signal } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { Subscription, skip, take } from 'rxjs';
import { AppActions, showError } from '../../core/app-actions';
import { onPageRemoved } from '../../core/nav/page-life';
import type { PayPageType } from '../../services/pay.provider';
import { keptOverReload } from '../../shared/kept-over-reload';
import type { DepositActions, DepositForm, DepositMethod } from '../../store/deposit/deposit-form';
import { PayPageArg, isOffered, readPayPageArg } from '../../store/deposit/pay-page-arg';
import { PayListActions } from '../../store/pay-list/actions';
import type { PayListState } from '../../store/pay-list/reducer';
import { getPayListState } from '../../store/selectors';

/** Where the methods are chosen, for pages that weren't told of one. */
export const toPayList = () => [showError(null), AppActions.NavSetPages([{ page: 'ProfilePage' }, { page: 'PayListPage' }])];

/** What the pages of all deposit methods have in common. */
@Directive()
export abstract class DepositPage implements OnInit {
  readonly arg = input<string>();
  protected readonly store = inject(Store);
  protected readonly method = signal<PayPageArg | null>(null);
  protected abstract readonly pageType: PayPageType;
  protected abstract readonly actions: DepositActions & { CheckSubmitPay: () => Action };
  protected abstract readonly form: Signal<DepositForm>;
  /** There is an order: the form has done its work. */
  protected abstract readonly answered: Signal<boolean>;
  /** The money may have been sent. */
  private readonly ordered = keptOverReload(() => (this.answered() ? this.form() : null));
  private readonly opening = new Subscription();

  constructor() {
    onPageRemoved(() => {
      this.opening.unsubscribe();
      this.store.dispatch(this.actions.RevertPage());
    });
  }

  ngOnInit(): void {
    this.opening.add(this.ordered.subscribe((order) => (order ? this.open(order) : this.check())));
  }

  /** Anybody can write an address: nothing of it is shown that the server doesn't offer. */
  private check(): void {
    const arg = this.arg();
    if (!readPayPageArg(arg)) return this.leave();
    const offered = ({ payTypeGroups }: PayListState) => isOffered(arg, this.pageType, payTypeGroups);
    if (offered(this.store.selectSignal(getPayListState)())) return this.open();
    const next = this.store.select(getPayListState).pipe(skip(1), take(1));
    this.opening.add(next.subscribe((list) => (offered(list) ? this.open() : this.leave())));
    this.store.dispatch(PayListActions.Load());
  }

  private open(order?: DepositForm): void {
    const method = readPayPageArg(this.arg())!;
    this.store.dispatch(this.actions.Load(this.methodOf(method)));
    if (order) this.store.dispatch(this.actions.Restore(order));
    this.method.set(method);
  }

  private leave(): void {
    for (const action of toPayList()) this.store.dispatch(action);
  }

  /** What the slice is told of it. */
  protected methodOf({ pfID, type, randomDecimal }: PayPageArg): DepositMethod {
    return { pfID, type, randomDecimal };
  }

  protected handleChangeAmount(amount: string | number): void {
    this.store.dispatch(this.actions.ChangeRequestAmount(amount));
  }

  protected handleDeposit(): void {
    this.store.dispatch(this.actions.CheckSubmitPay());
  }
}
