/*
 * Chooses the way numbers are entered from the `keyboardType` of the game context, and adds the
 * checkboxes where the context asks for them. The views hold nothing that counts: what they emit
 * is dispatched, and the game state feeds them again. NORMAL and BUTTON both work on
 * `keyboardGroups` and share the toggle action, whereas INPUT works on the typed text in `betNum`.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { KeyboardType } from '../../../rules/play-config';
import { GameActions } from '../../../store/game/actions';
import { getGameContext } from '../../../store/game/context';
import { NewGameCheckboxComponent } from '../views/new-game-checkbox';
import { NewGameKeyboardButtonComponent } from '../views/new-game-keyboard-button';
import { NewGameKeyboardInputComponent } from '../views/new-game-keyboard-input';
import { NewGameKeyboardNormalComponent } from '../views/new-game-keyboard-normal';
import { BettingPlays } from './betting-plays';

/** Where the numbers of an official play are chosen or typed. */
@Component({
  selector: 'official-keyboard',
  imports: [NewGameCheckboxComponent, NewGameKeyboardButtonComponent, NewGameKeyboardInputComponent, NewGameKeyboardNormalComponent],
  template: `
    @switch (context()?.keyboardType) {
      @case (KeyboardType.NORMAL) {
        <new-game-keyboard-normal
          [keyboardGroups]="game().keyboardGroups"
          [mutex]="context()!.mutex"
          (toggleSingle)="store.dispatch(GameActions.ToggleSingleKeyboard($event))"
          (selectAll)="store.dispatch(GameActions.SelectAllKeyboard($event))"
          (selectBig)="store.dispatch(GameActions.SelectBigKeyboard($event))"
          (selectSmall)="store.dispatch(GameActions.SelectSmallKeyboard($event))"
          (selectOdd)="store.dispatch(GameActions.SelectOddKeyboard($event))"
          (selectEven)="store.dispatch(GameActions.SelectEvenKeyboard($event))"
          (selectClear)="store.dispatch(GameActions.SelectClearKeyboard($event))"
        />
      }
      @case (KeyboardType.INPUT) {
        <new-game-keyboard-input
          [betNum]="game().betNum"
          [lotteryGroupID]="plays.lottery()?.lotteryGroupID"
          (changeBetNum)="store.dispatch(GameActions.ChangeBetNum($event))"
        />
      }
      @case (KeyboardType.BUTTON) {
        <new-game-keyboard-button
          [keyboardGroups]="game().keyboardGroups"
          (toggleSingleKeyboard)="store.dispatch(GameActions.ToggleSingleKeyboard($event))"
        />
      }
    }
    @if (context()?.check) {
      <new-game-checkbox [subIDs]="game().subIDs" (changeSubID)="store.dispatch(GameActions.ChangeSubIDs($event))" />
    }
  `,
  styles: ':host { display: contents; }',
})
export class OfficialKeyboardComponent {
  protected readonly store = inject(Store);
  protected readonly plays = inject(BettingPlays);
  /**
   * The same signal that OfficialFootComponent reads, so the numbers chosen here and the cost
   * shown there come from one state.
   */
  protected readonly game = this.plays.game;
  /**
   * May be missing, hence the `?.` in the template: no case matches then, and neither keyboard nor
   * checkboxes appear. Inside the NORMAL case `context()!` holds, because a missing context
   * couldn't have got there.
   */
  protected readonly context = this.store.selectSignal(getGameContext);
  protected readonly GameActions = GameActions;
  protected readonly KeyboardType = KeyboardType;
}
