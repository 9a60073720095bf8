import { Injectable, inject } from '@angular/core';
import type { AlertButton } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { copyText } from '../device/clipboard';
import { isDrawn } from './helpers/drawn';
import { endTyping } from './helpers/focus';
import { LoadingOverlay } from './loading-overlay';
import { openWindows, windows } from './open-windows';

/** Marks what can't be read again, as a new member's password: only its own button closes it, not the way back. */
const shownOnce = 'data-shown-once';

/** Marks what stands open on a page or in a window and goes before it, as digits do. It is told by an event `back`. */
const goesFirst = 'data-goes-first';

/** The standard dialogs. */
@Injectable({ providedIn: 'root' })
export class ViewProvider {
  private readonly alerts = inject(AlertController);
  private readonly overlay = inject(LoadingOverlay);
  private readonly open = new Set<string>();
  private session = 0;

  createConfirm(title: string, message: string, ok: () => void, cancel?: () => void): Promise<void> {
    return this.ask(title, message, '确定', ok, cancel);
  }

  /** The same for whoever waits for the answer, which may depend on something else that has to be read (`ToRead`). */
  async confirms(title: string, message: string, reads = ''): Promise<boolean> {
    let confirmed = false;
    const dialog = await this.show(title, message, [
      { text: '取消', role: 'cancel' },
      { text: '确定', handler: () => (confirmed = true), htmlAttributes: { 'app-reads': reads } },
    ]);
    await dialog?.onWillDismiss();
    return confirmed;
  }

  createConfirmSetting(title: string, message: string, ok: () => void, cancel?: () => void): Promise<void> {
    return this.ask(title, message, '马上设置', ok, cancel);
  }

  async createCopy(title: string, text: string): Promise<void> {
    await this.showOnce(title, text, text);
  }

  /** Shows user name, password and address, joined by "&". */
  async createCopyTwo(title: string, joined: string): Promise<void> {
    const [userName = '', password = '', ...address] = joined.split('&');
    const lines = [`用户名：${userName}`, `密码：${password}`, `网址：${address.join('&')}`];
    await this.showOnce(title, lines.join('\n'), lines.join(' \n'));
  }

  async createAlert(title: string, subTitle: string): Promise<void> {
    await this.show(title, subTitle, [{ text: '确定' }], true);
  }

  async createAlertConfirm(title: string, message: string, ok: () => void, okText = '确定'): Promise<void> {
    await this.show(title, message, [{ text: okText, handler: ok }]);
  }

  /** With any buttons. Null when it is open already, or its session has ended. */
  async show(
    header: string,
    message: string,
    buttons: AlertButton[],
    backdropDismiss = false,
    once = false,
  ): Promise<HTMLIonAlertElement | null> {
    // Asked for by a second tap.
    const dialog = `${header}\n${message}`;
    if (this.open.has(dialog)) return null;
    this.open.add(dialog);
    endTyping();
    const { session } = this;
    const alert = await this.overlay.opens(this.alerts.create({ header, message, buttons: buttons.map(closing), backdropDismiss }));
    alert.toggleAttribute(shownOnce, once);
    void alert.onWillDismiss().then(() => this.open.delete(dialog));
    if (session !== this.session) {
      await alert.dismiss();
      return null;
    }
    const cancels = buttons.some(({ role }) => role === 'cancel');
    alert.addEventListener('keydown', ({ key }) => cancels && key === 'Escape' && void alert.dismiss(undefined, 'cancel'));
    return alert;
  }

  /** Closes the dialog, menu or window that lies topmost over the pages, as "取消" does, or what is open in it. False when there is none. */
  async closeTop(): Promise<boolean> {
    await this.overlay.opened;
    const open = openWindows().at(-1);
    const first = [...(open ?? document).querySelectorAll(`[${goesFirst}]`)].find(isDrawn);
    if (first) {
      first.dispatchEvent(new Event('back'));
      return true;
    }
    if (open?.hasAttribute(shownOnce)) return true;
    await open?.dismiss(undefined, 'cancel').catch(() => false);
    return open !== undefined;
  }

  /** The next member must not see what the last one was asked. */
  endSession(): void {
    this.session++;
    for (const open of document.querySelectorAll<HTMLIonModalElement>(windows)) void open.dismiss().catch(() => false);
  }

  /** Resolves when it has been read. */
  private async showOnce(title: string, message: string, text: string): Promise<void> {
    const dialog = await this.show(title, message, [{ text: '复制', handler: () => void copyText(text) }], false, true);
    await dialog?.onWillDismiss();
  }

  private async ask(title: string, message: string, okText: string, ok: () => void, cancel?: () => void): Promise<void> {
    await this.show(title, message, [
      { text: '取消', role: 'cancel', handler: cancel },
      { text: okText, handler: ok },
    ]);
  }
}

/** A handler that returned false would keep the dialog open. */
function closing({ handler, ...button }: AlertButton): AlertButton {
  return { ...button, handler: () => void handler?.(undefined) };
}
