import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ISSUE_COUNTDOWN_AGAIN_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { onPageRemoved } from '../../../core/nav/page-life';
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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddOrderAgainPage {
  private readonly store = inject(Store);
  private readonly again = this.store.selectSignal(getAddOrderAgainState);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);
  protected readonly order = computed(() => this.again().order);
  protected readonly isFdOrder = this.store.selectSignal(getIsFdOrder);
  protected readonly issueNO = computed(() => this.issueOnSale()(this.order()?.lotteryID)?.issueNO);
  protected readonly displayTime = signal('');

  constructor() {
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

  protected handleChangeMultiCount(multiCount: number | null): void {
    this.store.dispatch(AddOrderAgainActions.UpdateMultiCount(multiCount));
  }

  protected handleSelectUnit(unit: number): void {
    this.store.dispatch(AddOrderAgainActions.UpdateUnit(unit));
  }

  protected handleCreateOrder(): void {
    this.store.dispatch(AddOrderAgainActions.CreateOrder());
  }

  protected close(): void {
    this.store.dispatch(AppActions.ModalDismiss());
  }
}
