/*
 * Shows one bet in full and lets its owner cancel it while it is undrawn. The page asks the store
 * to load the bet by its ID, and what the template needs is computed from the loaded record, so a
 * new record updates status, unit, picture and codes together. Until there is a record, the
 * computed values fall back to harmless defaults and cancelling isn't offered.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '../../../core/loads';
import { TokenProvider } from '../../../core/token.provider';
import { ViewProvider } from '../../../core/view.provider';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { OrderCodeComponent } from '../../../shared/components/order-code';
import { PageComponent } from '../../../shared/components/page';
import { OrderPictureComponent, orderPicture } from '../../../shared/components/order-picture';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { MoneyPipe } from '../../../shared/pipes/money';
import { OrderStatus } from '../../../store/master/order-status';
import { OrderDetailActions } from '../../../store/order-detail/actions';
import { getOrderDetailState, getOrderDetailSubIDMarks } from '../../../store/selectors';
import { BetNumbersComponent } from '../bet-numbers';
import { ofTeam } from '../of-team';

/**
 * Looked up by the bet's unit, so 0.1 gives the label for 角; a value without an entry gives an
 * empty label.
 */
const units: Record<number, string> = { 1: '单位: 元', 0.1: '单位: 角', 0.01: '单位: 分', 0.001: '单位: 厘' };

/** One bet in full. */
@Component({
  selector: 'page-order-detail',
  imports: [
    BetNumbersComponent,
    DecimalsPipe,
    IconComponent,
    LoadStateComponent,
    MoneyPipe,
    OrderCodeComponent,
    OrderPictureComponent,
    PageComponent,
  ],
  templateUrl: './order-detail.html',
  styleUrl: '../detail.scss',
})
export class OrderDetailPage implements OnInit {
  readonly orderID = input('');
  /**
   * Left undefined when the page is opened by its address; ofTeam then compares the order's
   * userName with the member's.
   */
  readonly isTeam = input<boolean>();

  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly userName = inject(TokenProvider).getUsername();
  protected readonly order = ownRecord('orderDetail', this.store.selectSignal(getOrderDetailState));
  protected readonly subIDs = this.store.selectSignal(getOrderDetailSubIDMarks);
  protected readonly undrawn = computed(() => this.order()?.orderStatus === OrderStatus.UNDRAW);
  /**
   * With isTeam undefined, an undrawn bet of 'anan' gives false for the member 'demo', and one of
   * 'demo' gives true.
   */
  protected readonly canRevoke = computed(() => this.undrawn() && !ofTeam(this.isTeam(), this.order(), this.userName));
  protected readonly unit = computed(() => units[this.order()?.unit ?? 0] ?? '');
  protected readonly picture = computed(() => (this.undrawn() ? undefined : orderPicture(this.order()?.orderStatus ?? 0)));
  /**
   * Empty parts are dropped, because splitting an empty string still yields one: '1,2,' gives 1
   * and 2, and null gives no codes.
   */
  protected readonly codes = computed(() => (this.undrawn() ? [] : (this.order()?.openCode || '').split(',').filter(Boolean)));

  ngOnInit(): void {
    // Inputs aren't set yet in the constructor, so loading waits for this hook. It runs once; a
    // later change of orderID loads nothing.
    this.store.dispatch(OrderDetailActions.Load(this.orderID()));
  }

  protected handleRevokeOrder(): void {
    void this.view.createConfirm('确认要撤单吗?', '您确定要撤销这笔订单吗？', () =>
      this.store.dispatch(OrderDetailActions.DoRevokeOrder(this.orderID())),
    );
  }
}
