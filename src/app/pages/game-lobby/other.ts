/*
 * Shows the casino platforms of one lobbyType and handles opening an account or entering a game.
 * The store keeps a list for each type; the page picks its own and loads it as the page enters.
 * Opening an account is confirmed first and then goes out as an action, while entering is left to
 * the casino entrance.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { ViewProvider } from '../../core/view.provider';
import type { LobbyPlatform } from '../../services/casino.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { GameLobbyActions } from '../../store/game-lobby/actions';
import { CasinoEntrance } from '../../store/game-lobby/casino-entrance';
import { getGameLobbyState } from '../../store/selectors';
import { OtherItemComponent } from './other-item';

/** The casino platforms of one kind of game, in a tab of the lobby. */
@Component({
  selector: 'page-other',
  imports: [LoadStateComponent, OtherItemComponent, PageComponent],
  template: `
    <cc-page [header]="false" [refreshable]="platforms().length > 0" [refreshCompleteTopic]="refreshed" (refresh)="doRefresh()">
      @if (!loaded()) {
        <cc-load-state of="gameLobby" />
      }
      <div class="stack">
        @for (platform of platforms(); track platform.casinoCode) {
          <other-item [item]="platform" (openGame)="handleOpenGame(platform)" (enterGame)="handleEnterGame(platform)" />
        }
      </div>
    </cc-page>
  `,
})
export class OtherPage implements OnInit {
  /**
   * 0 means that no kind was given; the lobby's tabs pass 1 to 3.
   */
  readonly lobbyType = input(0);

  private readonly entrance = inject(CasinoEntrance);
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  private readonly lobby = this.store.selectSignal(getGameLobbyState);
  /**
   * Undefined as long as the store has no list for this type, which is kept apart from an empty
   * list below.
   */
  private readonly list = computed(() => this.lobby().lobbyList[this.lobbyType()]);
  /**
   * An empty list counts as loaded: the load state goes away, though no platform is shown and
   * there is nothing to refresh.
   */
  protected readonly loaded = computed(() => this.list() !== undefined);
  protected readonly platforms = computed(() => this.list() ?? []);
  protected readonly refreshed = LOBBY_REFRESHER_EVENT;

  ngOnInit(): void {
    // At an address of its own it doesn't know what to show.
    if (!this.lobbyType()) this.store.dispatch(AppActions.NavSetPages([{ page: 'HomePage' }, { page: 'GameLobbyPage' }]));
  }

  /**
   * Runs on each entry, not just the first. Without a type there is nothing to ask for, as
   * ngOnInit is already leading away to the lobby.
   */
  ionViewWillEnter(): void {
    if (this.lobbyType()) this.store.dispatch(GameLobbyActions.TryLoad(this.lobbyType()));
  }

  protected doRefresh(): void {
    // Can't be reached before platforms are shown, since the page is refreshable only then.
    this.store.dispatch(GameLobbyActions.Refresher(this.lobbyType()));
  }

  protected handleOpenGame({ casinoCode, casinoName }: LobbyPlatform): void {
    // Nothing is sent until the player confirms. The lobbyType goes along with the code, so the
    // action also says which list it concerns.
    void this.view.createConfirm('确认', `确认要开通【${casinoName}】吗?`, () =>
      this.store.dispatch(GameLobbyActions.OpenGame({ casinoCode, lobbyType: this.lobbyType() })),
    );
  }

  protected handleEnterGame(platform: LobbyPlatform): void {
    // The type is passed beside the platform because the entrance is shared by the tabs and can't
    // know which one asked.
    this.entrance.enterPlatform(platform, this.lobbyType());
  }
}
