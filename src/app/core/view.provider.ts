import { Injectable, inject } from '@angular/core';
import type { AlertButton } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { copyText } from '../device/clipboard';

/** The standard dialogs. */
@Injectable({ providedIn: 'root' })
export class ViewProvider {
  private readonly alerts = inject(AlertController);
  private readonly open = new Set<string>();

  createConfirm(title: string, message: string, ok: () => void, cancel?: () => void): Promise<void> {
    return this.ask(title, message, '确定', ok, cancel);
  }

  /** The same for whoever waits for the answer. */
  confirms(title: string, message: string): Promise<boolean> {
    return new Promise((resolve) => {
      void this.createConfirm(
        title,
        message,
        () => resolve(true),
        () => resolve(false),
      );
    });
  }

  createConfirmSetting(title: string, message: string, ok: () => void, cancel?: () => void): Promise<void> {
    return this.ask(title, message, '马上设置', ok, cancel);
  }

  createCopy(title: string, text: string): Promise<void> {
    return this.show(title, text, [{ text: '复制', handler: () => void copyText(text) }]);
  }

  /** Shows user name, password and address, joined by "&". */
  createCopyTwo(title: string, joined: string): Promise<void> {
    const [userName = '', password = '', ...address] = joined.split('&');
    const lines = [`用户名：${userName}`, `密码：${password}`, `网址：${address.join('&')}`];
    return this.show(title, lines.join('\n'), [{ text: '复制', handler: () => void copyText(lines.join(' \n')) }]);
  }

  createAlert(title: string, subTitle: string): Promise<void> {
    return this.show(title, subTitle, [{ text: '确定' }], true);
  }

  createAlertConfirm(title: string, message: string, ok: () => void, okText = '确定'): Promise<void> {
    return this.show(title, message, [{ text: okText, handler: ok }]);
  }

  /** Each button by its name, with what it does. */
  createChoice(title: string, message: string, choices: Record<string, () => void>): Promise<void> {
    return this.show(
      title,
      message,
      Object.entries(choices).map(([text, handler]) => ({ text, handler })),
    );
  }

  private ask(title: string, message: string, okText: string, ok: () => void, cancel?: () => void): Promise<void> {
    return this.show(title, message, [
      { text: '取消', role: 'cancel', handler: cancel },
      { text: okText, handler: ok },
    ]);
  }

  private async show(header: string, message: string, buttons: AlertButton[], backdropDismiss = false): Promise<void> {
    // Asked for by a second tap.
    const dialog = `${header}\n${message}`;
    if (this.open.has(dialog)) return;
    this.open.add(dialog);
    const alert = await this.alerts.create({ header, message, buttons: buttons.map(closing), backdropDismiss });
    void alert.onWillDismiss().then(() => this.open.delete(dialog));
    await alert.present();
  }
}

/** A handler that returned false would keep the dialog open. */
function closing({ handler, ...button }: AlertButton): AlertButton {
  return { ...button, handler: () => void handler?.(undefined) };
}
