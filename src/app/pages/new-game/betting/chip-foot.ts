/*
 * Ties the chip game's state to the controls under it: amounts, mode, chips and balance go down as
 * inputs, and what the controls emit is dispatched as FdGameActions, so a change comes back only
 * through the signals. The one thing kept outside the store is whether the digit pad is up. It
 * belongs to the amount-digits child and is read through the template variable `digits`; it takes
 * the quick play entry away and tells the other two controls that the amount is being typed.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { getFdBetCount, getFdTotalBetAmount } from '../../../rules/chip/count';
import { familyOf } from '../../../rules/families';
import { AmountDigitsComponent } from '../../../shared/components/amount-digits';
import { FdGameActions } from '../../../store/fd-game/actions';
import * as selectors from '../../../store/selectors';
import { NewFdGameCheckChipComponent } from '../views/new-fd-game-check-chip';
import { NewFdGameFooterComponent } from '../views/new-fd-game-footer';
import { NewFdGameQuickPlayComponent } from '../views/new-fd-game-quick-play';
import { BettingPlays } from './betting-plays';

/** The chips, what those on the table cost, and the button that places them. */
@Component({
  selector: 'chip-foot',
  imports: [AmountDigitsComponent, NewFdGameCheckChipComponent, NewFdGameFooterComponent, NewFdGameQuickPlayComponent],
  template: `
    @if (hasQuickPlay() && !digits.up()) {
      <new-fd-game-quick-play [activeGameID]="fdGame().activeGameID" />
    }
    <new-fd-game-check-chip
      [betAmount]="fdGame().betAmount"
      [typing]="digits.up()"
      [mode]="fdGame().mode"
      [minMode]="fdGame().minMode"
      [maxMode]="fdGame().maxMode"
      [chips]="fdGame().chips"
      [isDragMode]="fdGame().config?.isDragMode"
      [balanceAmount]="user().balanceAmount"
      (addBetAmount)="store.dispatch(FdGameActions.AddBetAmount($event))"
      (changeModel)="store.dispatch(FdGameActions.UpdateMode($event))"
      (focus)="fdGame().lottery && digits.setFocus()"
    />
    <new-fd-game-footer
      [betCount]="betCount()"
      [betAmount]="totalBetAmount()"
      [balanceAmount]="user().balanceAmount"
      [hasIssue]="!!plays.nextIssue()"
      [focus]="digits.up() ? 'betAmount' : ''"
      (reset)="store.dispatch(FdGameActions.Rest())"
      (createOrder)="store.dispatch(FdGameActions.CreateOrder())"
    />
    <amount-digits #digits [value]="fdGame().betAmount" (changeValue)="store.dispatch(FdGameActions.ChangeBetAmount($event))" />
  `,
  styles: ':host { display: contents; }',
})
export class ChipFootComponent {
  protected readonly store = inject(Store);
  protected readonly plays = inject(BettingPlays);

  /**
   * A template reaches only members of its component, so the imported actions are held as a field.
   */
  protected readonly FdGameActions = FdGameActions;
  protected readonly fdGame = this.plays.fdGame;
  /**
   * Falsy while no lottery is known, which leaves the entry out. The lookup takes the lottery's ID
   * besides its group, so the group alone needn't decide.
   */
  protected readonly hasQuickPlay = computed(() => {
    const lottery = this.plays.lottery();
    return lottery && familyOf(lottery.lotteryGroupID, lottery.lotteryID).quickPlay;
  });
  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);
  /**
   * Derived from the whole game like the total below, not stored, so neither can lag behind the
   * bets laid.
   */
  protected readonly betCount = computed(() => getFdBetCount(this.fdGame()));
  protected readonly totalBetAmount = computed(() => getFdTotalBetAmount(this.fdGame()));
}
