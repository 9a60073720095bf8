/*
 * Draws a bar of four tabs and, on a tap, dispatches the navigation to the page behind the tab.
 * The bar doesn't remember what was tapped: the lit tab follows currentPage alone, so it moves
 * when the holder passes another name.
 */
import { Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import type { PageName } from '../../core/nav/page-table';
import { TabIconComponent } from './tab-icon';

/** Stands in the web build (`*webOnly`) where the installed app has its tabs. */
@Component({
  selector: 'cc-browser-footer',
  imports: [TabIconComponent],
  template: `
    <nav class="tab-bar">
      @for (entry of entries; track entry.page) {
        <button
          type="button"
          [class.on]="entry.page === currentPage()"
          [attr.aria-current]="entry.page === currentPage() ? 'page' : null"
          (click)="open(entry.page)"
        >
          <cc-tab-icon [icon]="entry.icon" [on]="entry.page === currentPage()" />
          {{ entry.label }}
        </button>
      }
    </nav>
  `,
})
export class BrowserFooterComponent {
  readonly currentPage = input<string>();
  private readonly store = inject(Store);

  protected readonly entries: { page: PageName; icon: string; label: string }[] = [
    { page: 'HomePage', icon: 'home', label: '首页' },
    { page: 'NewGameLobbyPage', icon: 'lobby', label: '游戏大厅' },
    { page: 'DiscoverPage', icon: 'disc', label: '发现' },
    { page: 'ProfilePage', icon: 'person', label: '我的' },
  ];

  /**
   * A tap on the page that is already shown dispatches nothing, so that page isn't opened a second
   * time. Without a currentPage no tab is lit, and each of them can be opened.
   */
  protected open(page: PageName): void {
    if (page !== this.currentPage()) this.store.dispatch(AppActions.NavPush({ page, param: { root: true } }));
  }
}
