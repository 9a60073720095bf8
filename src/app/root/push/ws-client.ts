import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { combineLatest } from 'rxjs';
import { environment } from '../../../settings/settings';
import { showPrompt, showWin } from '../../core/app-actions';
import {
  AppEvents,
  ISSUE_UPDATE_AGAIN_EVENT,
  ISSUE_UPDATE_CHASE_EVENT,
  ISSUE_UPDATE_GAME_EVENT,
  WIN_NOTIFY_EVENT,
} from '../../core/app-events';
import { beforeChange } from '../../core/before-change';
import { type Shape, isRecord, received } from '../../core/door';
import { IssueInfo, issueInfoShape } from '../../core/issue-info';
import { UtilProvider } from '../../core/util.provider';
import { wakes } from '../../core/wakes';
import { NetStatus, WsStatus } from '../../core/ws-status';
import { getDomainHealthTarget } from '../../store/domain-health/selectors';
import { HomeActions } from '../../store/home/actions';
import { getSession } from '../../store/login/selectors';
import { UserInfoActions } from '../../store/user-info/actions';
import { WsProvider } from './ws.provider';
const PING_AFTER = 10000;
const ANSWER_WITHIN = 10000;
/** The member is looking. */
const AWAKE_WITHIN = 3000;
const RECONNECT_AFTER = 2000;
const INVALID_TOKEN = '4999';
const WIN = 3;

type PushMessage =
  | { type: 'ISSUE_UPDATE'; message: IssueInfo }
  | { type: 'WIN_NOTIFY'; message: { text: string; orderStatus: number; balanceAmount?: number } }
  | { type: 'REWARD_COUNT'; message: { items: number } }
  | { type: 'CHECK' };

/** The push channel: draws, wins and red packets, as the server announces them. */
@Injectable({ providedIn: 'root' })
export class WsClient {
  private readonly store = inject(Store);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly router = inject(WsProvider);

  status = WsStatus.NONE;
  netStatus = NetStatus.HAS;
  private token: string | null = null;
  private domain: string | null = null;
  private socket: WebSocket | null = null;
  /** What was announced since then has been missed. */
  private lost = false;
  /** The server may have said nothing to a phone that slept, though it kept the connection. */
  private woken = false;
  private timeoutObj?: ReturnType<typeof setTimeout>;
  private serverTimeoutObj?: ReturnType<typeof setTimeout>;

  constructor() {
    wakes.pipe(takeUntilDestroyed()).subscribe(() => {
      if (this.status !== WsStatus.CONNECTING && this.status !== WsStatus.CONNECTED) return;
      this.woken = true;
      this.ask(AWAKE_WITHIN);
    });
  }

  /** Follows session and line for the app's life. */
  openSocket(): void {
    combineLatest([this.store.select(getSession), this.store.select(getDomainHealthTarget)]).subscribe(([token, target]) => {
      if (!token) return;
      this.token = token;
      this.domain = this.util.isNative() ? target : environment.baseDomainUrl;
      if (this.domain) this.initSocket();
    });
  }

  initSocket(): void {
    this.retire();
    this.status = WsStatus.CONNECTING;
    try {
      const socket = new WebSocket(this.address());
      socket.onopen = () => this.connectSuccess();
      socket.onclose = (event) => this.onClose(event);
      socket.onmessage = ({ data }) => this.getMessage(data);
      this.socket = socket;
      // A line that lets nobody in says nothing for minutes.
      this.awaitAnswer(ANSWER_WITHIN);
    } catch {
      // The error names the address, and the address holds the token.
      this.status = WsStatus.NONE;
      console.error('The push socket could not be created.');
    }
  }

  closeSocket(): void {
    this.token = null;
    this.domain = null;
    if (!this.socket) return;
    this.retire();
    this.status = WsStatus.DISCONNECTED;
  }

  reConnect(): void {
    if (!this.token || !this.domain || (this.status !== WsStatus.NONE && this.status !== WsStatus.DISCONNECTED)) return;
    console.info('##################### WebSocket 重新连接 ##################### ');
    this.initSocket();
  }

  setNetStatus(status: NetStatus): void {
    this.netStatus = status;
  }

  private address(): string {
    const line = !this.util.isNative() ? '' : environment.production ? this.domain : environment.baseDomainUrl;
    const address = new URL(`${line}/app/ws?token=${this.token}`, location.href);
    // Older web views open no socket to an http address.
    address.protocol = address.protocol.replace('http', 'ws');
    return address.href;
  }

