import { Component, DestroyRef, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Subscription, filter, merge, take } from 'rxjs';
import { AppIdentity, weakPasswords } from '../../../settings/settings';
import { AppActions, notOpenYet } from '../../core/app-actions';
import { AppEvents, LOBBY_SEGMENT_EVENT, TABS_ENTER_EVENT, TABS_LEAVE_EVENT, TAB_SELECT_EVENT } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { type Load, Loads } from '../../core/loads';
import { homeSections } from '../../core/menu-tables';
import { PageCode } from '../../core/nav/page-code';
import type { PageName } from '../../core/nav/page-table';
import { NetworkWatcher } from '../../core/network-watcher';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import type { Lottery } from '../../services/lottery.provider';
import { BrowserFooterComponent } from '../../shared/components/browser-footer';
import { IconComponent } from '../../shared/components/icon';
import { LoadStateComponent } from '../../shared/components/load-state';
import { LotteryTilesComponent } from '../../shared/components/lottery-tiles';
import { PageComponent } from '../../shared/components/page';
import { TextScrollComponent } from '../../shared/components/text-scroll';
import { WebOnlyDirective } from '../../shared/directives/build-only';
import { lobbyTabIndex, noticeModalFlag } from '../../shared/run-state';
import { ContactServiceActions } from '../../store/contact-service/actions';
import { DiscoverActions } from '../../store/discover/actions';
import { HomeActions } from '../../store/home/actions';
import { LotteryActions } from '../../store/lottery/actions';
import { LotteryEntrance } from '../../store/lottery/lottery-entrance';
import { NoticeListActions } from '../../store/notice-list/actions';
import { ProfileActions } from '../../store/profile/actions';
import {
  getBannerListState,
  getDomainHealthTarget,
  getLoginPassword,
  getMyLotteries,
  getNoticeListNoticeListTop,
  getNoticeListNoticeModalList,
} from '../../store/selectors';
import { BannerSlidesComponent } from './banner-slides';

/** A row of the home page's menus. Rows with an `index` lead to a main page, the others to a page of their own. */
interface HomeEntry {
  page?: PageName | 'serve';
  index?: number;
  subIndex?: number;
}

/** A refusal was told, and would be each time. */
const isLost = (load: Load) => load.state() === 'failed' && !load.refusal();

