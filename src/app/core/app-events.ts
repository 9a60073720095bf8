import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';
import type { CurrentLottery } from './current-lottery';
import type { IssueInfo } from './issue-info';
import type { NavPage, NavRequest } from './nav/nav-request';
import type { WsStatus } from './ws-status';

/** A named signal between parts that don't know each other; its type says what travels with it. */
export class Topic<T = void> {
  declare readonly value: T;
  constructor(readonly name: string) {}
}

/** What the countdown of the open issue shows each second. */
export interface CountdownTick {
  /** Share of the betting period that remains, such as "50%". */
  timeWidth: string;
  displayTime: string;
}

export const NAV_PUSH_EVENT = new Topic<NavRequest>('nav-push');
export const NAV_POP_EVENT = new Topic<string | NavPage | undefined>('nav-pop');
export const NAV_MODAL_EVENT = new Topic<NavRequest>('nav-modal');
export const NAV_SET_PAGES_EVENT = new Topic<NavPage[]>('nav-set-pages');
/** The page on top stays, and shows what these parameters name. */
export const NAV_PARAMS_EVENT = new Topic<NavPage['params']>('nav-params');

/** A list begins anew: the name by which its page knows it. */
export const SCROLL_TOP_EVENT = new Topic<string | void>('scroll-top');
export const SCROLL_COMPLETE_EVENT = new Topic('scroll-complete');
export const REFRESHER_COMPLETE_EVENT = new Topic('refresher-complete');

export const TABS_ENTER_EVENT = new Topic('tabs-enter');
export const TABS_LEAVE_EVENT = new Topic('tabs-leave');
export const TAB_SELECT_EVENT = new Topic<number>('tab-select');
/** A refresh of the lobby's lotteries or of a casino list has ended, with success or not. */
export const LOBBY_REFRESHER_EVENT = new Topic('lobby-refresher');
export const LOBBY_SEGMENT_EVENT = new Topic<number>('lobby-segment');

/** Another lottery was chosen on a game page; `index` is the tab shown. */
export const GAME_SELECT_EVENT = new Topic<CurrentLottery & { index: number }>('game-select');
/** The place of the shown play in its menu, after the menu has changed. */
export const GAME_INDEX_EVENT = new Topic<number>('game-index');
export const FD_GAME_INDEX_EVENT = new Topic<number>('fd-game-index');
/** From a lottery's chat back to betting on it. */
export const CHAT_BACK_EVENT = new Topic('chat-back');
/** The game page shows its first tab again. */
export const GAME_TABS_RESTORE_EVENT = new Topic('game-tabs-restore');

export const COPY_CONTENT_EVENT = new Topic<string>('copy-content');
export const WIN_NOTIFY_EVENT = new Topic<string>('win-notify');
export const ISSUE_UPDATE_GAME_EVENT = new Topic<IssueInfo>('issue-update-game');
export const ISSUE_UPDATE_AGAIN_EVENT = new Topic<IssueInfo>('issue-update-again');
export const ISSUE_UPDATE_CHASE_EVENT = new Topic<IssueInfo>('issue-update-chase');
/** Each second. In the state, a tick would redraw everybody. */
export const ISSUE_COUNTDOWN_EVENT = new Topic<CountdownTick>('issue-countdown');
export const ISSUE_COUNTDOWN_AGAIN_EVENT = new Topic<CountdownTick>('issue-countdown-again');
export const VERIFY_FAIL_EVENT = new Topic<string>('verify-fail');
/** The messaging socket's state has been set. */
export const IM_STATUS_EVENT = new Topic<WsStatus>('im-status');
export const FINGERPRINT_EVENT = new Topic('fingerprint');
/** The code on the screen is to be saved into the phone's album. */
export const QR_SCREENSHOT_EVENT = new Topic('qr-screenshot');

type Handler = (value: unknown) => void;

@Injectable({ providedIn: 'root' })
export class AppEvents {
  private readonly handlers = new Map<string, Set<Handler>>();

  publish<T>(topic: Topic<T>, value: T): void {
    for (const handler of [...(this.handlers.get(topic.name) ?? [])]) handler(value);
  }

  /** Returns what ends this subscription, and only this one. */
  subscribe<T>(topic: Topic<T>, handler: (value: T) => void): () => void {
    const handlers = this.handlers.get(topic.name) ?? new Set<Handler>();
    // A wrapper of its own: the same function may listen twice.
    const own: Handler = (value) => handler(value as T);
    this.handlers.set(topic.name, handlers.add(own));
    return () => handlers.delete(own);
  }

  /** Takes every listener off a topic. */
  clear(topic: Topic<never> | Topic<string>): void {
    this.handlers.get(topic.name)?.clear();
  }
}

/** Listens as long as the component or service lives that calls this while it is created. */
export function listen<T>(topic: Topic<T>, handler: (value: T) => void): void {
  inject(DestroyRef).onDestroy(inject(AppEvents).subscribe(topic, handler));
}

/** The same for a page, but only while it is shown. */
export function listenWhileShown<T>(topic: Topic<T>, handler: (value: T) => void): void {
  const events = inject(AppEvents);
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let stop: (() => void) | undefined;
  const leave = () => stop?.();
  page.addEventListener('ionViewWillEnter', () => {
    leave();
    stop = events.subscribe(topic, handler);
  });
  page.addEventListener('ionViewWillLeave', leave);
  inject(DestroyRef).onDestroy(leave);
}
