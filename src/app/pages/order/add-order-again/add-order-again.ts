import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { ISSUE_COUNTDOWN_AGAIN_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { toPositiveInt } from '../../../core/helpers/text';
import { onPageRemoved } from '../../../core/nav/page-life';
import { AdjustMultipleComponent } from '../../../shared/components/adjust-multiple';
import { IconComponent } from '../../../shared/components/icon';
import { KeyboardComponent, KeyboardKey } from '../../../shared/components/keyboard';
import { UnitListComponent } from '../../../shared/components/unit-list';
import { AddOrderAgainActions } from '../../../store/add-order-again/actions';
import { IssueInfoActions } from '../../../store/issue-info/actions';
import { getAddOrderAgainState, getIsFdOrder, getIssueInfoLottery, getIssueOnSale } from '../../../store/selectors';

/** A sheet over the member's records, from which an earlier order is bet once more. */
@Component({
  selector: 'page-add-order-again',
  imports: [AdjustMultipleComponent, IconComponent, KeyboardComponent, UnitListComponent],
  templateUrl: './add-order-again.html',
  styleUrl: './add-order-again.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddOrderAgainPage {
  private readonly store = inject(Store);
  private readonly again = this.store.selectSignal(getAddOrderAgainState);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);
  private readonly keyboard = viewChild.required(KeyboardComponent);
  protected readonly order = computed(() => this.again().order);
  protected readonly isFdOrder = this.store.selectSignal(getIsFdOrder);
  protected readonly issueNO = computed(() => this.issueOnSale()(this.order()?.lotteryID)?.issueNO);
  protected readonly displayTime = signal('');
  protected readonly digitsUp = signal(false);
  private readonly typed = signal('');
  /** What was typed counts for as long as its number is the one that is shown. */
  private readonly standing = computed(() => (Number(this.typed()) === this.order()?.multiCount ? this.typed() : ''));
  protected readonly typing = computed(() => {
    if (!this.digitsUp()) return null;
    return this.standing() || !this.order()?.multiCount ? 'on' : 'anew';
  });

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

  protected setFocus(): void {
    this.digitsUp.set(true);
    this.keyboard().show();
  }

  protected pressed(key: KeyboardKey): void {
    if (key === 'right') {
      this.keyboard().hide();
      return;
    }
    const typed = this.standing();
    this.typed.set(key === 'left' ? typed.slice(0, -1) : typed + key);
    this.handleChangeMultiCount(toPositiveInt(this.typed()));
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
