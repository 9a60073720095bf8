/*
 * Lets one press of the back button do one thing, the first that applies from the topmost layer
 * down. goBack() tries the line card, a blocking overlay, the keyboard, an awaited page and an
 * open window in turn. Only then does leave() wait for the navigation and look again, before it
 * publishes the pop event or hands over to showExit().
 */
import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';
import { Store } from '@ngrx/store';
import { AppEvents, NAV_POP_EVENT } from '../core/app-events';
import { beforeChange } from '../core/before-change';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { UtilProvider } from '../core/util.provider';
import { PHONE } from '../device/phone';
import { DomainActions } from '../store/domain-health/actions';
import { getDomainHealthState } from '../store/slices';
import { NavProvider } from './nav/nav.provider';
import { PageViews } from './nav/page-views';

/** The phone's own back button. */
@Injectable({ providedIn: 'root' })
export class BackButtonProvider {
  private readonly phone = inject(PHONE);
  private readonly nav = inject(NavProvider);
  private readonly stack = inject(PageStack);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly overlay = inject(LoadingOverlay);
  private readonly toasts = inject(ToastController);
  private readonly store = inject(Store);
  private readonly views = inject(PageViews);
  private readonly lines = this.store.selectSignal(getDomainHealthState);

  private backButtonPressed = false;

  registerBackButtonAction(): void {
    // Where there is no phone, nothing is registered.
    this.phone?.onBackButton(() => void this.goBack());
  }

  async goBack(): Promise<void> {
    // Sent for each press, even one that the overlay then swallows.
    beforeChange.next(null);
    // It lies over all else.
    if (this.lines().showPage) this.store.dispatch(DomainActions.CloseDomainCard());
    else if (this.overlay.blocks) return;
    else if (this.phone?.keyboard.isOpen()) this.phone.keyboard.close();
    // On a dead line the page that was asked for may never come.
    else if (this.views.giveUp()) return;
    else if (!(await this.util.closeTop())) await this.leave();
  }

  private async leave(): Promise<void> {
    // Remembered before the wait, to tell afterwards whether the page on show is still the one the
    // press was meant for.
    const { top } = this.stack;
    // A window that is still opening closes: it isn't left standing without the page beneath it.
    await this.nav.settled();
    if (this.stack.top !== top || (await this.util.closeTop())) return;
    // With a backNum of 1, two pages lead to a pop, and a single one to the exit prompt.
    if (this.stack.pages.length > this.stack.backNum) this.events.publish(NAV_POP_EVENT, undefined);
    else await this.showExit();
  }

  async showExit(): Promise<void> {
    if (this.backButtonPressed) {
      this.phone?.exit();
      return;
    }
    // Set before the toast is created, so a second press counts even if the toast isn't up yet.
    this.backButtonPressed = true;
    setTimeout(() => (this.backButtonPressed = false), 2000);
    const toast = await this.toasts.create({ message: '再按一次退出应用', cssClass: 'toast-custom', duration: 2000, position: 'top' });
    await toast.present();
  }
}
