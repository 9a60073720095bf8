/*
 * Holds the lobby's four tabs together. The bar of segments, the swipeable pages and an event from
 * elsewhere in the app share one index, selected, so that a change by one of them moves the others
 * too.
 */
import { Component, signal } from '@angular/core';
import { LOBBY_SEGMENT_EVENT, listen } from '../../core/app-events';
import { BrowserFooterComponent } from '../../shared/components/browser-footer';
import { PageComponent } from '../../shared/components/page';
import { PageTabsComponent, TabPage } from '../../shared/components/page-tabs';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { WebOnlyDirective } from '../../shared/directives/build-only';
import { lobbyTabIndex } from '../../shared/run-state';

/** A lobby of tabs: the lotteries, and the casinos by their kind. */
@Component({
  selector: 'page-game-lobby',
  imports: [BrowserFooterComponent, PageComponent, PageTabsComponent, TabStatusComponent, WebOnlyDirective],
  template: `
    <cc-page title="游戏大厅">
      <cc-tab-status below [segments]="segments" [type]="selected()" (change)="selected.set($event)" />
      <cc-page-tabs id="mainTabs" [pages]="pages" [(selected)]="selected" [swipeable]="true" />
      <cc-browser-footer *webOnly foot currentPage="GameLobbyPage" />
    </cc-page>
  `,
  styles: 'cc-page-tabs { height: 100%; }',
})
export class GameLobbyPage {
  /**
   * The code is the place in this array, and it has to match the place in pages: code 2, 电子游艺,
   * opens the OtherPage with lobbyType 2.
   */
  protected readonly segments = ['购彩大厅', '真人娱乐', '电子游艺', '体育博弈'].map((displayName, code) => ({ displayName, code }));
  protected readonly pages: TabPage[] = [
    { page: 'LotteryListPage' },
    ...[1, 2, 3].map((lobbyType): TabPage => ({ page: 'OtherPage', params: { lobbyType } })),
  ];
  /**
   * Starts at the tab held in the shared run state, so the lobby can open at another than the
   * first.
   */
  protected readonly selected = signal(lobbyTabIndex.getIndex());

  constructor() {
    // Changes the tab of a lobby that is already open, where the starting index is no longer read.
    listen(LOBBY_SEGMENT_EVENT, (index) => this.selected.set(index));
  }
}
