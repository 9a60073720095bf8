/*
 * Passes changes of the phone's network on to a list of socket keepers, with the WsClient first,
 * and shows them to the member as prompts. init registers the listeners and does nothing where
 * there is no phone network to ask; further keepers can join through add.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { NetStatus } from '../../core/ws-status';
import { PHONE } from '../../device/phone';
import { WsClient } from './ws-client';

/** Keeps a socket open while there is a network. */
export interface SocketKeeper {
  setNetStatus(status: NetStatus): void;
  reConnect(): void;
}

/** Tells the member, and whoever keeps a socket open, that the phone's network is gone or back. */
@Injectable({ providedIn: 'root' })
export class NetworkWatcher {
  private readonly network = inject(PHONE)?.network;
  private readonly store = inject(Store);
  private readonly keepers: SocketKeeper[] = [inject(WsClient)];

  init(): void {
    const { network } = this;
    if (!network) return;
    if (network.type() === 'none') {
      this.tell(NetStatus.NONE);
      this.say('未检测到网络,请连接网络!');
    }
    network.onDisconnect(() => {
      this.tell(NetStatus.NONE);
      // The keepers hear of the loss at once, the member only if the network is still gone after
      // 200 ms, so a short gap shows no prompt.
      setTimeout(() => {
        if (network.type() === 'none') this.say('网络已断开!');
      }, 200);
    });
    network.onConnect(() => {
      this.tell(NetStatus.HAS);
      for (const keeper of this.keepers) keeper.reConnect();
      this.say(network.type() === 'wifi' ? '已连接到wifi网络!' : '已连接到手机网络!');
    });
  }

  add(keeper: SocketKeeper): void {
    this.keepers.push(keeper);
    // Whoever joins while the network is down has missed the announcement and gets it here.
    if (this.network?.type() === 'none') keeper.setNetStatus(NetStatus.NONE);
  }

  private tell(status: NetStatus): void {
    for (const keeper of this.keepers) keeper.setNetStatus(status);
  }

  private say(text: string): void {
    this.store.dispatch(showPrompt(text));
  }
}