  /** Takes the handlers off first: its close is not the loss of the socket that follows it. */
  private retire(): void {
    this.stopTimers();
    if (!this.socket) return;
    this.socket.onopen = this.socket.onclose = this.socket.onmessage = null;
    this.socket.close();
    this.socket = null;
  }

  private connectSuccess(): void {
    console.info('##################### WebSocket 连接成功 ##################### ');
    this.status = WsStatus.CONNECTED;
    this.healthReset();
    if (this.lost || this.woken) this.router.catchUp();
    this.lost = this.woken = false;
  }

  private healthStart(): void {
    this.timeoutObj = setTimeout(() => this.ask(ANSWER_WITHIN), PING_AFTER);
  }

  private ask(within: number): void {
    this.stopTimers();
    if (this.socket?.readyState === WebSocket.OPEN) this.socket.send('ping');
    this.awaitAnswer(within);
  }

  private awaitAnswer(within: number): void {
    this.serverTimeoutObj = setTimeout(() => this.startAgain(), within);
  }

  private startAgain(): void {
    this.lost = true;
    this.initSocket();
  }

  private healthReset(): void {
    this.stopTimers();
    this.healthStart();
  }

  private stopTimers(): void {
    clearTimeout(this.timeoutObj);
    clearTimeout(this.serverTimeoutObj);
  }

  private onClose({ code }: CloseEvent): void {
    this.lost = true;
    this.status = WsStatus.DISCONNECTED;
    this.stopTimers();
    if (String(code) === INVALID_TOKEN) {
      console.info('##################### WebSocket 连接失败 Token无效 ##################### ');
      return;
    }
    console.info('##################### WebSocket 连接关闭 ##################### ');
    setTimeout(() => {
      if (this.netStatus === NetStatus.HAS) this.reConnect();
    }, RECONNECT_AFTER);
  }

  private getMessage(text: string): void {
    const push = parse(text);
    if (push && push.type !== 'CHECK') beforeChange.next(null);
    switch (push?.type) {
      case 'ISSUE_UPDATE':
        this.events.publish(ISSUE_UPDATE_GAME_EVENT, push.message);
        this.events.publish(ISSUE_UPDATE_AGAIN_EVENT, push.message);
        this.events.publish(ISSUE_UPDATE_CHASE_EVENT, push.message);
        this.router.updateIssueInfo.next(push.message);
        break;
      case 'WIN_NOTIFY':
        this.events.publish(WIN_NOTIFY_EVENT, push.message.text);
        this.store.dispatch((push.message.orderStatus === WIN ? showWin : showPrompt)(push.message.text));
        if (push.message.orderStatus === WIN && typeof push.message.balanceAmount === 'number') {
          this.store.dispatch(UserInfoActions.UpdateBalanceAmount(push.message.balanceAmount));
        }
        break;
      case 'REWARD_COUNT':
        this.store.dispatch(HomeActions.UpdateModalRedPacketNumber(push.message.items));
        break;
      case 'CHECK':
        this.healthReset();
        if (this.woken) this.router.refreshDraws();
        this.woken = false;
        break;
      default:
        // A message for which nothing is done: the compiler names it here.
        push satisfies null;
    }
  }
}

type Carrying = Exclude<PushMessage, { type: 'CHECK' }>;

const shapes: { readonly [M in Carrying as M['type']]: Shape<M['message']> } = {
  ISSUE_UPDATE: issueInfoShape,
  WIN_NOTIFY: { text: '', orderStatus: 0, balanceAmount: Number },
  REWARD_COUNT: { items: 0 },
};

/** Null for what is no message of ours. */
function parse(text: string): PushMessage | null {
  try {
    const { type, message } = JSON.parse(text) as { type: keyof typeof shapes | 'CHECK'; message: unknown };
    if (type === 'CHECK') return { type };
    if (!(type in shapes) || !isRecord(message)) return null;
    const push = { type, message: received(message, shapes[type] as never) } as PushMessage;
    const empty = (push.type === 'ISSUE_UPDATE' && !push.message.lottery.lotteryID) || (push.type === 'WIN_NOTIFY' && !push.message.text);
    return empty ? null : push;
  } catch {
    return null;
  }
}
