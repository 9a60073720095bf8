/*
 * Connects the official game to the views for its amount, multiple and order buttons, mostly by
 * dispatching what they emit. Adding an order takes a longer way: `handleCheckAddOrder` hands the
 * dispatch as a callback to ProfitNotice, which runs it at once or after the member's answer. The
 * digit pad edits the multiple here, not a sum of money, and the field that opens it is projected
 * into the amount view.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { toAddress } from '../../../core/current-lottery';
import { AdjustMultipleComponent } from '../../../shared/components/adjust-multiple';
import { AmountDigitsComponent } from '../../../shared/components/amount-digits';
import { GameActions } from '../../../store/game/actions';
import { emptyGame } from '../../../store/game/reducer';
import { OrderRequestActions } from '../../../store/order-requests/actions';
import type { OrderAddType } from '../../../store/order-requests/order-add-type';
import * as selectors from '../../../store/selectors';
import { NewGameBettingAmountComponent } from '../views/new-game-betting-amount';
import { NewGameFooterComponent } from '../views/new-game-footer';
import { BettingPlays, OFFICIAL } from './betting-plays';
import { ProfitNotice } from './profit-notice';

/** What an official bet costs, and the buttons that place it. */
@Component({
  selector: 'official-foot',
  imports: [AdjustMultipleComponent, AmountDigitsComponent, NewGameBettingAmountComponent, NewGameFooterComponent],
  providers: [ProfitNotice],
  template: `
    <new-game-betting-amount
      [game]="game()"
      [minMode]="plays.gameConfig()?.minMode"
      [maxMode]="plays.gameConfig()?.maxMode"
      [userMode]="user().mode"
      [isDragMode]="game().lotteryConfig?.isDragMode"
      [balanceAmount]="user().balanceAmount"
      (changeModel)="store.dispatch(GameActions.UpdateMode($event))"
    >
      <cc-adjust-multiple
        [multiCount]="game().multiCount"
        [typing]="digits.typing()"
        (changeMultiCount)="store.dispatch(GameActions.UpdateMultiCount($event))"
        (touchendMultiCount)="digits.setFocus()"
      />
    </new-game-betting-amount>
    <new-game-footer
      [gameCheckResult]="checkResult()"
      [isFastOrders]="isFastOrders()"
      [hasIssue]="!!plays.nextIssue()"
      [orderCount]="orderCount()"
      [game]="game()"
      [type]="OFFICIAL"
      [unit]="game().unit"
      (selectUnit)="store.dispatch(GameActions.UpdateUnit($event))"
      (checkAddOrder)="handleCheckAddOrder($event)"
      (toShoppingCartPage)="handleToShoppingCartPage()"
    />
    <amount-digits #digits [value]="game().multiCount" (changeValue)="store.dispatch(GameActions.UpdateMultiCount($event))" />
  `,
  styles: ':host { display: contents; }',
})
export class OfficialFootComponent {
  /**
   * Provided by this component itself, unlike BettingPlays, which must come from an injector
   * further up.
   */
  private readonly profitNotice = inject(ProfitNotice);
  protected readonly store = inject(Store);
  protected readonly plays = inject(BettingPlays);

  /**
   * Held as fields, like OFFICIAL below, for the template to read.
   */
  protected readonly GameActions = GameActions;
  protected readonly OFFICIAL = OFFICIAL;
  protected readonly game = this.plays.game;
  /** A closed play leaves the count of the last one standing. */
  protected readonly checkResult = computed(() => (this.plays.playable() ? this.game() : emptyGame(this.game())).checkResult);
  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);
  protected readonly isFastOrders = this.store.selectSignal(selectors.getSettingFastOrder);
  protected readonly orderCount = this.store.selectSignal(selectors.getOrderCount);

  /**
   * Needs a current lottery, since the `!` only quiets the compiler. The cart gets it as page
   * parameters.
   */
  protected handleToShoppingCartPage(): void {
    this.store.dispatch(AppActions.NavPush({ page: 'ShoppingCartPage', param: toAddress(this.plays.lottery()!) }));
  }

  /**
   * `gameID` only decides whether the notice is shown, and with null the order goes on without
   * one. `type` is passed through to the action unchanged.
   */
  protected handleCheckAddOrder({ type, gameID }: { type: OrderAddType; gameID: string | null }): void {
    // What the slice still holds of the last lottery isn't what the member sees.
    const { lottery } = this.game();
    if (!lottery) return;
    // The action carries the type alone, not the bet, so no old copy of the bet is kept here while
    // the notice is open.
    const add = () => this.store.dispatch(OrderRequestActions.CheckAddOrder(type));
    // Without a config the limit is undefined, and the notice then leaves the amount blank rather
    // than holding the bet back.
    this.profitNotice.before(lottery.lotteryGroupID, gameID, this.plays.gameConfig()?.maxAmount, add);
  }
}
