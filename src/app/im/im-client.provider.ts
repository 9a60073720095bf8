import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { filter, merge } from 'rxjs';
import { wakes } from '../core/wakes';
import { NetStatus, WsStatus } from '../core/ws-status';
import { ImControllerActions } from '../store/im-controller/actions';
import { buildFrame, rawHeaderLen, readBodies, readOp } from './frame';
import { ImLotteryService } from './im-lottery.service';
import { ImOp } from './im-op';
import { ImStatusService } from './im-status.service';
import { OfflineHandleService } from './offline-handle.service';
import { ImRequest, OpObsService } from './op-obs.service';

const HEARTBEAT_EVERY = 30000;
const RETRY_AFTER = 1500;
/**
 * A connection that died without a word still counts as open: after so many milliseconds without an answer it is replaced.
 */
const ANSWER_WITHIN = 20000;
/** After waking, the member looks at the screen and waits, so a dead connection has to be found sooner. */
const AWAKE_WITHIN = 5000;
/** The answer that holds what came in the member's absence may be large, and nothing else arrives until it is complete. */
const FETCH_WITHIN = 120000;

/** The messaging socket: one at a time, for as long as there is a token. */
@Injectable({ providedIn: 'root' })
export class ImClientProvider {
  private readonly store = inject(Store);
  private readonly opObsService = inject(OpObsService);
  private readonly imStatusService = inject(ImStatusService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly imLotteryService = inject(ImLotteryService);

  /** When it is renewed, the running connection goes on with the old one. */
  token: string | null = null;
  private wsUrl = '';
  private socket: WebSocket | null = null;
  /** False until the first login since this client was created or closed. */
  private isInitDB = false;
  private heartbeatTimer?: ReturnType<typeof setInterval>;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private patience?: ReturnType<typeof setTimeout>;
  /** How many milliseconds `patience` lasts; without end while no answer is awaited. */
  private within = Infinity;
  /** Set by the first answer to a heartbeat: some servers never send one, and must not be taken for dead. */
  private answersHeartbeats = false;

  constructor() {
    const hasNet = this.imStatusService.netStatus$.pipe(filter((status) => status === NetStatus.HAS));
    merge(wakes.pipe(takeUntilDestroyed()), hasNet).subscribe(() => {
      if (this.imStatusService.status === WsStatus.CONNECTED) this.heartbeat(AWAKE_WITHIN);
      else if (this.socket) this.awaitAnswer(AWAKE_WITHIN);
    });
  }

  connect(token: string, url: string): void {
    this.retire();
    this.token = token;
    this.wsUrl = url;
    this.answersHeartbeats = false;
    this.imStatusService.setStatus(WsStatus.CONNECTING);
    const socket = new WebSocket(url);
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.onOpen();
    socket.onmessage = ({ data }: MessageEvent<ArrayBuffer | string>) => this.onMessage(data);
    socket.onclose = ({ code, reason }) => this.onClose({ code, reason });
    socket.onerror = (event) => console.error('onError', event);
    this.socket = socket;
    this.awaitAnswer(ANSWER_WITHIN);
  }

  /** Ends the session. */
  close(): void {
    this.token = null;
    this.isInitDB = false;
    this.retire();
    this.imStatusService.setStatus(WsStatus.NONE);
  }

  /** Whoever needs the answer keeps the request: without a connection it is dropped. */
  sendMessage(data: ImRequest, op: ImOp): void {
    console.info('发送请求=============>', data, op);
    if (this.imStatusService.status !== WsStatus.CONNECTED) return console.info('连接断开，请连接之后进行发送！');
    this.send(op, JSON.stringify({ ...data, payload: data.payload && JSON.stringify(data.payload) }));
  }

  /** Isn't logged, as `sendMessage` does: a receipt holds the token. */
  receiveMsg(messageID: string): void {
    if (this.imStatusService.status === WsStatus.CONNECTED) this.send(ImOp.OpReceivedMsg, JSON.stringify({ messageID, token: this.token }));
  }

  private send(op: ImOp, body?: string): void {
    this.socket?.send(buildFrame(op, body));
  }

  /** The server refuses everything before the authentication. */
  private onOpen(): void {
    this.send(ImOp.OpAuth, this.token ?? '');
  }

  private onMessage(frame: ArrayBuffer | string): void {
    // A gateway on the way may say something of its own.
    if (typeof frame === 'string' || frame.byteLength < rawHeaderLen) return console.error('This is no frame.');
    const op = readOp(frame) as ImOp;
    switch (op) {
      case ImOp.OpAuthReply:
        this.imStatusService.setStatus(WsStatus.CONNECTED);
        console.info('ok');
        return this.loginSuccess();
      case ImOp.OpJoinLotteryRoomReply:
        return console.info('进入聊天室成功');
      case ImOp.OpLeaveLotteryRoomReply:
        return console.info('退出聊天室成功');
      case ImOp.OpHeartbeatReply:
        this.answersHeartbeats = true;
        if (!this.offlineHandleService.isFetching) this.answered();
        return;
      default:
        this.deliver(op, frame);
    }
  }

  private deliver(op: ImOp, frame: ArrayBuffer): void {
    try {
      for (const body of readBodies(frame)) {
        const envelope = body ? JSON.parse(body) : {};
        if (envelope.payload) envelope.payload = JSON.parse(envelope.payload);
        if (this.offlineHandleService.isEnable(op)) this.offlineHandleService.put(op, envelope);
        else this.opObsService.snext(op, envelope);
      }
    } catch (error) {
      console.error('The rest of a frame could not be read:', op, error);
    }
  }

  private loginSuccess(): void {
    this.healthStart();
    this.offlineHandleService.setEnable();
    this.answered();
    this.awaitAnswer(FETCH_WITHIN);
    this.store.dispatch(ImControllerActions.ImLoginSuccess(!this.isInitDB));
    this.isInitDB = true;
    this.imLotteryService.reJoinLotteryRoom();
  }

  private healthStart(): void {
    this.heartbeat();
    this.heartbeatTimer = setInterval(() => this.heartbeat(), HEARTBEAT_EVERY);
  }

  private heartbeat(within = ANSWER_WITHIN): void {
    this.send(ImOp.OpHeartbeat);
    if (this.offlineHandleService.isFetching) return;
    if (this.answersHeartbeats) this.awaitAnswer(within);
    else this.answered();
  }

  /** A second question doesn't put off the time by which the first one must be answered. */
  private awaitAnswer(within: number): void {
    if (within >= this.within) return;
    this.answered();
    this.within = within;
    this.patience = setTimeout(() => this.onClose('no answer'), within);
  }

  private answered(): void {
    clearTimeout(this.patience);
    this.within = Infinity;
  }

  private onClose(event: unknown): void {
    console.info('onClose', JSON.stringify(event));
    this.retire();
    const { token } = this;
    if (token === null) return;
    this.imStatusService.setStatus(WsStatus.CONNECTING);
    this.retryTimer = setTimeout(() => {
      if (this.imStatusService.netStatus === NetStatus.HAS) this.connect(this.token ?? token, this.wsUrl);
      else this.imStatusService.setStatus(WsStatus.DISCONNECTED);
    }, RETRY_AFTER);
  }

  /** The handlers go first: the late `onclose` of this socket would otherwise be taken for the loss of the next one. */
  private retire(): void {
    clearInterval(this.heartbeatTimer);
    clearTimeout(this.retryTimer);
    this.answered();
    if (!this.socket) return;
    this.socket.onopen = this.socket.onmessage = this.socket.onclose = this.socket.onerror = null;
    this.socket.close();
    this.socket = null;
  }
}
