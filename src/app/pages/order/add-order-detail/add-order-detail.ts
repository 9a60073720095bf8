import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ownRecord } from '../../../core/loads';
import { TokenProvider } from '../../../core/token.provider';
import { ViewProvider } from '../../../core/view.provider';
import type { ChasedOrder } from '../../../services/order.provider';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { PagesPipe } from '../../../shared/pipes/pages';
import { AddOrderDetailActions } from '../../../store/add-order-detail/actions';
import { getAddOrderDetailState, getIsAddOrderRevoke } from '../../../store/selectors';
import { ofTeam } from '../of-team';
import { AddOrderDetailInfoComponent } from './add-order-detail-info';
import { AddOrderDetailItemComponent } from './add-order-detail-item';

/** One chase, issue by issue. */
@Component({
  selector: 'page-add-order-detail',
  imports: [AddOrderDetailInfoComponent, AddOrderDetailItemComponent, IconComponent, LoadStateComponent, PageComponent, PagesPipe],
  templateUrl: './add-order-detail.html',
  styleUrl: '../detail.scss',
})
export class AddOrderDetailPage {
  readonly addOrderID = input('');
  readonly isTeam = input<boolean>();

  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly userName = inject(TokenProvider).getUsername();
  protected readonly chase = ownRecord('addOrderDetail', this.store.selectSignal(getAddOrderDetailState));
  private readonly isAddOrderRevoke = this.store.selectSignal(getIsAddOrderRevoke);
  protected readonly team = computed(() => ofTeam(this.isTeam(), this.chase(), this.userName));
  protected readonly canRevoke = computed(() => !this.team() && this.chase() !== null && this.isAddOrderRevoke());

  /** Each time: an issue may have been cancelled on the page above. */
  ionViewWillEnter(): void {
    this.store.dispatch(AddOrderDetailActions.Load(this.addOrderID()));
  }

  protected handleToOrderDetailPage({ orderID }: ChasedOrder): void {
    this.store.dispatch(AppActions.NavPush({ page: 'OrderDetailPage', param: { orderID, isTeam: this.team() } }));
  }

  protected handleRevokeOrder({ orderID, orderStatus }: ChasedOrder): void {
    void this.view.createConfirm('确认要撤单吗?', '您确定要撤销这笔订单吗？', () =>
      this.store.dispatch(AddOrderDetailActions.DoRevokeOrder({ orderID, orderStatus })),
    );
  }

  protected handleRevokeAddOrder(): void {
    void this.view.createConfirm('确认要撤单吗?', '您确定要撤销所有追号订单吗？', () =>
      this.store.dispatch(AddOrderDetailActions.DoRevokeAddOrder(this.addOrderID())),
    );
  }
}
