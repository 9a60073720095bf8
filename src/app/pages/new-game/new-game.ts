/*
 * Holds the tabs of one lottery together. The page provides the GameLottery that its tabs share,
 * opens it from the address and then builds the tab list from the result. A lottery chosen later
 * either opens a page of its own or replaces the current one in place, in which case GameLottery
 * stores it and tells the tabs by events.
 */
import { Component, ElementRef, OnDestroy, OnInit, inject, input, signal, viewChild } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { Store } from '@ngrx/store';
import { GAME_TABS_RESTORE_EVENT, listen } from '../../core/app-events';
import { toAddress } from '../../core/current-lottery';
import { sameCode } from '../../core/helpers/numbers';
import { newGameTabs } from '../../core/menu-tables';
import { familyOf } from '../../rules/families';
import type { GameMode, Lottery } from '../../services/lottery.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { LotteryTilesComponent } from '../../shared/components/lottery-tiles';
import { PageComponent } from '../../shared/components/page';
import { PageTabsComponent, TabPage } from '../../shared/components/page-tabs';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { LotteryEntrance } from '../../store/lottery/lottery-entrance';
import { getLotteryGroupsExceptVr } from '../../store/selectors';
import { GameLottery } from './game-lottery';
import { LotteryGroupModalComponent } from './lottery-group-modal';

/** One lottery: bets, the member's orders, trends and draws. */
@Component({
  selector: 'page-new-game',
  imports: [
    IonModal,
    LoadStateComponent,
    LotteryGroupModalComponent,
    LotteryTilesComponent,
    PageComponent,
    PageTabsComponent,
    TabStatusComponent,
  ],
  providers: [GameLottery],
  templateUrl: './new-game.html',
  styleUrl: './new-game.scss',
})
export class NewGamePage implements OnInit, OnDestroy {
  readonly lotteryID = input<string>();
  readonly lotteryGroupID = input<string>();
  readonly lotteryName = input<string>();
  /** How it is played first, where there is a choice. */
  readonly gameMode = input<GameMode>();

  private readonly entrance = inject(LotteryEntrance);
  private readonly owner = inject(GameLottery);
  protected readonly lottery = this.owner.current;
  protected readonly lotteryGroups = inject(Store).selectSignal(getLotteryGroupsExceptVr);
  protected readonly newGame = newGameTabs;
  protected readonly segment = signal(0);
  protected readonly panel = signal(false);
  /**
   * Found by its class but read as the element, because `dismiss` is called on the native modal.
   */
  private readonly modal = viewChild.required<IonModal, ElementRef<HTMLIonModalElement>>(IonModal, { read: ElementRef });
  protected pages: TabPage[] = [];

  constructor() {
    listen(GAME_TABS_RESTORE_EVENT, () => this.segment.set(0));
  }

  /**
   * The inputs aren't bound yet in the constructor, so the lottery can't be opened before this
   * hook. `open` must also come before `lottery()` is read; with no lottery the list of tabs stays
   * empty.
   */
  ngOnInit(): void {
    this.owner.open(this);
    const lottery = this.lottery();
    if (!lottery) return;
    // The order is a contract: `segment` is compared with the `index` each GameTab declares, such
    // as 3 for NewOpenCodeDetailPage, the fourth entry. Moving an entry means changing its index
    // too.
    this.pages = [
      { page: 'BettingPage', params: { ...toAddress(lottery), gameMode: this.gameMode() } },
      { page: 'NewOrderHistPage' },
      { page: 'NewOpenCodeTrendPage' },
      { page: 'NewOpenCodeDetailPage' },
    ];
  }

  /** It lies outside the page, and one that was just opening would stay there. */
  ngOnDestroy(): void {
    void this.modal().nativeElement.dismiss();
  }

  protected handelSelectLottery(chosen: Lottery): void {
    // Only these three fields are passed on as the current lottery, not the rest of the tile's
    // data.
    const { lotteryID, lotteryGroupID, lotteryName } = chosen;
    this.panel.set(false);
    // A family with a page of its own leaves this page's lottery as it is. Choosing the current
    // lottery again does nothing beyond closing the panel, since `select` would reset the orders.
    if (familyOf(lotteryGroupID).page) this.entrance.open(chosen);
    else if (!sameCode(lotteryID, this.lottery()?.lotteryID)) this.owner.select({ lotteryID, lotteryGroupID, lotteryName }, this.segment());
  }
}
