/*
 * Supplies KeptSocket with what is particular to this channel: the address, the ping, and what to
 * do on opening, closing and each message. openSocket subscribes to session and line, so it is to
 * be called once; a token together with a line leads to initSocket. Incoming text goes through
 * parse and then to app events, the store or the WsProvider. The flags lost and woken decide what
 * is fetched again at the next sign of life from the server.
 */
import { Injectable, inject } from '@angular/core';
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
import { type Shape, isRecord, received } from '../../core/door';
import { IssueInfo, issueInfoShape } from '../../core/issue-info';
import { KeptSocket } from '../../core/kept-socket';
import { UtilProvider } from '../../core/util.provider';
import { WsStatus } from '../../core/ws-status';
import { getDomainHealthTarget } from '../../store/domain-health/selectors';
import { HomeActions } from '../../store/home/actions';
import { getSession } from '../../store/login/selectors';
import { UserInfoActions } from '../../store/user-info/actions';
import { WsProvider } from './ws.provider';

const INVALID_TOKEN = '4999';
const WIN = 3;

type PushMessage =
  | { type: 'ISSUE_UPDATE'; message: IssueInfo }
  | { type: 'WIN_NOTIFY'; message: { text: string; orderStatus: number; balanceAmount?: number } }
  | { type: 'REWARD_COUNT'; message: { items: number } }
  | { type: 'CHECK' };

/** The push channel: draws, wins and red packets, as the server announces them. */
@Injectable({ providedIn: 'root' })
export class WsClient extends KeptSocket {
  private readonly store = inject(Store);
  private readonly events = inject(AppEvents);
  private readonly util = inject(UtilProvider);
  private readonly router = inject(WsProvider);

  status = WsStatus.NONE;
  private token: string | null = null;
  private domain: string | null = null;

  constructor() {
    // In milliseconds: a ping after ten quiet seconds, ten more for its answer, only three after a
    // sleep, and two before a lost socket is tried again.
    super({ ping: 10000, answer: 10000, awake: 3000, retry: 2000 });
  }

  /** Follows session and line for the app's life. */
  openSocket(): void {
    combineLatest([this.store.select(getSession), this.store.select(getDomainHealthTarget)]).subscribe(([token, target]) => {
      // The end of a session is not handled here: closeSocket does that, called by the effect on
      // SessionEnded.
      if (!token) return;
      this.token = token;
      this.domain = this.util.isNative() ? target : environment.baseDomainUrl;
      if (this.domain) this.initSocket();
    });
  }

  closeSocket(): void {
    this.token = null;
    this.domain = null;
    // Otherwise the first connection of the next session would catch up on what the previous one
    // missed.
    this.lost = this.woken = false;
    this.retire();
    this.status = WsStatus.DISCONNECTED;
  }

  protected address(): string | null {
    if (!this.token || !this.domain) return null;
    // In a browser the line is empty, so /app/ws is resolved against the page's own address. On a
    // phone the chosen line counts only in production, yet address still returns null until one is
    // known.
    const line = !this.util.isNative() ? '' : environment.production ? this.domain : environment.baseDomainUrl;
    const address = new URL(`${line}/app/ws?token=${this.token}`, location.href);
    // Older web views open no socket to an http address.
    address.protocol = address.protocol.replace('http', 'ws');
    return address.href;
  }

  protected connectSuccess(): void {
    console.info('##################### WebSocket 连接成功 ##################### ');
    this.status = WsStatus.CONNECTED;
    // An opened socket counts as an answer, just like a CHECK.
    this.healthReset();
  }

  protected ping(): boolean {
    this.socket?.send('ping');
    return true;
  }

  /** The server is there: what was missed is asked for, once. */
  private healthReset(): void {
    this.answered();
    this.healthStart();
    // catchUp already refreshes the draws, so after both a loss and a wake they are asked for only
    // once.
    if (this.lost) this.router.catchUp();
    else if (this.woken) this.router.refreshDraws();
    // Each CHECK comes through here; with the flags left standing, every answer to a ping would
    // fetch everything again.
    this.lost = this.woken = false;
  }

  protected onClose({ code }: Partial<CloseEvent>): boolean {
    this.status = WsStatus.DISCONNECTED;
    const refused = String(code) === INVALID_TOKEN;
    console.info(`##################### WebSocket ${refused ? '连接失败 Token无效' : '连接关闭'} ##################### `);
    // False keeps the socket from being retried, as the same token would be refused again. A close
    // without a code counts as an ordinary loss.
    return !refused;
  }

  protected getMessage(text: string): void {
    const push = parse(text);
    switch (push?.type) {
      case 'ISSUE_UPDATE':
        this.events.publish(ISSUE_UPDATE_GAME_EVENT, push.message);
        this.events.publish(ISSUE_UPDATE_AGAIN_EVENT, push.message);
        this.events.publish(ISSUE_UPDATE_CHASE_EVENT, push.message);
        // WsProvider listens to this subject and decides which slices the draw concerns.
        this.router.updateIssueInfo.next(push.message);
        break;
      case 'WIN_NOTIFY':
        this.events.publish(WIN_NOTIFY_EVENT, push.message.text);
        this.store.dispatch((push.message.orderStatus === WIN ? showWin : showPrompt)(push.message.text));
        // The amount is optional: a win without a number is announced but leaves the balance as it
        // is.
        if (push.message.orderStatus === WIN && typeof push.message.balanceAmount === 'number') {
          this.store.dispatch(UserInfoActions.UpdateBalanceAmount(push.message.balanceAmount));
        }
        break;
      case 'REWARD_COUNT':
        this.store.dispatch(HomeActions.UpdateModalRedPacketNumber(push.message.items));
        break;
      case 'CHECK':
        this.healthReset();
        break;
      default:
        // A message for which nothing is done: the compiler names it here.
        push satisfies null;
    }
  }
}

type Carrying = Exclude<PushMessage, { type: 'CHECK' }>;

/**
 * Mapped over the message types, so a new type that carries a message does not compile until it
 * has a shape here. CHECK carries none.
 */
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
    const push = { type, message: received(message, shapes[type] as never) } as Carrying;
    // A draw needs a lottery ID and a win needs a text; if that is empty, the message is dropped.
    // A red packet count has neither field and passes, even with 0 items.
    const says = 'lottery' in push.message ? push.message.lottery.lotteryID : !('text' in push.message) || push.message.text;
    return says ? push : null;
  } catch {
    // Reached by text that is no JSON, and also by the JSON value null, which cannot be
    // destructured.
    return null;
  }
}
