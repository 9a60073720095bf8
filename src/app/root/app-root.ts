import { Component, Injector, OnInit, inject, signal, viewChild } from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { Store } from '@ngrx/store';
import { defer, filter, firstValueFrom, fromEvent, retry, take, timer } from 'rxjs';
import { phoneInBrowser } from '../../settings/settings';
import { showError } from '../core/app-actions';
import { AppEventBus, LOAD_API_COMPLETE } from '../core/app-event-bus';
import { loadCode, orReload } from '../core/helpers/code';
import { whenDrawn } from '../core/helpers/drawn';
import { LoadingComponent, LoadingOverlay } from '../core/loading-overlay';
import { readAddress } from '../core/nav/page-address';
import { NetworkWatcher } from '../core/network-watcher';
import { attempt } from '../device/memory';
import { PHONE, Phone } from '../device/phone';
import { VersionProvider } from '../services/version.provider';
import { DomainActions } from '../store/domain-health/actions';
import { IssueInfoActions } from '../store/issue-info/actions';
import { getSession } from '../store/login/selectors';
import { UserInfoActions } from '../store/user-info/actions';
import { BackButtonProvider } from './back-button.provider';
import { DomainHealthComponent } from './domain-health';
import { EffectsStarter } from './effects-starter';
import { giveKeyboardRoom } from './keyboard-room';
import { NavProvider } from './nav/nav.provider';
import { WsClient } from './push/ws-client';
import { Taps } from './taps';
import { WinAudioComponent } from './win-audio';

/** The one top-level view: the page stack, and what lies over every page. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav, DomainHealthComponent, LoadingComponent, WinAudioComponent],
  template: `
    <ion-app>
      <ion-nav #myNav />
      @defer (when rest()) {
        @if (_notNative() === false) {
          <cc-domain-health [_notNative]="_notNative()" />
        }
        <win-audio />
      }
      <cc-loading />
    </ion-app>
  `,
})
export class AppRootComponent implements OnInit {
  private readonly injector = inject(Injector);
  private readonly phone = inject(PHONE);
  private readonly store = inject(Store);
  private readonly effects = inject(EffectsStarter);
  private readonly navProvider = inject(NavProvider);
  private readonly overlay = inject(LoadingOverlay);
  private readonly taps = inject(Taps);

  private readonly myNav = viewChild.required<IonNav>('myNav');
  protected readonly _notNative = signal<boolean | undefined>(undefined);
  /** The code of what lies over every page is there. */
  protected readonly rest = signal(false);

  async ngOnInit(): Promise<void> {
    // Whatever the effects begin with comes first, and the page stack is there.
    await null;
    if (this.phone) await this.loadDomain();
    this.navProvider.init(this.myNav());
    this.taps.watch();
    this.setInitPage();
    if (!this.phone) {
      // The window in which a game will open shows nothing else. Elsewhere the app has yet to start.
      if (readAddress(location.hash)?.page === 'CasionLoadingPage') return addEventListener('hashchange', () => location.reload());
      void this.startEffects();
      this.injector.get(NetworkWatcher).init();
    }
    void this.loadRest();
    this.phone?.onResume(() => this.store.dispatch(IssueInfoActions.Resume()));
    void whenDrawn(this.navProvider.settled()).then(() => this.injector.get(WsClient).openSocket());
    if (this.phone) void this.startChats().catch((error: unknown) => console.error('Chats could not be started:', error));
  }

  /** With the button that leads to another line. Angular would ask for it once, and where nobody answers wait for good. */
  private async loadRest(): Promise<void> {
    await this.navProvider.settled();
    const code = defer(() =>
      Promise.all([loadCode('lines', () => import('./domain-health')), loadCode('win-audio', () => import('./win-audio'))]),
    );
    await firstValueFrom(code.pipe(retry({ delay: 3000 })));
    this.rest.set(true);
  }

  /**
   * Only the installed app has them: their code comes with the first page, and not before: if nobody answers for it then, only
   * a new start would bring it. Whoever does something else meanwhile isn't interrupted by one.
   */
  private async startChats(): Promise<void> {
    await this.navProvider.settled();
    const code = defer(() => loadCode('chats', () => import('../im/core')));
    const delay = (_: unknown, failures: number) => {
      if (failures === 3) this.store.dispatch(showError('聊天功能加载失败，请稍后再试！'));
      return timer(3000);
    };
    const { ImControllerService, imEffects } = await firstValueFrom(code.pipe(retry({ delay })));
    this.effects.add(imEffects);
    this.injector.get(ImControllerService).init();
  }

  /** When the first page stands, or has been long in coming: then there is something to be said. */
  private async startEffects(): Promise<void> {
    // On a slow line somebody may tap before they are there: what that does is on its way.
    const taps = fromEvent(document, 'click', { capture: true }).pipe(
      filter(({ target }) => (target as Element).closest('button') !== null),
    );
    let arrived = () => {};
    const tapped = taps.pipe(take(1)).subscribe(() => (arrived = this.overlay.hold('read')));
    await whenDrawn(this.navProvider.settled());
    this.effects.start(await this.loadEffects());
    tapped.unsubscribe();
    arrived();
  }

  /** Nothing works without them, not even a message. */
  private loadEffects(): Promise<typeof import('./store/effects').rootEffects> {
    const code = defer(() => loadCode('effects', () => import('./store/effects')).catch(orReload));
    return firstValueFrom(code.pipe(retry({ delay: 3000 }))).then(({ rootEffects }) => rootEffects);
  }

  /** The first page's requests must find a line. */
  private async loadDomain(): Promise<void> {
    this.effects.start(await this.loadEffects());
    const loaded = firstValueFrom(AppEventBus.sub(LOAD_API_COMPLETE));
    this.store.dispatch(DomainActions.LoadDomains());
    await loaded;
  }

  private setInitPage(): void {
    const { phone } = this;
    this._notNative.set(!phone);
    const known = this.store.selectSignal(getSession)() !== null;
    // An address that names a page opens it over its default history; a real phone has none.
    const opened = (!phone || (phoneInBrowser && known)) && this.navProvider.open(location.hash);
    if (!opened) this.navProvider.setPages([{ page: known ? 'HomePage' : 'LoginPage' }], false);
    // In the installed app the home page asks for the account.
    else if (phone) this.store.dispatch(UserInfoActions.Load());
    if (phone) this.setNative(phone);
    giveKeyboardRoom(document.querySelector('ion-app') as HTMLElement, phone);
  }

  private setNative(phone: Phone): void {
    if (phone.platform === 'android') this.setAndroid(phone);
    setTimeout(() => {
      this.injector.get(VersionProvider).init();
      this.injector.get(NetworkWatcher).init();
      phone.hideSplash();
    }, 500);
  }

  private setAndroid({ statusBar }: Phone): void {
    attempt(() => {
      statusBar.overlay(false);
      statusBar.color('#FF717171');
      statusBar.blackOpaque();
    });
    this.injector.get(BackButtonProvider).registerBackButtonAction();
  }
}