/** Where members land: what's new, what's on, and the lotteries that they like. */
@Component({
  selector: 'page-home',
  imports: [
    BannerSlidesComponent,
    BrowserFooterComponent,
    IconComponent,
    LoadStateComponent,
    LotteryTilesComponent,
    PageComponent,
    TextScrollComponent,
    WebOnlyDirective,
  ],
  templateUrl: './home.html',
  styleUrl: './home.scss',
})
export class HomePage {
  private readonly entrance = inject(LotteryEntrance);
  private readonly events = inject(AppEvents);
  private readonly code = inject(PageCode);
  private readonly network = inject(NetworkWatcher);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);

  protected readonly appName = AppIdentity.appName;
  protected readonly sections = homeSections;
  protected readonly notices = this.store.selectSignal(getNoticeListNoticeListTop);
  protected readonly banners = this.store.selectSignal(getBannerListState);
  protected readonly favourites = this.store.selectSignal(getMyLotteries);
  protected readonly catalogue = inject(Loads).of('lottery');
  protected readonly chosen = inject(Loads).of('favourites');
  protected readonly forChips = ({ type }: Lottery) => type === 2;
  /** The entrance animation is over. */
  protected readonly isLoad = signal(false);
  protected readonly autoplay = signal(false);

  private readonly slides = inject(Loads).of('bannerList');
  private readonly greetings = inject(Loads).of('greetings');
  private readonly noticeWindow = this.store.select(getNoticeListNoticeModalList);
  private readonly ownPlace = this.util.page;
  private readonly path = location.pathname + location.search;
  private readonly listeners: (() => void)[] = [];
  private passwordWatch?: Subscription;

  protected readonly toBrowser = dispatches(ContactServiceActions.Load);
  /** Nothing on the page leads here. */
  protected readonly handelToRedPacketPage = dispatches(HomeActions.GetRedPacketNumber);

  constructor() {
    this.store.dispatch(NoticeListActions.LoadModal());
    this.store.dispatch(LotteryActions.TryLoad());
    this.store.dispatch(HomeActions.GetBanner());
    if (noticeModalFlag.getIsOpened()) this.code.prepare('NoticeModalListPage');
    this.listeners.push(this.events.subscribe(TABS_ENTER_EVENT, () => this.store.dispatch(DiscoverActions.Load())));

    const entrance = setTimeout(() => {
      this.isLoad.set(true);
      this.code.prepare('NewGamePage', 'BettingPage', 'NewGameLobbyPage', 'DiscoverPage', 'ProfilePage');
    }, 1000);
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(entrance);
      this.release();
    });
  }

  /** The installed app creates this page once in a run: what couldn't be had then may come now, from another line, or with a network. */
  ionViewWillEnter(): void {
    const chances = merge(this.store.select(getDomainHealthTarget), this.network.connects).subscribe(() => {
      this.store.dispatch(HomeActions.Load());
      this.store.dispatch(LotteryActions.TryLoad());
      if (isLost(this.slides)) this.store.dispatch(HomeActions.GetBanner());
      if (isLost(this.greetings)) this.store.dispatch(NoticeListActions.LoadModal());
    });
    this.listeners.push(() => chances.unsubscribe());
  }

  ionViewDidEnter(): void {
    this.store.dispatch(DiscoverActions.Load());
    this.startAutoplay();
    // They may come anew while the window opens.
    const greeting = this.noticeWindow.pipe(
      filter(({ length }) => length > 0),
      take(1),
    );
    const notices = greeting.subscribe(({ length }) => this.openNoticeModel(length));
    this.listeners.push(
      () => notices.unsubscribe(),
      this.events.subscribe(TABS_ENTER_EVENT, () => {
        this.startAutoplay();
        history.pushState(null, '', this.path);
      }),
      this.events.subscribe(TABS_LEAVE_EVENT, () => this.stopAutoplay()),
    );
    this.passwordWatch = this.store
      .select(getLoginPassword)
      .pipe(filter(Boolean), take(1))
      .subscribe((password) => this.warnOfWeakPassword(password));
  }

  ionViewDidLeave(): void {
    this.stopAutoplay();
    this.release();
  }

  protected toPage(page: PageName | undefined, param?: Record<string, unknown>): void {
    if (page) this.store.dispatch(AppActions.NavPush({ page, param }));
  }

  protected handleToNoticeListPage(): void {
    this.toPage('NoticeListPage');
  }

  protected toEventDetailPage(page: PageName | undefined, param?: Record<string, unknown>): void {
    this.toPage(page, param);
  }

  protected toDownloadPage(): void {
    this.toPage('AppDownLoadPage');
  }

  protected handleToPage({ page, index, subIndex }: HomeEntry, event: Event): void {
    event.stopPropagation();
    if (!page) {
      this.store.dispatch(notOpenYet());
      return;
    }
    if (subIndex) lobbyTabIndex.setIndex(subIndex);
    if (page === 'serve') this.toBrowser();
    else if (index !== undefined) this.openMainPage(page, index);
    else if (page === 'WithdrawPage') this.store.dispatch(ProfileActions.ToWithdrawPage());
    else this.toPage(page);
  }

  protected handleToGamePage(lottery: Lottery): void {
    this.entrance.open(lottery, { gameMode: lottery.gameMode });
  }

  /** Once in a run, as soon as there is something to read: when the member has gone on meanwhile, after their return. */
  protected openNoticeModel(count: number): void {
    if (!noticeModalFlag.getIsOpened() || count === 0 || this.util.page !== this.ownPlace) return;
    const param = { noticeModalList: this.noticeWindow };
    this.store.dispatch(AppActions.NavModal({ page: 'NoticeModalListPage', param, opts: { cssClass: 'notice-modal-home' } }));
  }

  protected startAutoplay(): void {
    this.autoplay.set(true);
  }

  protected stopAutoplay(): void {
    this.autoplay.set(false);
  }

  private openMainPage(page: PageName, index: number): void {
    if (this.util.isNative()) {
      this.events.publish(LOBBY_SEGMENT_EVENT, lobbyTabIndex.getIndex());
      this.events.publish(TAB_SELECT_EVENT, index);
    } else this.toPage(page, { root: true });
  }

  private warnOfWeakPassword(password: string): void {
    if (!weakPasswords.includes(password)) return;
    void this.view.createAlertConfirm(
      '账户安全提示',
      '检查当前账号不安全，请修改密码继续使用.',
      () => this.toPage('LoginPasswordPage'),
      '确认',
    );
  }

  private release(): void {
    this.passwordWatch?.unsubscribe();
    for (const stop of this.listeners.splice(0)) stop();
  }
}
