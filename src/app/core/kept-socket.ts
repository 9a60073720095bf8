import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, merge } from 'rxjs';
import { NetworkWatcher } from './network-watcher';
import { wakes } from './wakes';
import { NetStatus, WsStatus } from './ws-status';

type Timer = ReturnType<typeof setTimeout>;

/**
 * One socket at a time, opened again for as long as it has an address and there is a network. One that died without a word
 * still counts as open, so the server is asked now and then, and at once when the phone wakes or has another network.
 */
export abstract class KeptSocket {
  abstract status: WsStatus;
  protected socket: WebSocket | null = null;
  /** What the server has said since then has been missed. */
  protected lost = false;
  /** It may have said nothing to a window that lay in the background, though it kept the connection. */
  protected woken = false;
  private readonly network = inject(NetworkWatcher);
  private timeoutObj?: Timer;
  private serverTimeoutObj?: Timer;
  /** How long `serverTimeoutObj` lasts; without end while no answer is awaited. */
  private within = Infinity;

  /** In milliseconds: between two questions, for an answer, for one while the member looks and waits, and after a loss. */
  constructor(private readonly waits: { ping: number; answer: number; awake: number; retry: number }) {
    merge(wakes, this.network.connects.pipe(map(() => true)))
      .pipe(takeUntilDestroyed())
      .subscribe((missed) => {
        if (!this.address()) return;
        this.woken = true;
        this.lost ||= missed;
        if (this.socket) this.heartbeat(waits.awake);
        else this.reConnect();
      });
  }

  /** Null while nobody is logged in, or there is no line. */
  protected abstract address(): string | null;
  protected abstract connectSuccess(): void;
  protected abstract getMessage(data: unknown): void;
  /** Also when no answer came. Says whether to connect again. */
  protected abstract onClose(event: Partial<CloseEvent>): boolean;
  /** Says whether the server must answer. */
  protected abstract ping(): boolean;

  /** Takes the place of the socket that was open. */
  initSocket(): void {
    this.retire();
    this.status = WsStatus.CONNECTING;
    try {
      const socket = new WebSocket(this.address()!);
      socket.binaryType = 'arraybuffer';
      socket.onopen = () => this.connectSuccess();
      socket.onmessage = ({ data }) => this.getMessage(data);
      socket.onclose = (event) => this.lose(event, this.within === this.waits.awake);
      // The event itself names the address, and that may hold the token. So does the error below.
      socket.onerror = ({ type }) => console.error('onError', type);
      this.socket = socket;
      // A line that lets nobody in says nothing for minutes.
      this.awaitAnswer(this.waits.answer);
    } catch {
      this.status = WsStatus.NONE;
      console.error('The socket could not be created.');
    }
  }

  reConnect(): void {
    if (this.socket || !this.address()) return;
    if (this.network.netStatus === NetStatus.NONE) {
      this.status = WsStatus.DISCONNECTED;
      return;
    }
    console.info('##################### WebSocket 重新连接 ##################### ');
    this.initSocket();
  }

  protected heartbeat(within = this.waits.answer): void {
    if (this.status !== WsStatus.CONNECTED || this.ping()) this.awaitAnswer(within);
    this.healthStart();
  }

  protected healthStart(): void {
    clearTimeout(this.timeoutObj);
    this.timeoutObj = setTimeout(() => this.heartbeat(), this.waits.ping);
  }

  /** A second question doesn't put off the time by which the first one must be answered. */
  protected awaitAnswer(within: number): void {
    if (within >= this.within) return;
    this.answered();
    this.within = within;
    this.serverTimeoutObj = setTimeout(() => this.lose({ reason: 'no answer' }, true), within);
  }

  protected answered(): void {
    clearTimeout(this.serverTimeoutObj);
    this.within = Infinity;
  }

  /** The handlers go first: the late `onclose` of this socket would otherwise be taken for the loss of the next one. */
  protected retire(): void {
    clearTimeout(this.timeoutObj);
    this.answered();
    if (!this.socket) return;
    this.socket.onopen = this.socket.onclose = this.socket.onmessage = this.socket.onerror = null;
    this.socket.close();
    this.socket = null;
  }

  private lose(event: Partial<CloseEvent>, awaited: boolean): void {
    this.retire();
    this.lost = true;
    if (!this.onClose(event)) return;
    if (awaited) this.reConnect();
    else this.timeoutObj = setTimeout(() => this.reConnect(), this.waits.retry);
  }
}
