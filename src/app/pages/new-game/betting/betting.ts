/*
 * Runs the betting tab: shows the plays, the issue and the recent draws of the current lottery and
 * turns taps into store actions. The plays come from `BettingPlays`, which holds back those of
 * another lottery; the issue and the draws come straight from the store and are checked here,
 * through `isOwnIssue`. `load` asks for the plays and the issue, and `doRefresh` asks again.
 * `type` chooses between official play and chips, and the menu, the active play and the form of
 * the draws follow it.
 */
import { Component, afterRenderEffect, computed, effect, inject, input, linkedSignal, signal, untracked, viewChild } from '@angular/core';
import { AppActions, showPrompt } from '../../../core/app-actions';
import { FD_GAME_INDEX_EVENT, GAME_INDEX_EVENT, GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { strToHex } from '../../../core/helpers/text';
import { PageCode } from '../../../core/nav/page-code';
import type { PageName } from '../../../core/nav/page-table';
import { UtilProvider } from '../../../core/util.provider';
import { ViewProvider } from '../../../core/view.provider';
import { GameMode } from '../../../services/lottery.provider';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { ScrollMenuComponent } from '../../../shared/components/scroll-menu';
import { PlaysMemory, chipKeys, officialKeys } from '../../../store/betting/plays-memory';
import { FdGameActions } from '../../../store/fd-game/actions';
import { GameActions } from '../../../store/game/actions';
import { getGameContext } from '../../../store/game/context';
import { IssueInfoActions } from '../../../store/issue-info/actions';
import { plainOpenCodes } from '../../../store/open-code-trend/shaped-open-codes';
import * as selectors from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';
import { gameLotteryOfTab } from '../game-lottery';
import { GameTab } from '../game-tab';
import { NewFdGameMenuComponent } from '../views/new-fd-game-menu';
import { NewGameMenuComponent } from '../views/new-game-menu';
import { NewGameOpenCodeComponent } from '../views/new-game-open-code';
import { NewGameTimeComponent } from '../views/new-game-time';
import { NewOpenCordComponent } from '../views/new-open-cord';
import { BettingPlays, OFFICIAL } from './betting-plays';
import { ChipFootComponent } from './chip-foot';
import { ChipKeyboardComponent } from './chip-keyboard';
import { OfficialFootComponent } from './official-foot';
import { OfficialKeyboardComponent } from './official-keyboard';

/** How far the content is pulled or scrolled before the recent draws open or close, in px. */
const [OPENING_PULL, CLOSING_SCROLL] = [80, 100];

/** Where members go from here. Code that can't be had then makes the app start anew, without what has been chosen. */
const nextPages: readonly PageName[] = [
  'ShoppingCartPage',
  'AddOrderPage',
  'GameListPage',
  'FdGameListPage',
  'FdGameQuickPlayContentPage',
  'NewOrderHistPage',
  'NewOpenCodeTrendPage',
  'NewOpenCodeDetailPage',
];

/** The game page's tab for betting: official play, or chips on odds. */
@Component({
  selector: 'page-betting',
  imports: [
    ChipFootComponent,
    ChipKeyboardComponent,
    LoadStateComponent,
    NewFdGameMenuComponent,
    NewGameMenuComponent,
    NewGameOpenCodeComponent,
    NewGameTimeComponent,
    NewOpenCordComponent,
    OfficialFootComponent,
    OfficialKeyboardComponent,
    PageComponent,
    ScrollMenuComponent,
  ],
  providers: [gameLotteryOfTab, BettingPlays],
  templateUrl: './betting.html',
  styleUrl: './betting.scss',
})
export class BettingPage extends GameTab {
  protected readonly index = 0;
  readonly gameMode = input<GameMode>();

  private readonly code = inject(PageCode);
  private readonly memory = inject(PlaysMemory);
  private readonly plays = inject(BettingPlays);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  protected readonly showOpenCodesState = signal(false);

  protected readonly type = this.plays.type;
  protected readonly isOfficial = computed(() => this.type() === OFFICIAL);
  protected readonly both = this.plays.both;
  protected readonly playable = this.plays.playable;
  protected readonly game = this.plays.game;
  protected readonly fdGame = this.plays.fdGame;
  private readonly gameContext = this.store.selectSignal(getGameContext);
  private readonly officialMenu = this.store.selectSignal(selectors.getMyGameOptions);
  private readonly chipMenu = this.store.selectSignal(selectors.getMyFdGameOptions);
  /**
   * The state of the way that is in view. Menu, scrolling and the marked play read it from here,
   * so they change over together with `type`.
   */
  private readonly shown = computed(() => (this.isOfficial() ? this.game() : this.fdGame()));
  protected readonly menu = computed(() => {
    // The menu selectors read the store directly, where the last lottery's plays may still stand.
    // `shown` has been through the check in `BettingPlays`, so as long as it has no lottery, the
    // menu stays empty too.
    if (!this.shown().lottery) return [];
    return this.isOfficial() ? this.officialMenu() : this.chipMenu();
  });
  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);

  protected readonly nextIssue = this.plays.nextIssue;
  private readonly issueLottery = this.store.selectSignal(selectors.getIssueInfoLottery);
  private readonly issueNO = this.store.selectSignal(selectors.getCurrentIssueNO);
  private readonly codes = this.store.selectSignal(selectors.getCurrentOpenCodes);
  private readonly shapedOpenCodes = this.store.selectSignal(selectors.getShapedOpenCodes);
  private readonly recentOpenCodes = this.store.selectSignal(selectors.getRecentOpenCodes);
  private readonly isOwnIssue = computed(() => sameCode(this.issueLottery()?.lotteryID, this.lottery()?.lotteryID));
  /** From a lottery's first issue on, also while the next one is asked for. Until then the clock runs for the lottery before. */
  protected readonly isOwnTime = linkedSignal<{ lotteryID?: string; isOwn: boolean }, boolean>({
    source: () => ({ lotteryID: this.lottery()?.lotteryID, isOwn: this.isOwnIssue() }),
    // The answer depends on the one before, which a plain `computed` couldn't know. While the same
    // lottery asks for its next issue, `isOwn` may turn false and the last true is kept. When the
    // lottery changes, the IDs differ and it is false until the first issue of the new one.
    computation: ({ lotteryID, isOwn }, last) => isOwn || (!!last?.value && last.source.lotteryID === lotteryID),
  });
  /**
   * Until the lottery's own issue has come, the number is null and the codes are empty, so that a
   * draw of the last lottery isn't taken for one of this.
   */
  protected readonly drawn = computed(() =>
    this.isOwnIssue() ? { issueNO: this.issueNO(), codes: this.codes() } : { issueNO: null, codes: { codes: [] } },
  );
  /** Chips are laid on no positions: there, those of the official play would mean nothing. */
  protected readonly openCodes = computed(() => {
    if (!this.isOwnIssue()) return null;
    return this.isOfficial() ? this.shapedOpenCodes() : plainOpenCodes(this.recentOpenCodes());
  });

  private readonly page = viewChild.required(PageComponent);
  /**
   * Undefined while no menu is drawn, hence the `?.` wherever it is used.
   */
  private readonly scrollMenu = viewChild(ScrollMenuComponent);

  constructor() {
    super();
    for (const topic of [GAME_INDEX_EVENT, FD_GAME_INDEX_EVENT]) listen(topic, (index) => this.scrollMenu()?.ionSlideTap(index, false));
    listen(GAME_SELECT_EVENT, () => {
      this.scrollMenu()?.ionSlideTap(0, false);
      // The open panel belonged to the lottery before, so the one just picked begins with it
      // closed.
      this.showOpenCodesState.set(false);
    });
    // The server has just answered: on a dead line they would only be marked as missing.
    effect(() => {
      if (this.isOwnIssue()) this.code.prepare(...nextPages);
    });
    // Another play begins at its first row.
    const play = computed(() => this.shown().activeGameID);
    afterRenderEffect(() => play() && void this.page().content().scrollToTop(0));
    // The play last picked may stand far back in the menu.
    afterRenderEffect(() => {
      const [menu, strip] = [this.menu(), this.scrollMenu()];
      // Untracked, so that a change of the active play alone doesn't run this effect; a new menu
      // or a newly drawn strip does.
      const shown = untracked(() => this.shown().activeGameID);
      strip?.ionSlideTap(
        menu.findIndex(({ value }) => value === shown),
        false,
      );
    });
  }

  ionViewWillLeave(): void {
    // The indicator would otherwise stay over the page that comes next. Loads on their way go on
    // and can still fill the store.
    this.plays.stopWaiting();
    this.store.dispatch(GameActions.UpdateAutoPlay(false));
  }

  protected handleSelectGame(gameID: string): void {
    this.store.dispatch(GameActions.UpdateGameIDSuccess(gameID));
    // Kept per lottery and under the official keys, apart from `chipKeys`, so that a lottery with
    // both ways remembers a last play for each.
    this.memory.keepLast(officialKeys, this.lottery()!.lotteryID, gameID);
  }

  protected handleFdSelectGame(gameID: string): void {
    this.store.dispatch(FdGameActions.UpdateFdGameIDSuccess(gameID));
    this.memory.keepLast(chipKeys, this.lottery()!.lotteryID, gameID);
  }

  protected openPicker(page: PageName): void {
    // Until the lottery's own plays are there, the picker would offer those of the last one.
    if (!this.menu().length) return;
    const lotteryID = strToHex(this.lottery()!.lotteryID);
    this.store.dispatch(AppActions.NavModal({ page, param: { lotteryID }, opts: { cssClass: 'game-list' } }));
  }

  protected handlePlayRule(): void {
    // The context comes straight from the store and may still describe a play of the last lottery,
    // so it counts only once the plays are `playable`. Without a description the member gets the
    // prompt.
    const desc = this.playable() && this.gameContext()?.desc;
    if (desc) void this.view.show('玩法说明', `${desc.title} ${desc.example}`, [{ text: '关闭', role: 'cancel' }]);
    else this.store.dispatch(showPrompt('该彩种暂无玩法说明!'));
  }

  protected scrolled({ scrollTop, deltaY }: { scrollTop: number; deltaY: number }): void {
    // `scrollTop` falls below zero while the content is pulled past its top. Both bounds are
    // strict: -80 doesn't open the panel and -81 does, a step of 100 doesn't close it and 101
    // does. The check for a closed panel is needed because `handleShowOpenCodes` toggles: the next
    // scroll event of the same pull would close it again.
    if (scrollTop < -OPENING_PULL && !this.showOpenCodesState()) this.handleShowOpenCodes();
    else if (deltaY > CLOSING_SCROLL) this.showOpenCodesState.set(false);
  }

  protected handleShowOpenCodes(): void {
    // Has to read the state before the toggle below: only opening scrolls to the top, while
    // closing leaves the content where it is.
    if (!this.showOpenCodesState()) void this.page().content().scrollToTop(0);
    this.showOpenCodesState.update((shown) => !shown);
  }

  protected doRefresh(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    this.store.dispatch(IssueInfoActions.Load(lottery.lotteryID));
    this.store.dispatch(UserInfoActions.Load());
    // Unlike the issue and the user's data, which are asked for on each refresh, plays are loaded
    // only if some are missing.
    this.plays.loadAgain();
    // The refresher is ended after a fixed second, whether or not the answers have come by then.
    setTimeout(() => this.util.refresherComplete(), 1000);
  }

  protected load(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    // Has to be set before `plays.load()`: if the list of lotteries is already there, the way to
    // show is chosen within that call.
    this.plays.chipsFirst = this.gameMode() === GameMode.CREDIT;
    this.plays.load();
    // Asked for on each call, even where `plays.load()` does nothing because the lottery is the
    // same.
    this.store.dispatch(IssueInfoActions.Load(lottery.lotteryID));
  }
}
