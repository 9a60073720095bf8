/*
 * Shows the logo, the version if there is one, and a menu built from a shared link table. A tap
 * hands the link's page to one handler, which only dispatches to the store. The page itself
 * neither navigates nor loads anything.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, notOpenYet } from '../../../core/app-actions';
import { aboutLinks } from '../../../core/menu-tables';
import type { PageName } from '../../../core/nav/page-table';
import { IconComponent } from '../../../shared/components/icon';
import { PageComponent } from '../../../shared/components/page';
import { getSettingVersion } from '../../../store/selectors';

@Component({
  selector: 'page-about',
  imports: [IconComponent, PageComponent],
  template: `
    <cc-page title="关于我们">
      <div class="stack">
        <div class="logo">
          <img src="assets/imgs/login/logo.png" alt="Qorvane" width="160" />
          @if (version()) {
            <p class="s muted">v{{ version() }}</p>
          }
        </div>
        <nav class="card rows">
          @for (link of links; track link.title) {
            <button type="button" class="link-row" (click)="handelToPage(link.page)">
              <span class="grow">{{ link.title }}</span>
              <cc-icon class="faint" name="forward" size="16" />
            </button>
          }
        </nav>
      </div>
    </cc-page>
  `,
  styles: `
    .logo {
      margin: 28px auto;
      text-align: center;
    }
  `,
})
export class AboutPage {
  private readonly store = inject(Store);
  /**
   * The template tracks the rows by title, so two links in the table must not share one.
   */
  protected readonly links = aboutLinks;
  /** That of the installed app: the web build has none. */
  protected readonly version = this.store.selectSignal(getSettingVersion);

  protected handelToPage(page?: PageName): void {
    // A link may come without a page. It still gets a button, and pressing that dispatches the
    // notOpenYet action instead of a navigation.
    this.store.dispatch(page ? AppActions.NavPush({ page }) : notOpenYet());
  }
}
