/*
 * Joins a lottery's public room and the member's own chats as two tabs, with the state of the
 * connection above them. The page may lie over an open game or stand alone, and this decides most
 * of what it does. Over a game, going back pops the page and the draw is not loaded here; alone,
 * it loads the draw itself and builds the game page on the way back. The number in segment drives
 * both the tab bar and the swipeable pages.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { CHAT_BACK_EVENT, listen } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { hexToStr } from '../../core/helpers/text';
import { chatTabs } from '../../core/menu-tables';
import { PageCode } from '../../core/nav/page-code';
import { WsStatus } from '../../core/ws-status';
import { ImStatusService } from '../../im/im-status.service';
import { ImService } from '../../im/im.service';
import { IconComponent } from '../../shared/components/icon';
import { PageComponent } from '../../shared/components/page';
import { PageTabsComponent, TabPage } from '../../shared/components/page-tabs';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { IssueInfoActions } from '../../store/issue-info/actions';
import { getFdGameLottery, getGameLottery, getIssueInfoState, getLotteryByID } from '../../store/selectors';
import { rebuildGamePage } from '../new-game/page-lottery';
import { BetNowComponent } from './bet-now';
import { ConnectingComponent } from './parts/connecting';

/** A lottery's public room beside the member's own chats. */
@Component({
  selector: 'page-chat',
  imports: [BetNowComponent, ConnectingComponent, IconComponent, PageComponent, PageTabsComponent, TabStatusComponent],
  template: `
    <cc-page [wayBack]="wayBack">
      <cc-tab-status bar [segments]="chatTitle" [type]="segment()" [unreadTotal]="chatTotal()" (change)="segment.set($event)" />
      @if (segment() === 1) {
        <button end class="tap" type="button" aria-label="发起聊天" (click)="toPage()"><cc-icon name="chat" /></button>
      }
      @switch (wsStatus()) {
        @case (status.CONNECTING) {
          <div below class="status"><chat-connecting /></div>
        }
        @case (status.DISCONNECTED) {
          <div below class="status lost"><cc-icon name="closeCircle" size="16" />断开连接</div>
        }
      }
      @if (segment() === 0) {
        <bet-now below [issueInfo]="issueInfo()" [lottery]="lottery()" />
      }
      <cc-page-tabs id="mainTabs2" [pages]="pages" [(selected)]="segment" [swipeable]="true" />
    </cc-page>
  `,
  styles: `
    cc-page-tabs {
      height: 100%;
    }
    .status {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 4px;
      height: 30px;
      font-size: 13px;
      color: var(--text-2);
    }
    .lost {
      color: var(--brand-text);
    }
  `,
})
export class ChatPage implements OnInit {
  /** Both in hex, as they stand in addresses. */
  readonly lotteryID = input('');
  /**
   * Not read in this class, but it goes to rebuildGamePage with the page itself.
   */
  readonly lotteryGroupID = input('');

  private readonly store = inject(Store);
  private readonly gameLottery = this.store.selectSignal(getGameLottery);
  private readonly fdGameLottery = this.store.selectSignal(getFdGameLottery);
  /**
   * The store knows lotteries by their plain ID, so the hex form has to be decoded for every
   * lookup and load.
   */
  private readonly plainID = computed(() => hexToStr(this.lotteryID()));
  /**
   * A signal that holds a signal: another ID gives another selector. The field lottery unwraps
   * both.
   */
  private readonly lotteryID$ = computed(() => this.store.selectSignal(getLotteryByID(this.plainID())));

  protected readonly chatTitle = chatTabs;
  protected readonly status = WsStatus;
  /**
   * 0 is the public room and 1 the member's chats, in the order of pages. The bar with the draw
   * shows only at 0, the button for a new chat only at 1.
   */
  protected readonly segment = signal(0);
  protected readonly chatTotal = inject(ImService).getChatTotal();
  protected readonly issueInfo = this.store.selectSignal(getIssueInfoState);
  protected readonly lottery = computed(() => this.lotteryID$()());
  /**
   * Undefined until the first value arrives; no status line is shown then, nor in any state other
   * than connecting or disconnected.
   */
  protected readonly wsStatus = toSignal(inject(ImStatusService).wsStatus$);
  protected pages: TabPage[] = [];
  /**
   * Stays unset over a game.
   */
  protected wayBack?: () => void;

  protected readonly toPage = dispatches(() => AppActions.NavModal({ page: 'SelectGroupMemberPage' }));

  constructor() {
    // Gets the second tab and the page behind the new chat button ready before either is opened.
    inject(PageCode).prepare('UpperLowerChatPage', 'SelectGroupMemberPage');
    // Whether a game lies beneath is asked when the event comes, not when the listener is set up.
    listen(CHAT_BACK_EVENT, () => {
      if (this.isOverGame()) this.store.dispatch(AppActions.NavPop());
      else this.setPageChatPagePage();
    });
  }

  /**
   * Runs once the inputs are set, which both the room's parameter and the load need.
   */
  ngOnInit(): void {
    // The room gets the ID still in hex, just as it came from the address.
    this.pages = [{ page: 'LotteryChatPage', params: { lotteryID: this.lotteryID() } }, { page: 'UpperLowerChatPage' }];
    if (this.isOverGame()) return;
    // Unlike the room, this action takes the decoded ID.
    this.store.dispatch(IssueInfoActions.Load(this.plainID()));
    this.wayBack = () => this.setPageChatPagePage();
  }

  /**
   * Either of the two kinds of game is enough. The signals are read afresh on each call.
   */
  private isOverGame(): boolean {
    return !!this.gameLottery() || !!this.fdGameLottery();
  }

  /**
   * With no game page to pop to, one is built from this page's lottery. The page passes itself, so
   * its two ID inputs have to keep their names and stay public.
   */
  private setPageChatPagePage(): void {
    rebuildGamePage(this.store, this);
  }
}
