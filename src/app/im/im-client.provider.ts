import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { KeptSocket } from '../core/kept-socket';
import { WsStatus } from '../core/ws-status';
import { ImControllerActions } from '../store/im-controller/actions';
import { buildFrame, rawHeaderLen, readBodies, readOp } from './frame';
import { ImLotteryService } from './im-lottery.service';
import { ImOp } from './im-op';
import { ImStatusService } from './im-status.service';
import { OfflineHandleService } from './offline-handle.service';
import { ImRequest, OpObsService } from './op-obs.service';

/** The answer that holds what came in the member's absence may be large, and nothing else arrives until it is complete. */
const FETCH_WITHIN = 120000;

/** The messaging socket: one at a time, for as long as there is a token. */
@Injectable({ providedIn: 'root' })
export class ImClientProvider extends KeptSocket {
  private readonly store = inject(Store);
  private readonly opObsService = inject(OpObsService);
  private readonly imStatusService = inject(ImStatusService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly imLotteryService = inject(ImLotteryService);

  /** When it is renewed, the running connection goes on with the old one. */
  token: string | null = null;
  private wsUrl = '';
  /** False until the first login since this client was created or closed. */
  private isInitDB = false;
  /** Set by the first answer to a heartbeat: some servers never send one, and must not be taken for dead. */
  private answersHeartbeats = false;

  constructor() {
    super({ ping: 30000, answer: 20000, awake: 5000, retry: 1500 });
  }

  get status(): WsStatus {
    return this.imStatusService.status;
  }

  set status(status: WsStatus) {
    this.imStatusService.setStatus(status);
  }

  connect(token: string, url: string): void {
    this.token = token;
    this.wsUrl = url;
    this.initSocket();
  }

  /** Ends the session. */
  close(): void {
    this.token = null;
    this.wsUrl = '';
    this.isInitDB = false;
    this.retire();
    this.status = WsStatus.NONE;
  }

  /** Whoever needs the answer keeps the request: without a connection it is dropped. */
  sendMessage(data: ImRequest, op: ImOp): void {
    console.info('发送请求=============>', data, op);
    if (this.status !== WsStatus.CONNECTED) return console.info('连接断开，请连接之后进行发送！');
    this.send(op, JSON.stringify({ ...data, payload: data.payload && JSON.stringify(data.payload) }));
  }

  /** Isn't logged, as `sendMessage` does: a receipt holds the token. */
  receiveMsg(messageID: string): void {
    if (this.status === WsStatus.CONNECTED) this.send(ImOp.OpReceivedMsg, JSON.stringify({ messageID, token: this.token }));
  }

  protected address(): string | null {
    return this.token && this.wsUrl;
  }

  /** The server refuses everything before the authentication. */
  protected connectSuccess(): void {
    this.answersHeartbeats = false;
    this.send(ImOp.OpAuth, this.token ?? '');
  }

  protected ping(): boolean {
    this.send(ImOp.OpHeartbeat);
    if (this.offlineHandleService.isFetching) return false;
    if (!this.answersHeartbeats) this.answered();
    return this.answersHeartbeats;
  }

  protected onClose({ code, reason }: Partial<CloseEvent>): boolean {
    console.info('onClose', JSON.stringify({ code, reason }));
    this.status = WsStatus.CONNECTING;
    return true;
  }

  protected getMessage(frame: ArrayBuffer | string): void {
    // A gateway on the way may say something of its own.
    if (typeof frame === 'string' || frame.byteLength < rawHeaderLen) return console.error('This is no frame.');
    const op = readOp(frame) as ImOp;
    switch (op) {
      case ImOp.OpAuthReply:
        this.status = WsStatus.CONNECTED;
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
    this.heartbeat();
    this.offlineHandleService.setEnable();
    this.answered();
    this.awaitAnswer(FETCH_WITHIN);
    this.store.dispatch(ImControllerActions.ImLoginSuccess(!this.isInitDB));
    this.isInitDB = true;
    this.imLotteryService.reJoinLotteryRoom();
  }

  private send(op: ImOp, body?: string): void {
    this.socket?.send(buildFrame(op, body));
  }
}
