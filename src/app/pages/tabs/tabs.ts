/*
 * Holds the four main pages and the index of the selected one, which changes when a tab select
 * event arrives. It also passes its own entering and leaving on as events, so that code elsewhere
 * can follow whether the tabs are shown.
 */
import { Component, inject, signal } from '@angular/core';
import { AppEvents, TABS_ENTER_EVENT, TABS_LEAVE_EVENT, TAB_SELECT_EVENT, listen } from '../../core/app-events';
import type { PageName } from '../../core/nav/page-table';
import { PageTabsComponent } from '../../shared/components/page-tabs';
import { TabIconComponent } from '../../shared/components/tab-icon';

/** The installed app's four main pages. */
@Component({
  selector: 'page-tabs',
  imports: [PageTabsComponent, TabIconComponent],
  templateUrl: './tabs.html',
  styles: `
    /* Between the pages and the screen's lower edge. */
    .tab-bar {
      box-sizing: content-box;
      padding-bottom: var(--ion-safe-area-bottom);
    }
    cc-page-tabs {
      --ion-safe-area-bottom: 0px;
    }
  `,
})
export class TabsPage {
  private readonly events = inject(AppEvents);

  protected readonly tabs: { root: PageName; title: string; icon: string }[] = [
    { root: 'HomePage', title: '首页', icon: 'home' },
    { root: 'NewGameLobbyPage', title: '游戏大厅', icon: 'lobby' },
    { root: 'DiscoverPage', title: '发现', icon: 'disc' },
    { root: 'ProfilePage', title: '个人中心', icon: 'person' },
  ];
  /**
   * Keeps the order of tabs, so one index fits both: 2 is DiscoverPage in each.
   */
  protected readonly roots = this.tabs.map((tab) => tab.root);
  protected readonly selected = signal(0);

  constructor() {
    listen(TAB_SELECT_EVENT, (index) => this.selected.set(index));
  }

  ionViewDidEnter(): void {
    // When the page in the tab has entered too: it listens only while it is shown.
    queueMicrotask(() => this.events.publish(TABS_ENTER_EVENT, undefined));
  }

  /**
   * Published at once, unlike the entering, which is put off by a microtask.
   */
  ionViewDidLeave(): void {
    this.events.publish(TABS_LEAVE_EVENT, undefined);
  }
}
