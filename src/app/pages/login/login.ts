import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import type { Subscription } from 'rxjs';
import { fingerprintSettings } from '../../../settings/settings';
import { FINGERPRINT_EVENT, VERIFY_FAIL_EVENT, listenWhileShown } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { prepareRsa } from '../../core/helpers/rsa';
import { PageCode } from '../../core/nav/page-code';
import { PageStack } from '../../core/nav/page-stack';
import { getStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { PHONE } from '../../device/phone';
import { EntranceComponent } from '../../shared/components/entrance';
import { EntranceFieldComponent } from '../../shared/components/entrance-field';
import { NativeOnlyDirective } from '../../shared/directives/build-only';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { ContactServiceActions } from '../../store/contact-service/actions';
import { DomainActions } from '../../store/domain-health/actions';
import { LoginActions, anotherCaptcha } from '../../store/login/actions';
import { getDomainHealthTarget, getLoginState, getSettingVersion } from '../../store/selectors';
import { openVerifyPage } from '../../store/unlock/actions';

@Component({
  selector: 'page-login',
  imports: [EntranceComponent, EntranceFieldComponent, DebounceClickDirective, NativeOnlyDirective],
  templateUrl: './login.html',
  styleUrl: './login.scss',
})
export class LoginPage {
  private readonly code = inject(PageCode);
  private readonly store = inject(Store);
  private readonly phone = inject(PHONE);
  private readonly native = inject(UtilProvider).isNative();
  private readonly stack = inject(PageStack);

  protected readonly login = this.store.selectSignal(getLoginState);
  protected readonly version = this.store.selectSignal(getSettingVersion);
  private readonly line = signal(getStoredDomain());
  /** The address that brought no picture. */
  protected readonly missing = signal<string | null>(null);
  /** Its address; none while there is no line, or no picture. */
  protected readonly captcha = computed(() => {
    const line = this.native ? this.line() : '';
    const address = `${line}/app/captcha?deviceID=${this.login().deviceID}`;
    return line === null || address === this.missing() ? [] : [address];
  });

  private lineWatch?: Subscription;

  protected readonly changeUsername = dispatches(LoginActions.ChangeUsername);
  protected readonly changePwd = dispatches(LoginActions.ChangePwd);
  protected readonly changeCaptcha = dispatches(LoginActions.ChangeCaptcha);
  protected readonly checkLogin = dispatches(LoginActions.CheckLogin);
  protected readonly contactService = dispatches(ContactServiceActions.Load);

  constructor() {
    listenWhileShown(VERIFY_FAIL_EVENT, (message) => this.store.dispatch(openVerifyPage(message)));
    listenWhileShown(FINGERPRINT_EVENT, () => void this.loginByFinger());
  }

  ionViewWillEnter(): void {
    this.stack.backNum = 1;
    this.handleChangeDeviceID();
    this.lineWatch = this.store.select(getDomainHealthTarget).subscribe((target) => this.follow(target));
    this.store.dispatch(LoginActions.Load());
  }

  ionViewDidEnter(): void {
    prepareRsa();
    this.code.prepare('HomePage', 'GoogleCheckPage', 'VerifyPage');
  }

  ionViewWillLeave(): void {
    this.lineWatch?.unsubscribe();
  }

  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }

  /** A new identifier brings a new captcha. */
  protected handleChangeDeviceID(): void {
    const lineMissing = this.native && !this.line();
    this.store.dispatch(lineMissing ? DomainActions.LoadDomains() : anotherCaptcha());
  }

  private follow(target: string | null): void {
    if (!target || target === this.line()) return;
    this.line.set(target);
    this.handleChangeDeviceID();
  }

  private async loginByFinger(): Promise<void> {
    const result = await this.phone
      ?.checkFingerprint({ ...fingerprintSettings, disableBackup: true, reason: '为了您的账户安全，请验证您的指纹' })
      .catch(() => null);
    if (result === 'Success') this.store.dispatch(LoginActions.Login());
  }
}
