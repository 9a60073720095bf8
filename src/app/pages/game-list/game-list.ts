/*
 * Lets the player choose the official plays to keep at hand, with the same picker as the chip
 * plays but from two parts of the store: one for the groups and the mode, one for the chosen
 * games. The picker's events are dispatched to the part they concern. The groups have to be
 * loaded, so a load state is placed inside the picker, and the choice is saved when the page is
 * removed.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { hexToStr } from '../../core/helpers/text';
import { ownRecord } from '../../core/loads';
import { onPageRemoved } from '../../core/nav/page-life';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PlayPickerComponent } from '../../shared/components/play-picker';
import { GameGroupActions } from '../../store/game-group/actions';
import { GameActions } from '../../store/game/actions';
import { getCheckedGameGroups, getGameGroupState, getMyGames } from '../../store/selectors';

/** The official plays in a lottery's menu. */
@Component({
  selector: 'page-game-list',
  imports: [LoadStateComponent, PlayPickerComponent],
  template: `
    <cc-play-picker
      title="玩法选择"
      [chosen]="myGames()"
      [mode]="gameGroup().mode"
      [catalogMode]="gameGroup().mode"
      [groups]="groups()"
      [activeGroupID]="gameGroup().activeGameGroupID"
      (updateMode)="store.dispatch(GameGroupActions.UpdateMode($event))"
      (removeGame)="store.dispatch(GameActions.RemoveGameSuccess($event))"
      (addGameID)="store.dispatch(GameActions.AddGame($event))"
      (updateGameGroupID)="store.dispatch(GameGroupActions.UpdateGameGroupID($event))"
    >
      <cc-load-state of="gameGroup" [rows]="groups()" />
    </cc-play-picker>
  `,
})
export class GameListPage {
  /** In hexadecimal. */
  readonly lotteryID = input('');

  protected readonly store = inject(Store);
  /**
   * Both sets of actions are fields so that the template can reach them.
   */
  protected readonly GameActions = GameActions;
  protected readonly GameGroupActions = GameGroupActions;
  /**
   * Its one mode feeds both mode and catalogMode of the picker, so the two switch together.
   */
  protected readonly gameGroup = this.store.selectSignal(getGameGroupState);
  protected readonly myGames = this.store.selectSignal(getMyGames);
  /** The last lottery's stay held until those of the next have arrived. */
  private readonly checkedGameGroups = ownRecord('gameGroup', this.store.selectSignal(getCheckedGameGroups));
  /**
   * Without groups of its own lottery the page gets an empty list, which goes to the picker and to
   * the load state alike. Otherwise gameID and gameName become the id and name that the picker
   * works with.
   */
  protected readonly groups = computed(() =>
    (this.checkedGameGroups() ?? []).map(({ gameGroupID, gameGroupName, games }) => ({
      id: gameGroupID,
      name: gameGroupName,
      plays: games.map(({ gameID, gameName, isChecked }) => ({ id: gameID, name: gameName, isChecked })),
    })),
  );

  constructor() {
    // One save for the whole visit: adding and removing have already changed the store by then.
    // The input is read and decoded at that moment, since it has no value yet while the
    // constructor runs.
    onPageRemoved(() => this.store.dispatch(GameActions.SaveMyGameIDs(hexToStr(this.lotteryID()))));
  }
}
