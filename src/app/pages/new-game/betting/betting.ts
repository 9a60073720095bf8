import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  OnInit,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Subscription, first, merge, timer } from 'rxjs';
import { AppActions, showPrompt } from '../../../core/app-actions';
import { FD_GAME_INDEX_EVENT, GAME_INDEX_EVENT, GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { HTTP_TIMEOUT } from '../../../core/constants';
import { sameCode } from '../../../core/helpers/numbers';
import { strToHex, toPositiveInt } from '../../../core/helpers/text';
import { LoadingOverlay } from '../../../core/loading-overlay';
import { PageCode } from '../../../core/nav/page-code';
import type { PageName } from '../../../core/nav/page-table';
import { UtilProvider } from '../../../core/util.provider';
import { ViewProvider } from '../../../core/view.provider';
import { hasFdCatalog } from '../../../rules/chip/catalog';
import { FdKeyboardType } from '../../../rules/chip/fd-game';
import { GameContext, KeyboardType } from '../../../rules/play-config';
import { GameMode, Lottery } from '../../../services/lottery.provider';
import { AdjustMultipleComponent } from '../../../shared/components/adjust-multiple';
import { KeyboardComponent, KeyboardKey } from '../../../shared/components/keyboard';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { PageTabsComponent } from '../../../shared/components/page-tabs';
import { ScrollMenuComponent } from '../../../shared/components/scroll-menu';
import type { OpenedLottery } from '../../../store/betting/chosen-plays';
import { ComingIssue } from '../../../store/betting/coming-issue';
import { PlaysMemory, chipKeys, officialKeys } from '../../../store/betting/plays-memory';
import { FdGameActions } from '../../../store/fd-game/actions';
import { emptyFdGame } from '../../../store/fd-game/reducer';
import { GAME_CONTEXT_EVENT, GameActions } from '../../../store/game/actions';
import { emptyGame } from '../../../store/game/reducer';
import { IssueInfoActions } from '../../../store/issue-info/actions';
import { LotteryActions } from '../../../store/lottery/actions';
import { OrderRequestActions } from '../../../store/order-requests/actions';
import { OrderAddType } from '../../../store/order-requests/order-add-type';
import * as selectors from '../../../store/selectors';
import { UserInfoActions } from '../../../store/user-info/actions';
import { GameLottery, gameLotteryOfTab } from '../game-lottery';
import { toAddress } from '../page-lottery';
import { NewFdGameButtonComponent } from '../views/new-fd-game-button';
import { NewFdGameCheckChipComponent } from '../views/new-fd-game-check-chip';
import { NewFdGameFooterComponent } from '../views/new-fd-game-footer';
import { NewFdGameKeyboardOrdersComponent } from '../views/new-fd-game-keyboard-orders';
import { NewFdGameKeyboardZodiacComponent } from '../views/new-fd-game-keyboard-zodiac';
import { NewFdGameMenuComponent } from '../views/new-fd-game-menu';
import { NewFdGameNormalComponent } from '../views/new-fd-game-normal';
import { NewFdGameQuickPlayComponent } from '../views/new-fd-game-quick-play';
import { NewGameBettingAmountComponent } from '../views/new-game-betting-amount';
import { NewGameCheckboxComponent } from '../views/new-game-checkbox';
import { NewGameFooterComponent } from '../views/new-game-footer';
import { NewGameKeyboardButtonComponent } from '../views/new-game-keyboard-button';
import { NewGameKeyboardInputComponent } from '../views/new-game-keyboard-input';
import { NewGameKeyboardNormalComponent } from '../views/new-game-keyboard-normal';
import { NewGameMenuComponent } from '../views/new-game-menu';
import { NewGameOpenCodeComponent } from '../views/new-game-open-code';
import { NewGameTimeComponent } from '../views/new-game-time';
import { NewOpenCordComponent } from '../views/new-open-cord';
import { ProfitNotice } from './profit-notice';

const OWN_TAB = 0;
const OFFICIAL = 1;
const CHIPS = 2;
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
    AdjustMultipleComponent,
    KeyboardComponent,
    LoadStateComponent,
    NewFdGameButtonComponent,
    NewFdGameCheckChipComponent,
    NewFdGameFooterComponent,
    NewFdGameKeyboardOrdersComponent,
    NewFdGameKeyboardZodiacComponent,
    NewFdGameMenuComponent,
    NewFdGameNormalComponent,
    NewFdGameQuickPlayComponent,
    NewGameBettingAmountComponent,
    NewGameCheckboxComponent,
    NewGameFooterComponent,
    NewGameKeyboardButtonComponent,
    NewGameKeyboardInputComponent,
    NewGameKeyboardNormalComponent,
    NewGameMenuComponent,
    NewGameOpenCodeComponent,
    NewGameTimeComponent,
    NewOpenCordComponent,
    PageComponent,
    ScrollMenuComponent,
  ],
  providers: [gameLotteryOfTab, ProfitNotice],
  templateUrl: './betting.html',
  styleUrl: './betting.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BettingPage implements OnInit {
  readonly lotteryID = input<string>();
  readonly lotteryGroupID = input<string>();
  readonly lotteryName = input<string>();

  private readonly actions = inject(Actions);
  private readonly code = inject(PageCode);
  private readonly comingIssue = inject(ComingIssue);
  private readonly memory = inject(PlaysMemory);
  private readonly owner = inject(GameLottery);
  private readonly profitNotice = inject(ProfitNotice);
  private readonly store = inject(Store);
  private readonly overlay = inject(LoadingOverlay);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  protected readonly GameActions = GameActions;
  protected readonly FdGameActions = FdGameActions;
  protected readonly KeyboardType = KeyboardType;
  protected readonly FdKeyboardType = FdKeyboardType;

  protected readonly alone = !inject(PageTabsComponent, { optional: true });
  protected readonly lottery = this.owner.current;
  protected readonly type = signal<1 | 2 | undefined>(undefined);
  protected readonly gameContext = signal<GameContext | undefined>(undefined);
  protected readonly showOpenCodesState = signal(false);
  /** What the page's digits are for. */
  protected readonly focus = signal<'' | 'multiCount' | 'betAmount'>('');

  // After another lottery was chosen, the slices hold the last one's plays until its own have come.
  private readonly gameState = this.store.selectSignal(selectors.getGameState);
  private readonly fdGameState = this.store.selectSignal(selectors.getFdGameState);
  protected readonly game = computed(() => (this.isOwn(this.gameState()) ? this.gameState() : emptyGame(this.gameState())));
  protected readonly fdGame = computed(() => (this.isOwn(this.fdGameState()) ? this.fdGameState() : emptyFdGame(this.fdGameState())));
  protected readonly gameConfig = computed(() => this.game().lotteryConfig?.games[this.game().activeGameID ?? '']);
  private readonly officialMenu = this.store.selectSignal(selectors.getMyGameOptions);
  private readonly chipMenu = this.store.selectSignal(selectors.getMyFdGameOptions);
  protected readonly menu = computed(() => {
    const official = this.type() === OFFICIAL;
    const isLoaded = official ? this.game().lottery : this.fdGame().lottery;
    return isLoaded ? (official ? this.officialMenu() : this.chipMenu()) : [];
  });
  private readonly betCount = this.store.selectSignal(selectors.getFdBetCount);
  private readonly totalBetAmount = this.store.selectSignal(selectors.getFdTotalBetAmount);
  protected readonly fdBetCount = computed(() => (this.fdGame().lottery ? this.betCount() : 0));
  protected readonly fdTotalBetAmount = computed(() => (this.fdGame().lottery ? this.totalBetAmount() : 0));

  protected readonly user = this.store.selectSignal(selectors.getUserInfoState);
  protected readonly isFastOrders = this.store.selectSignal(selectors.getSettingFastOrder);
  /** A fast bet on its way only passes through the cart: it isn't counted, nor makes the buttons move. */
  protected readonly orderCount = linkedSignal<number, number>({
    source: this.store.selectSignal(selectors.getOrderCount),
    computation: (count, shown) => (shown && this.overlay.blocks ? Math.min(count, shown.value) : count),
  });
  private readonly issueOnSale = this.store.selectSignal(selectors.getIssueOnSale);
  protected readonly nextIssue = computed(() => this.issueOnSale()(this.lottery()?.lotteryID));
  private readonly issueLottery = this.store.selectSignal(selectors.getIssueInfoLottery);
  private readonly issueNO = this.store.selectSignal(selectors.getCurrentIssueNO);
  private readonly codes = this.store.selectSignal(selectors.getCurrentOpenCodes);
  private readonly gameOpenCodes = this.store.selectSignal(selectors.getShapedOpenCodes);
  private readonly isOwnIssue = computed(() => sameCode(this.issueLottery()?.lotteryID, this.lottery()?.lotteryID));
  /** From a lottery's first issue on, also while the next one is asked for. Until then the clock runs for the lottery before. */
  protected readonly isOwnTime = linkedSignal<{ lotteryID?: string; isOwn: boolean }, boolean>({
    source: () => ({ lotteryID: this.lottery()?.lotteryID, isOwn: this.isOwnIssue() }),
    computation: ({ lotteryID, isOwn }, last) => isOwn || (!!last?.value && last.source.lotteryID === lotteryID),
  });
  protected readonly drawn = computed(() =>
    this.isOwnIssue() ? { issueNO: this.issueNO(), codes: this.codes() } : { issueNO: null, codes: { codes: [] } },
  );
  protected readonly openCodes = computed(() => (this.isOwnIssue() ? this.gameOpenCodes() : null));

  private readonly lotteryGroups = this.store.selectSignal(selectors.getEnabledLotteryGroups);
  private readonly listed = computed(() =>
    this.lotteryGroups()
      .flatMap(({ lotteries }) => lotteries)
      .find(({ lotteryID }) => sameCode(lotteryID, this.lottery()?.lotteryID)),
  );
  /** The lottery can be played in either way. */
  protected readonly both = computed(() => this.listed()?.gameMode === GameMode.ALL && hasFdCatalog(this.listed()!.lotteryGroupID));
  protected readonly playable = computed(() =>
    this.type() === OFFICIAL ? !!this.gameConfig() && this.game().success : this.fdGame().keyboardsOK,
  );

  /** A closed play leaves the count of the last one standing. */
  protected readonly checkResult = computed(() => (this.playable() ? this.game() : emptyGame(this.game())).checkResult);

  private readonly page = viewChild.required(PageComponent);
  private readonly keyboard = viewChild.required(KeyboardComponent);
  private readonly scrollMenu = viewChild(ScrollMenuComponent);

  /** The lottery whose plays were last asked for: they may still be on their way. */
  private asked?: string;
  private search?: Subscription;
  private endLoading?: () => void;

  constructor() {
    listen(GAME_CONTEXT_EVENT, (context) => this.gameContext.set(context));
    for (const topic of [GAME_INDEX_EVENT, FD_GAME_INDEX_EVENT]) listen(topic, (index) => this.scrollMenu()?.ionSlideTap(index, false));
    listen(GAME_SELECT_EVENT, ({ index }) => {
      this.scrollMenu()?.ionSlideTap(0, false);
      this.showOpenCodesState.set(false);
      // What is typed would go to a field that no longer stands there.
      this.keyboard().hide();
      if (index === OWN_TAB) this.load();
    });
    effect(() => {
      if (this.hasArrived()) this.endLoading?.();
    });
    // The server has just answered: on a dead line they would only be marked as missing.
    effect(() => {
      if (this.isOwnIssue()) this.code.prepare(...nextPages);
    });
    // The play last picked may stand far back in the menu.
    afterRenderEffect(() => {
      const [menu, strip] = [this.menu(), this.scrollMenu()];
      const shown = untracked(() => (this.type() === OFFICIAL ? this.game() : this.fdGame()).activeGameID);
      strip?.ionSlideTap(
        menu.findIndex(({ value }) => value === shown),
        false,
      );
    });
    inject(DestroyRef).onDestroy(() => {
      this.search?.unsubscribe();
      this.endLoading?.();
    });
  }

  ngOnInit(): void {
    if (!this.alone) return;
    this.owner.openAddress(this);
  }

  ionViewWillEnter(): void {
    this.load();
  }

  ionViewWillLeave(): void {
    this.endLoading?.();
    this.send(GameActions.UpdateAutoPlay(false));
  }

  protected send(action: Action): void {
    this.store.dispatch(action);
  }

  protected changeType(type: 1 | 2): void {
    this.type.set(type);
    this.keyboard().hide();
  }

  protected handleSelectGame(gameID: string): void {
    this.send(GameActions.UpdateGameIDSuccess(gameID));
    this.memory.keepLast(officialKeys, this.lottery()!.lotteryID, gameID);
  }

  protected handleFdSelectGame(gameID: string): void {
    this.send(FdGameActions.UpdateFdGameIDSuccess(gameID));
    this.memory.keepLast(chipKeys, this.lottery()!.lotteryID, gameID);
  }

  protected openPicker(page: PageName): void {
    const lotteryID = strToHex(this.lottery()!.lotteryID);
    this.send(AppActions.NavModal({ page, param: { lotteryID }, opts: { cssClass: 'game-list' } }));
  }

  protected handlePlayRule(): void {
    // A play that the rules don't know leaves the last one's context standing.
    const desc = this.playable() && this.gameContext()?.desc;
    if (desc) void this.view.show('玩法说明', `${desc.title} ${desc.example}`, [{ text: '关闭', role: 'cancel' }]);
    else this.send(showPrompt('该彩种暂无玩法说明!'));
  }

  protected handleToShoppingCartPage(): void {
    this.send(AppActions.NavPush({ page: 'ShoppingCartPage', param: { ...toAddress(this.lottery()!) } }));
  }

  protected handleCheckAddOrder({ type, gameID }: { type: OrderAddType; gameID: string | null }): void {
    // What the slice still holds of the last lottery isn't what the member sees.
    if (!this.game().lottery) return;
    this.profitNotice.before(gameID, this.gameConfig()?.maxAmount, () => {
      if (type === OrderAddType.FAST && !this.nextIssue()) this.comingIssue.announce(this.lottery()!.lotteryID);
      else this.send(OrderRequestActions.CheckAddOrder(type));
    });
  }

  protected setFocus(field: 'multiCount' | 'betAmount'): void {
    this.focus.set(field);
    this.keyboard().show();
  }

  protected pressed(key: KeyboardKey): void {
    if (key === 'right') {
      this.keyboard().hide();
      return;
    }
    const chips = this.focus() === 'betAmount';
    const shown = String(chips ? this.fdGame().betAmount : this.game().multiCount);
    const isEmpty = shown === 'null' || shown === '0';
    const text = key === 'left' ? (isEmpty ? shown : shown.slice(0, -1)) : isEmpty ? String(key) : shown + key;
    const value = toPositiveInt(text);
    this.send(chips ? FdGameActions.ChangeBetAmount(value) : GameActions.UpdateMultiCount(value));
  }

  protected scrolled(top: number): void {
    if (top < -OPENING_PULL && !this.showOpenCodesState()) this.handleShowOpenCodes();
    else if (top > CLOSING_SCROLL) this.showOpenCodesState.set(false);
  }

  protected handleShowOpenCodes(): void {
    if (!this.showOpenCodesState()) void this.page().content().scrollToTop(0);
    this.showOpenCodesState.update((shown) => !shown);
  }

  protected doRefresh(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    this.send(IssueInfoActions.Load(lottery.lotteryID));
    this.send(UserInfoActions.Load());
    // The first try may have failed.
    if (!this.hasArrived()) this.loadGameConfig(lottery, false);
    setTimeout(() => this.util.refresherComplete(), 1000);
  }

  private isOwn({ lottery }: { lottery: OpenedLottery | null }): boolean {
    return sameCode(lottery?.lotteryID, this.lottery()?.lotteryID);
  }

  /** All that the lottery needs to be played is there. */
  private hasArrived(): boolean {
    const gameMode = this.listed()?.gameMode;
    const [official, chips] = [!!this.gameConfig(), !!this.fdGame().config];
    if (gameMode === undefined) return false;
    return gameMode === GameMode.ALL ? official && chips : gameMode === GameMode.NORMAL ? official : chips;
  }

  private load(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    if (!sameCode(this.asked, lottery.lotteryID)) this.loadGameConfig(lottery, this.asked !== undefined);
    this.send(IssueInfoActions.Load(lottery.lotteryID));
  }

  private loadGameConfig({ lotteryID }: OpenedLottery, switched: boolean): void {
    this.asked = lotteryID;
    this.startLoading();
    this.send(LotteryActions.TryLoad());
    this.search?.unsubscribe();
    this.search = this.store
      .select(selectors.getEnabledLotteryGroups)
      .pipe(first((groups) => groups.length > 0))
      .subscribe(() => {
        const lottery = this.listed();
        if (lottery) this.loadPlays(lottery, switched);
        else this.send(AppActions.LoadFailAndPop('该彩种维护中，请稍候再试！'));
      });
  }

  private loadPlays({ lotteryID, lotteryGroupID, gameMode }: Lottery, switched: boolean): void {
    const official = gameMode !== GameMode.CREDIT;
    const chips = gameMode !== GameMode.NORMAL;
    this.type.set(official ? OFFICIAL : CHIPS);
    if (switched && !chips) this.send(FdGameActions.RestPage());
    if (switched && !official) this.send(GameActions.RestPage());
    if (official) this.send(GameActions.Load({ lotteryID, lotteryGroupID }));
    if (chips) this.send(FdGameActions.Load({ lotteryID, lotteryGroupID }));
  }

  /** Until all has arrived, or cannot be had. */
  private startLoading(): void {
    this.endLoading?.();
    const release = this.util.startLoading('read');
    const failed = this.actions.pipe(ofType(AppActions.HandleError, AppActions.ShowNoNetworkError, AppActions.LoadFailAndPop));
    const given = merge(timer(HTTP_TIMEOUT), failed)
      .pipe(first())
      .subscribe(() => this.endLoading?.());
    this.endLoading = () => {
      given.unsubscribe();
      release();
    };
  }
}
