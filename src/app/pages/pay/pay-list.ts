import { SlicePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { onPageRemoved } from '../../core/nav/page-life';
import { LoadStateComponent } from '../../shared/components/load-state';
import { MoreComponent } from '../../shared/components/more';
import { PageComponent } from '../../shared/components/page';
import { PayListActions } from '../../store/pay-list/actions';
import { getPayListState } from '../../store/selectors';
import { PayListGroupComponent } from './pay-list-group';
import { PayListItemComponent } from './pay-list-item';

@Component({
  selector: 'page-pay-list',
  imports: [LoadStateComponent, MoreComponent, PageComponent, PayListGroupComponent, PayListItemComponent, SlicePipe],
  template: `
    <cc-page title="支付类型">
      <div class="stack">
        <h2 class="h">选择充值方式</h2>
        @for (group of state().payTypeGroups | slice: 0 : more.drawn(); track group.payTypeGroupID; let groupIndex = $index) {
          <pay-list-group [name]="group.payTypeGroupName" [iconName]="group.payTypeGroupID" [length]="group.payTypes.length">
            <pay-list-item [payList]="group.payTypes" (selectPayType)="handelSelectPayType($event, groupIndex)" />
          </pay-list-group>
        } @empty {
          <cc-load-state of="payList" />
        }
        <cc-more #more [of]="state().payTypeGroups" />
      </div>
    </cc-page>
  `,
})
export class PayListPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getPayListState);

  constructor() {
    this.store.dispatch(PayListActions.Load());
    onPageRemoved(() => this.store.dispatch(PayListActions.RevertPage()));
  }

  protected handelSelectPayType(index: number, groupIndex: number): void {
    this.store.dispatch(PayListActions.SelectPayType({ index, groupIndex }));
  }
}
