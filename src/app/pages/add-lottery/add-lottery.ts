/*
 * Lists the enabled lottery groups from the store and lets their lotteries be switched on and off.
 * On creation it dispatches TryLoad; a press in a group goes out as ToggleLottery, and the changed
 * choice comes back through the lotteryGroups signal. SaveMyLottery follows only when the page is
 * about to leave, so several toggles share one save.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { dispatches } from '../../core/dispatches';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { LotteryActions } from '../../store/lottery/actions';
import type { EnabledLotteryGroup } from '../../store/lottery/selectors';
import { getEnabledLotteryGroups } from '../../store/selectors';
import { AddLotteryItemComponent } from './add-lottery-item';

/** Here members choose the lotteries that the home page shows. */
@Component({
  selector: 'page-add-lottery',
  imports: [AddLotteryItemComponent, LoadStateComponent, PageComponent],
  template: `
    <cc-page title="添加彩种">
      <button end type="button" class="tap done" (click)="close()">完成</button>
      <cc-load-state of="lottery" [rows]="lotteryGroups()" />
      <div class="stack">
        @for (group of lotteryGroups(); track trackByGroup(group)) {
          <add-lottery-item [item]="group" (checkLottery)="handleCheckLottery($event)" />
        }
      </div>
    </cc-page>
  `,
  styles: `
    .tap.done {
      width: 56px;
      font-size: 15px;
      color: var(--brand-text);
    }
  `,
})
export class AddLotteryPage {
  private readonly store = inject(Store);
  protected readonly lotteryGroups = this.store.selectSignal(getEnabledLotteryGroups);

  protected readonly handleCheckLottery = dispatches(LotteryActions.ToggleLottery);
  protected readonly close = dispatches(AppActions.NavPop);

  constructor() {
    this.store.dispatch(LotteryActions.TryLoad());
  }

  /**
   * Nothing in this class calls it: it is a lifecycle hook that is found by its name, so a rename
   * would still compile but lose the saving.
   */
  ionViewWillLeave(): void {
    this.store.dispatch(LotteryActions.SaveMyLottery());
  }

  protected trackByGroup({ lotteryGroupID }: EnabledLotteryGroup): string {
    return lotteryGroupID;
  }
}
