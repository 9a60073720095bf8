/*
 * Lets the player choose the chip plays to keep at hand, through the shared play picker. The page
 * holds no choice itself: the picker's state comes from the store, and its events go straight back
 * as actions. When the page is removed, one more action has the chosen plays saved for the lottery
 * in the address.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { hexToStr } from '../../core/helpers/text';
import { onPageRemoved } from '../../core/nav/page-life';
import { PlayPickerComponent } from '../../shared/components/play-picker';
import { FdGameActions } from '../../store/fd-game/actions';
import { getFdGameGroups, getFdGameState, getMyFdGames } from '../../store/selectors';

/** The chip plays in a lottery's menu. */
@Component({
  selector: 'page-fd-game-list',
  imports: [PlayPickerComponent],
  template: `
    <cc-play-picker
      [title]="fdGame().config?.lotteryName ?? ''"
      [chosen]="myGames()"
      [columns]="4"
      [mode]="fdGame().editGameSign"
      [catalogMode]="fdGame().fdGameMode"
      [groups]="groups()"
      [activeGroupID]="fdGame().activeFdGameGroupID"
      (updateMode)="store.dispatch(FdGameActions.UpdateFdGameListSign($event))"
      (removeGame)="store.dispatch(FdGameActions.RemoveFdGameSuccess($event))"
      (addGameID)="store.dispatch(FdGameActions.AddFdGame($event))"
      (updateGameGroupID)="store.dispatch(FdGameActions.UpdateFdGameGroupID($event))"
    />
  `,
})
export class FdGameListPage {
  /** In hexadecimal. */
  readonly lotteryID = input('');

  protected readonly store = inject(Store);
  /**
   * A template sees just the members of its class, so the imported actions need a field of their
   * own.
   */
  protected readonly FdGameActions = FdGameActions;
  protected readonly fdGame = this.store.selectSignal(getFdGameState);
  protected readonly myGames = this.store.selectSignal(getMyFdGames);
  private readonly fdGameGroups = this.store.selectSignal(getFdGameGroups);
  /**
   * Brings the groups into the picker's form: a play's value becomes its id, and that id is what
   * the picker's events are about. Worked out again when the groups in the store change.
   */
  protected readonly groups = computed(() =>
    this.fdGameGroups().map(({ groupID, groupName, games }) => ({
      id: groupID,
      name: groupName,
      plays: games.map(({ value, name, isChecked }) => ({ id: value, name, isChecked })),
    })),
  );

  constructor() {
    // The lottery's ID is read when the page goes, not when it is built: in the constructor the
    // input would still be empty. It is decoded first, as the address has it in hexadecimal.
    onPageRemoved(() => this.store.dispatch(FdGameActions.SaveMyFdGameIDs(hexToStr(this.lotteryID()))));
  }
}
