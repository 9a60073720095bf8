import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ISSUE_COUNTDOWN_AGAIN_EVENT, listen } from '../../../core/app-events';
import { dispatches } from '../../../core/dispatches';
import { sameCode } from '../../../core/helpers/numbers';
import { onPageRemoved } from '../../../core/nav/page-life';
import { BURST, ToRead } from '../../../core/to-read';
import { AdjustMultipleComponent } from '../../../shared/components/adjust-multiple';
import { AmountDigitsComponent } from '../../../shared/components/amount-digits';
import { IconComponent } from '../../../shared/components/icon';
import { UnitListComponent } from '../../../shared/components/unit-list';
import { AddOrderAgainActions } from '../../../store/add-order-again/actions';
import { IssueInfoActions } from '../../../store/issue-info/actions';
import { getAddOrderAgainState, getIsFdOrder, getIssueInfoLottery, getIssueOnSale } from '../../../store/selectors';

/** A sheet over the member's records, from which an earlier order is bet once more. */
@Component({
  selector: 'page-add-order-again',
  imports: [AdjustMultipleComponent, AmountDigitsComponent, IconComponent, UnitListComponent],
  templateUrl: './add-order-again.html',
  styleUrl: './add-order-again.scss',
})
export class AddOrderAgainPage {
  private readonly store = inject(Store);
  private readonly again = this.store.selectSignal(getAddOrderAgainState);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);
  protected readonly order = computed(() => this.again().order);
  protected readonly isFdOrder = this.store.selectSignal(getIsFdOrder);
  protected readonly issueNO = computed(() => this.issueOnSale()(this.order()?.lotteryID)?.issueNO);
  protected readonly displayTime = signal('');

  protected readonly handleChangeMultiCount = dispatches(AddOrderAgainActions.UpdateMultiCount);
  protected readonly handleSelectUnit = dispatches(AddOrderAgainActions.UpdateUnit);
  protected readonly handleCreateOrder = dispatches(AddOrderAgainActions.CreateOrder);
  protected readonly close = dispatches(AppActions.ModalDismiss);

  constructor() {
    // On a slow line the sheet comes while the finger is on its way to what lies beneath.
    inject(ToRead).changed('stake', BURST);
    const issueLottery = this.store.selectSignal(getIssueInfoLottery);
    // The game page beneath may have asked for that of its own lottery before.
    effect(() => {
      const [own, held] = [this.order()?.lotteryID, issueLottery()?.lotteryID];
      if (own && held && !sameCode(own, held)) untracked(() => this.store.dispatch(IssueInfoActions.Load(own)));
    });
    listen(ISSUE_COUNTDOWN_AGAIN_EVENT, ({ displayTime }) => this.displayTime.set(displayTime));
    onPageRemoved(() => this.store.dispatch(AddOrderAgainActions.Reset()));
  }

  /** Opened by its address it has nothing to show. */
  ionViewDidEnter(): void {
    if (!this.order()) this.store.dispatch(AppActions.NavPop());
  }
}
