/*
 * Decides what one press of the phone's back button does. `goBack` goes from what lies on top to
 * what lies beneath: keyboard, open window, page, and at last the app itself. A press ends at the
 * first of these that applies, so the order of the checks is the order in which things vanish.
 */
import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular';
import { PHONE } from '../device/phone';
import { AppEvents, NAV_POP_EVENT } from './app-events';
import { LoadingOverlay } from './loading-overlay';
import { NavProvider } from './nav/nav.provider';
import { UtilProvider } from './util.provider';

/** The phone's own back button. */
@Injectable({ providedIn: 'root' })
export class BackButtonProvider {
  private readonly phone = inject(PHONE);
  private readonly nav = inject(NavProvider);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly overlay = inject(LoadingOverlay);
  private readonly toasts = inject(ToastController);

  /** With this many pages or fewer on the stack the button offers to leave the app. */
  backNum = 1;
  private backButtonPressed = false;

  registerBackButtonAction(): void {
    this.phone?.onBackButton(() => void this.goBack());
  }

  async goBack(): Promise<void> {
    // While the loading overlay is shown, the press is swallowed.
    if (this.overlay.shown) return;
    // With `backNum` at 1, two pages on the stack mean a pop, and a single one leads to the
    // question about leaving.
    if (this.phone?.keyboard.isOpen()) this.phone.keyboard.close();
    else if (await this.closeWindow()) return;
    else if (this.nav.length > this.backNum) this.events.publish(NAV_POP_EVENT, undefined);
    else await this.showExit();
  }

  async showExit(): Promise<void> {
    if (this.backButtonPressed) {
      this.phone?.exit();
      return;
    }
    // Set before the toast is awaited, so that a quick second press already counts. It lapses
    // after the same two seconds for which the toast is shown.
    this.backButtonPressed = true;
    setTimeout(() => (this.backButtonPressed = false), 2000);
    const toast = await this.toasts.create({ message: '再按一次退出应用', cssClass: 'toast-custom', duration: 2000, position: 'top' });
    await toast.present();
  }

  /** Dialogs and choices lie over modals. True when something was open. */
  private async closeWindow(): Promise<boolean> {
    const picker = document.querySelector<HTMLDialogElement>('dialog[open]');
    const question = document.querySelector<HTMLIonAlertElement | HTMLIonActionSheetElement>('ion-alert, ion-action-sheet');
    // The dismissal isn't awaited: the press is used up as soon as it has been asked for.
    if (picker) picker.close();
    else if (question) void question.dismiss(undefined, 'cancel');
    else return await this.util.dismissModal();
    return true;
  }
}
