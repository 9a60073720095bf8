import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { VERIFY_FAIL_EVENT, listenWhileShown } from '../../core/app-events';
import { onPageRemoved } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import { copyText } from '../../device/clipboard';
import { GaStatus } from '../../services/ga-status';
import { IconComponent } from '../../shared/components/icon';
import { KeyboardComponent, KeyboardKey } from '../../shared/components/keyboard';
import { PageComponent } from '../../shared/components/page';
import { QrCodeComponent } from '../../shared/components/qr-code';
import { LoginActions, anotherCaptcha } from '../../store/login/actions';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { getLoginState } from '../../store/selectors';
import { openVerifyPage } from '../../store/unlock/actions';

/** The second step of a login: the code of an authenticator app, and how to bind one. */
@Component({
  selector: 'page-google-check',
  imports: [IconComponent, KeyboardComponent, PageComponent, QrCodeComponent],
  templateUrl: './google-check.html',
  styleUrl: './google-check.scss',
})
export class GoogleCheckPage {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly keyboard = viewChild.required(KeyboardComponent);

  protected readonly GaStatus = GaStatus;
  protected readonly login = this.store.selectSignal(getLoginState);
  /** The code typed so far. */
  protected readonly userId = signal('');
  protected readonly cells = computed(() => Array.from({ length: 6 }, (_, index) => this.userId()[index] ?? ''));
  protected readonly focus = signal<'' | 'userId'>('');

  constructor() {
    const { status, token } = this.login();
    // The browser's forward button leads here after the login has been given up.
    if (status === GaStatus.NO_GOOGLE || !token) this.store.dispatch(AppActions.NavPop());
    listenWhileShown(VERIFY_FAIL_EVENT, (message) => this.store.dispatch(openVerifyPage(message)));
    onPageRemoved(() => this.store.dispatch(anotherCaptcha()));
  }

  ionViewWillEnter(): void {
    this.handelFocus();
  }

  protected handelFocus(): void {
    this.focus.set('userId');
    this.keyboard().show();
  }

  protected handelKey(key: KeyboardKey): void {
    const code = this.userId();
    if (key === 'left') this.userId.set(code.slice(0, -1));
    else if (key !== 'right' && code.length < 6) this.update(code + key);
  }

  protected async handelCopy(text: string): Promise<void> {
    if (await copyText(text)) this.store.dispatch(PayTransferActions.Copy());
  }

  protected handelDownload(): void {
    this.util.toBrowser(this.login().domain);
  }

  private update(code: string): void {
    this.userId.set(code);
    if (code.length < 6) return;
    this.store.dispatch(LoginActions.GaAuthenticate(code));
    setTimeout(() => this.userId.set(''), 500);
  }
}
