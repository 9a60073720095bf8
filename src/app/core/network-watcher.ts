/*
 * Turns the device's connect and disconnect events into one status, kept in `netStatus` and sent
 * out through `netStatus$`. Prompts go to the store beside it.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Subject, filter } from 'rxjs';
import { NETWORK, PHONE } from '../device/phone';
import { showPrompt } from './app-actions';
import { NetStatus } from './ws-status';

/** Says when the network is gone or back: to the sockets, and on a phone to the member. */
@Injectable({ providedIn: 'root' })
export class NetworkWatcher {
  private readonly network = inject(NETWORK);
  private readonly phone = inject(PHONE);
  private readonly store = inject(Store);
  private readonly changes = new Subject<NetStatus>();

  netStatus = NetStatus.HAS;
  readonly netStatus$ = this.changes.asObservable();
  /** There is a network again, or another one. */
  readonly connects = this.changes.pipe(filter((status) => status === NetStatus.HAS));

  init(): void {
    const { network } = this;
    // A subject replays nothing: whoever subscribes after `init` has to read `netStatus` to learn
    // of this.
    if (network.type() === 'none') {
      this.setNetStatus(NetStatus.NONE);
      this.say('未检测到网络,请连接网络!');
    }
    network.onDisconnect(() => {
      this.setNetStatus(NetStatus.NONE);
      // The status goes out at once, the prompt only if there is still no network after 200 ms: a
      // quick change from wifi to mobile data isn't reported as a loss.
      setTimeout(() => {
        if (network.type() === 'none') this.say('网络已断开!');
      }, 200);
    });
    network.onConnect(() => {
      this.setNetStatus(NetStatus.HAS);
      this.say(network.type() === 'wifi' ? '已连接到wifi网络!' : '已连接到手机网络!');
    });
  }

  setNetStatus(status: NetStatus): void {
    this.netStatus = status;
    this.changes.next(status);
  }

  private say(text: string): void {
    if (this.phone) this.store.dispatch(showPrompt(text));
  }
}
