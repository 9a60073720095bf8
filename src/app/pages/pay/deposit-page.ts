import { Directive, OnInit, Signal, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { Subscription, from, interval, map, merge } from 'rxjs';
import { AppActions, showError } from '../../core/app-actions';
import { serverTime } from '../../core/clock';
import { dispatches } from '../../core/dispatches';
import { onPageRemoved } from '../../core/nav/page-life';
import { READING, ToRead } from '../../core/to-read';
import { ViewProvider } from '../../core/view.provider';
import { back } from '../../core/wakes';
import type { PayPageType, PayTypeGroup } from '../../services/pay.provider';
import { keptForMember } from '../../shared/kept-for-member';
import { type DepositActions, type DepositForm, type DepositMethod, type DepositOrder, isOrdered } from '../../store/deposit/deposit-form';
import { PayPageArg, isOffered, offeredNow, readPayPageArg } from '../../store/deposit/pay-page-arg';
import { PayListActions } from '../../store/pay-list/actions';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { quietly } from '../../store/request';
import { getPayListState } from '../../store/selectors';

/** Where the methods are chosen, for pages that weren't told of one. */
export function toPayList(store: Store): void {
  store.dispatch(showError(null));
  store.dispatch(AppActions.NavSetPages([{ page: 'ProfilePage' }, { page: 'PayListPage' }]));
}

/** "请在15分钟完成充值！" */
const TO_PAY = 15 * 60_000;

/** The money may have been sent. Its method may be withdrawn meanwhile, or have other limits. */
interface Order extends DepositOrder {
  method: PayPageArg;
}

/** What the pages of all deposit methods have in common. */
@Directive()
export abstract class DepositPage implements OnInit {
  readonly arg = input<string>();
  protected readonly store = inject(Store);
  protected readonly method = signal<PayPageArg | null>(null);
  protected abstract readonly pageType: PayPageType;
  protected abstract readonly actions: DepositActions & Record<'CheckSubmitPay' | 'SubmitPay', ActionCreator<string, () => Action>>;
  protected abstract readonly form: Signal<DepositForm>;
  /** There is an order: the form has done its work. */
  protected readonly answered = computed(() => isOrdered(this.form()));
  /** The member tells what became of the order. */
  protected readonly declares: boolean = false;
  private readonly made = linkedSignal(() => (this.answered() ? serverTime() : 0));
  private readonly now = toSignal(interval(1000).pipe(map(() => serverTime())), { initialValue: serverTime() });
  /** Nobody should pay any more. */
  protected readonly late = computed(() => this.answered() && this.now() - this.made() >= TO_PAY);
  private readonly ended = toSignal(
    inject(Actions).pipe(
      ofType(PayTransferActions.SubmitOrderSuccess, PayTransferActions.CancelOrderSuccess, PayTransferActions.OrderHandled),
    ),
  );
  /** Its record waits for no money any more. */
  protected readonly handled = computed(() => this.ended()?.type === PayTransferActions.OrderHandled.type);
  private readonly findOrder = keptForMember<Order>(
    () => {
      const { pfID, type } = readPayPageArg(this.arg())!;
      return `${this.pageType} ${pfID} ${type}`;
    },
    () => (this.answered() && !this.ended() ? { method: this.method()!, form: this.form(), made: this.made() } : null),
  );
  private readonly happens = inject(Actions);
  private readonly listed = this.happens.pipe(ofType(PayListActions.LoadSuccess));
  private readonly opening = new Subscription();
  private readonly toRead = inject(ToRead);

  protected readonly handleToSubmitOrder = dispatches(PayTransferActions.SubmitOrder);

  constructor() {
    this.opening.add(merge(back, inject(Actions).pipe(ofType(PayTransferActions.OrderRefused))).subscribe(() => this.lookUp()));
    onPageRemoved(() => {
      this.opening.unsubscribe();
      this.store.dispatch(this.actions.RevertPage());
    });
  }

  ngOnInit(): void {
    // The form stands at once, also where the device says nothing.
    if (this.isOffered(this.store.selectSignal(getPayListState)().payTypeGroups)) this.open();
    // What the member orders now counts, though the device finds a former order meanwhile.
    let orders = false;
    this.opening.add(this.happens.pipe(ofType(this.actions.SubmitPay)).subscribe(() => (orders = true)));
    this.opening.add(
      from(this.findOrder()).subscribe((order) => {
        if (this.answered()) return;
        // A page that is loaded anew has heard of no server yet, and may be wrong about the time.
        if (order && !orders && (this.declares || !this.method() || serverTime() - order.made < TO_PAY)) this.show(order);
        else this.check();
      }),
    );
  }

  /** Anybody can write an address: nothing of it is shown that the server doesn't offer. */
  private isOffered(groups: readonly PayTypeGroup[]): boolean {
    return isOffered(this.arg(), this.pageType, groups);
  }

  private check(): void {
    if (!readPayPageArg(this.arg())) return toPayList(this.store);
    this.opening.add(this.listed.subscribe(({ payload: groups }) => this.answered() || this.renew(groups)));
    if (this.method()) this.lookUp();
    else this.store.dispatch(PayListActions.Load());
  }

  /**
   * A form shows the terms of today, and nothing else in it changes: an amount is sent as it was drawn. That its method is
   * closed is for the server to say, once an order is wanted.
   */
  private renew(groups: readonly PayTypeGroup[]): void {
    const method = this.method();
    if (!method) return this.isOffered(groups) ? this.open() : toPayList(this.store);
    const now = offeredNow(method, this.pageType, groups);
    if (!now || JSON.stringify(now) === JSON.stringify(method)) return;
    this.toRead.changed('deposit', READING);
    this.method.set(now);
  }

  private open(method = readPayPageArg(this.arg())!): void {
    this.store.dispatch(this.actions.Load(this.methodOf(method)));
    this.method.set(method);
  }

  private show({ method, form, made }: Order): void {
    this.open(method);
    this.store.dispatch(this.actions.Restore(form));
    this.made.set(made);
    this.lookUp();
  }

  /** Whoever comes back may have paid in another app, or finds other terms. */
  private lookUp(): void {
    if (this.answered()) this.store.dispatch(PayTransferActions.CheckOrder({ form: this.form(), made: this.made() }));
    else if (this.method()) this.store.dispatch(quietly(PayListActions.Load()));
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

/** For orders that nobody sees paid: the member gives the payer's name, and tells what became of the order. */
@Directive()
export abstract class DeclaredDepositPage extends DepositPage {
  private readonly view = inject(ViewProvider);
  protected abstract override readonly actions: DepositPage['actions'] & { ChangeRemark: (name: string) => Action };
  protected override readonly declares = true;

  protected handleChangeRemark(name: string): void {
    this.store.dispatch(this.actions.ChangeRemark(name));
  }

  protected handleToCancelOrder(orderID: string | number): void {
    void this.view.createConfirm('确认', '确认要取消该订单吗?', () => this.store.dispatch(PayTransferActions.CancelOrder(orderID)));
  }
}
