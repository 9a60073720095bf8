/*
 * Keeps the lobby's lotteries and casino halls in step with the store and turns taps, refreshes
 * and returns to the page into actions. The page holds no data of its own: state comes back
 * through signals selected from the store, and the segment kept there decides what a refresh or a
 * return asks for. The constructor sets up its listeners before it dispatches the first load.
 */
import { Component, afterRenderEffect, computed, inject, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { LOBBY_REFRESHER_EVENT, LOBBY_SEGMENT_EVENT, listen } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { onWindowBack } from '../../core/nav/page-life';
import { ViewProvider } from '../../core/view.provider';
import type { CasinoLobby } from '../../services/casino.provider';
import type { Lottery } from '../../services/lottery.provider';
import { BrowserFooterComponent } from '../../shared/components/browser-footer';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { WebOnlyDirective } from '../../shared/directives/build-only';
import { lobbyTabIndex } from '../../shared/run-state';
import { LotteryActions } from '../../store/lottery/actions';
import { LotteryEntrance } from '../../store/lottery/lottery-entrance';
import { LobbySegment, NewGameLobbyActions } from '../../store/new-game-lobby/actions';
import { getEnabledLotteryGroups, getNewGameLobbyState } from '../../store/selectors';
import { LotteryItemComponent } from './lottery-item';
import { CategoryChoice, RecHallComponent, TransferRequest } from './rec-hall';

/** Everything that can be played: lotteries, and the casinos of other operators. */
@Component({
  selector: 'page-new-game-lobby',
  imports: [
    BrowserFooterComponent,
    LoadStateComponent,
    LotteryItemComponent,
    PageComponent,
    RecHallComponent,
    TabStatusComponent,
    WebOnlyDirective,
  ],
  templateUrl: './new-game-lobby.html',
})
export class NewGameLobbyPage {
  private readonly entrance = inject(LotteryEntrance);
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);

  private readonly page = viewChild.required(PageComponent);
  protected readonly lobby = this.store.selectSignal(getNewGameLobbyState);
  /**
   * Narrowed from the whole lobby state, so that the scroll effect in the constructor runs when
   * the segment changes and not when, say, new halls arrive.
   */
  private readonly segment = computed(() => this.lobby().segment);
  protected readonly groups = this.store.selectSignal(getEnabledLotteryGroups);
  protected readonly refreshed = LOBBY_REFRESHER_EVENT;
  protected readonly segments = LobbySegment;

  protected readonly handleChangeSegment = dispatches(NewGameLobbyActions.ChangeSegment);

  constructor() {
    listen(LOBBY_SEGMENT_EVENT, (segment) => this.handleChangeSegment(segment));
    onWindowBack(() => this.loadHalls());
    // Each begins with its first group or hall, however far down the other was read.
    afterRenderEffect(() => this.segment() && void this.page().content().scrollToTop(0));
    this.store.dispatch(NewGameLobbyActions.Load(lobbyTabIndex.getIndex()));
  }

  /**
   * Ionic calls this whenever the page is about to be shown, also on the way back from a pushed
   * page, when the constructor doesn't run again.
   */
  ionViewWillEnter(): void {
    this.store.dispatch(LotteryActions.TryLoad());
    this.loadHalls();
  }

  protected doRefresh(): void {
    // The segment in view alone is refreshed: on `LOTTERIES` the lotteries are asked for,
    // otherwise the halls.
    const onLotteries = this.lobby().segment === LobbySegment.LOTTERIES;
    this.store.dispatch(onLotteries ? LotteryActions.Refresher() : NewGameLobbyActions.Refresher());
  }

  protected toGamePage(lottery: Lottery): void {
    this.entrance.open(lottery);
  }

  protected handleOpenGame({ casinoPfCode, casinoPfName }: CasinoLobby): void {
    // The dispatch sits in the callback handed to the confirm, so the tap itself opens no account
    // yet.
    void this.view.createConfirm('确认', `确认要开通【${casinoPfName}】吗?`, () =>
      this.store.dispatch(NewGameLobbyActions.OpenGame(casinoPfCode)),
    );
  }

  protected toTransfer({ page, ...param }: TransferRequest): void {
    // `page` is split off as the target and the rest becomes its param: a request for
    // 'TransferChangeIntoPage' passes on `transferType`, `casinoCode` and `casinoName`.
    this.store.dispatch(AppActions.NavPush({ page, param }));
  }

  protected toCasinoPage(casinoPfCode: string, { types, casinoTypeCode }: CategoryChoice): void {
    // `casinoTypeCode` has to stay behind the spread: `types` has a field of the same name, and
    // the category that was picked must win over it.
    this.store.dispatch(AppActions.NavPush({ page: 'CasionListPage', param: { casinoPfCode, ...types, casinoTypeCode } }));
  }

  /** Each time they are shown: a game may have changed what is in their wallets. */
  private loadHalls(): void {
    if (this.lobby().segment === LobbySegment.CASINOS) this.store.dispatch(NewGameLobbyActions.LoadCasino());
  }
}
