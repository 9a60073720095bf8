import { Injectable, inject } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { md5 } from 'js-md5';
import { attempt, memory } from '../device/memory';
import { NETWORK, PHONE, Phone } from '../device/phone';
import { AppActions } from './app-actions';
import {
  AppEvents,
  COPY_CONTENT_EVENT,
  NAV_PUSH_EVENT,
  REFRESHER_COMPLETE_EVENT,
  SCROLL_COMPLETE_EVENT,
  SCROLL_TOP_EVENT,
  Topic,
} from './app-events';
import { HTTP_TIMEOUT } from './constants';
import { leadsOutside } from './helpers/address';
import { LoadingOverlay, LoadingPurpose } from './loading-overlay';
import type { NavPage } from './nav/nav-request';
import { PageStack } from './nav/page-stack';
import { TokenProvider } from './token.provider';
import { ViewProvider } from './view.provider';

/** By this name windows tell each other whose session has ended: a digest, as the device names nobody. */
const LOGOUT = 'logout';

@Injectable({ providedIn: 'root' })
export class UtilProvider {
  private readonly phone = inject(PHONE);
  private readonly network = inject(NETWORK);
  private readonly store = inject(Store);
  private readonly events = inject(AppEvents);
  private readonly overlay = inject(LoadingOverlay);
  private readonly tokenProvider = inject(TokenProvider);
  private readonly modals = inject(ModalController);
  private readonly stack = inject(PageStack);
  private readonly view = inject(ViewProvider);

  /** Where a browser keeps nothing, no window hears of another. */
  private readonly windows = attempt(() => new BroadcastChannel(LOGOUT));

  constructor() {
    // A message also drops a window from the browser's page cache. One that is asleep misses it, and hears the other as it wakes.
    this.windows?.addEventListener('message', ({ data }) => this.hearLogout(data));
    addEventListener('storage', ({ key, newValue }) => key === LOGOUT && this.hearLogout(newValue));
  }

  /** The page on top of the stack. */
  get page(): NavPage | undefined {
    return this.stack.top;
  }

  /** True in the installed app, false in the web build. */
  isNative(): boolean {
    return this.phone !== null;
  }

  /** Returns what ends this hold on the overlay; `endLoading` ends everybody's. */
  startLoading(purpose?: LoadingPurpose): () => void {
    return this.overlay.hold(purpose);
  }

  endLoading(): void {
    this.overlay.clear();
  }

  goLogin(every?: 'every'): void {
    this.tokenProvider.removeToken(every);
    this.tokenProvider.removePwd(every);
    this.store.dispatch(AppActions.SessionEnded());
    this.view.endSession();
    this.events.publish(NAV_PUSH_EVENT, { page: 'LoginPage', param: { root: true } });
  }

  /** By the member: in every window, whatever the server hears of it. */
  logout(): void {
    const member = this.member();
    this.windows?.postMessage(member);
    for (const said of [member, null]) void memory.set(LOGOUT, said);
    this.goLogin('every');
  }

  /** It also ends a login that has only begun, or was given up. */
  private hearLogout(member: string | null): void {
    if (member === this.member() && (this.tokenProvider.getToken() ?? this.tokenProvider.getPwd())) this.goLogin();
  }

  private readonly member = () => md5(this.tokenProvider.getMember());

  async dismissModal(): Promise<void> {
    const modal = await this.modals.getTop();
    await modal?.dismiss().catch(() => false);
  }

  /** Closes the dialog, menu or window that lies topmost over the pages. False when there is none. */
  closeTop(): Promise<boolean> {
    return this.view.closeTop();
  }

  doCheckNetwork(notify = true): boolean {
    const reachable = this.network.type() !== 'none';
    if (!reachable && notify) this.store.dispatch(AppActions.ShowNoNetworkError());
    return reachable;
  }

  toBrowser(address: string): void {
    this.leadTo(address, '_system');
  }

  /** A view inside the installed app. */
  toBrowserBlank(address: string): void {
    this.leadTo(address, '_blank', { closeCaption: '关闭', location: false, hideUrl: true });
  }

  /**
   * A window for an address that may still have to come, with a page of ours until then: browsers give one only within
   * the tap. Null where they give none. What is sent there once takes the place of that page: "back" doesn't lead to it.
   */
  openWindow(meanwhile: string): ((address: string) => void) | null {
    const opened = window.open(meanwhile, '_blank');
    if (!opened) return null;
    opened.opener = null;
    return (address) => {
      if (leadsOutside(address)) opened.location.replace(address);
    };
  }

  /** In a browser a window, or the app's own where that gives no other. */
  private leadTo(...where: Parameters<Phone['openBrowser']>): void {
    const [address] = where;
    if (!leadsOutside(address)) return;
    if (this.phone) this.phone.openBrowser(...where);
    else if (!this.openWindow(address)) this.leaveFor(address);
  }

  private leaveFor(address: string): void {
    const release = this.startLoading();
    // The browser may show this very page again, or not leave it at all, as for another app.
    for (const gone of ['pagehide', 'visibilitychange']) addEventListener(gone, release, { once: true });
    setTimeout(release, HTTP_TIMEOUT);
    location.assign(address);
  }

  scrollToTop(topic: Topic<string | void> = SCROLL_TOP_EVENT, list?: string): void {
    this.events.publish(topic, list);
  }

  scrollToComplete(topic: Topic = SCROLL_COMPLETE_EVENT): void {
    this.events.publish(topic, undefined);
  }

  refresherComplete(topic: Topic = REFRESHER_COMPLETE_EVENT): void {
    this.events.publish(topic, undefined);
  }

  pubCopyContent(text: string): void {
    this.events.publish(COPY_CONTENT_EVENT, text);
  }

  subCopyContent(handler: (text: string) => void): void {
    this.events.subscribe(COPY_CONTENT_EVENT, handler);
  }

  unsubCopyContent(): void {
    this.events.clear(COPY_CONTENT_EVENT);
  }
}
