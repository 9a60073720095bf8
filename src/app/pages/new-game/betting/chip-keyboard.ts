/*
 * Draws the groups of the chip game in their order, each with the view that fits its type, and
 * turns a tap in these views into one store action. No selection is held here: what is drawn after
 * a tap comes back through `plays.fdGame()`. A group whose type has no case draws nothing, so a
 * new type needs a case here.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FdKeyboardItem, FdKeyboardType } from '../../../rules/chip/fd-game';
import { FdGameActions } from '../../../store/fd-game/actions';
import { NewFdGameButtonComponent } from '../views/new-fd-game-button';
import { NewFdGameKeyboardOrdersComponent } from '../views/new-fd-game-keyboard-orders';
import { NewFdGameKeyboardZodiacComponent } from '../views/new-fd-game-keyboard-zodiac';
import { NewFdGameNormalComponent } from '../views/new-fd-game-normal';
import { BettingPlays } from './betting-plays';

/** The items of a chip play, on which chips are laid. */
@Component({
  selector: 'chip-keyboard',
  imports: [NewFdGameButtonComponent, NewFdGameKeyboardOrdersComponent, NewFdGameKeyboardZodiacComponent, NewFdGameNormalComponent],
  template: `
    @for (group of plays.fdGame().keyboards; track $index) {
      @switch (group.type) {
        @case (FdKeyboardType.NORMAL) {
          <new-fd-game-normal [keyboards]="group" (toggleClick)="toggle($event)" />
        }
        @case (FdKeyboardType.BUTTON) {
          <new-fd-game-button [keyboards]="group" (toggleClick)="toggle($event)" />
        }
        @case (FdKeyboardType.ORDERS) {
          <new-fd-game-keyboard-orders [keyboards]="group" (toggleClick)="toggle($event)" />
        }
        @case (FdKeyboardType.ZODIAC) {
          <new-fd-game-keyboard-zodiac [keyboards]="group" (toggleClick)="toggle($event)" />
        }
      }
    }
  `,
  styles: ':host { display: contents; }',
})
export class ChipKeyboardComponent {
  private readonly store = inject(Store);
  protected readonly plays = inject(BettingPlays);
  protected readonly FdKeyboardType = FdKeyboardType;

  /**
   * The type asks for the two codes that tell an item, but `Pick` strips nothing at run time: the
   * action carries the object just as the view emitted it.
   */
  protected toggle(item: Pick<FdKeyboardItem, 'oddsCode' | 'gameID'>): void {
    this.store.dispatch(FdGameActions.ClickClickKeyboard(item));
  }
}
