/*
 * Shows the discover tab with its menu and the jackpot, and asks for the discover state each time
 * the view or the tabs are entered. The view hooks also keep `shown`, which together with the
 * user's setting decides whether the jackpot may sound.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, notOpenYet } from '../../core/app-actions';
import { TABS_ENTER_EVENT, TABS_LEAVE_EVENT, listen } from '../../core/app-events';
import { discoverMenu } from '../../core/menu-tables';
import type { PageName } from '../../core/nav/page-table';
import { BrowserFooterComponent } from '../../shared/components/browser-footer';
import { PageComponent } from '../../shared/components/page';
import { WebOnlyDirective } from '../../shared/directives/build-only';
import { DiscoverActions } from '../../store/discover/actions';
import { getDiscoverState, getSettingSound } from '../../store/selectors';
import { JackpotComponent } from './jackpot';

@Component({
  selector: 'page-discover',
  imports: [BrowserFooterComponent, JackpotComponent, PageComponent, WebOnlyDirective],
  templateUrl: './discover.html',
  styleUrl: './discover.scss',
})
export class DiscoverPage {
  private readonly store = inject(Store);
  /**
   * Can be read only once the view exists; before that a required `viewChild` throws.
   */
  private readonly jackpot = viewChild.required(JackpotComponent);
  protected readonly discover = this.store.selectSignal(getDiscoverState);
  private readonly soundSetting = this.store.selectSignal(getSettingSound);
  private readonly shown = signal(false);
  /** The home page asks for the amount too: the digits then roll unseen, and unheard. */
  protected readonly sound = computed(() => this.shown() && this.soundSetting());
  protected readonly discovers = discoverMenu;

  /**
   * Entering or leaving the tabs reloads or silences but leaves `shown` alone, which only the
   * view's own hooks change.
   */
  constructor() {
    listen(TABS_ENTER_EVENT, () => this.load());
    listen(TABS_LEAVE_EVENT, () => this.closeMusic());
  }

  ionViewWillEnter(): void {
    this.shown.set(true);
    this.load();
  }

  ionViewWillLeave(): void {
    // Sound is switched off first, then what is still playing is stopped.
    this.shown.set(false);
    this.closeMusic();
  }

  /**
   * A menu entry without a page gets the `notOpenYet` action instead of a navigation.
   */
  protected toPage(page?: PageName, param?: Record<string, unknown>): void {
    this.store.dispatch(page ? AppActions.NavPush({ page, param }) : notOpenYet());
  }

  private load(): void {
    this.store.dispatch(DiscoverActions.Load());
  }

  private closeMusic(): void {
    this.jackpot().closeMusic();
  }
}
