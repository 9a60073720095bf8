import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { AppEvents, IM_STATUS_EVENT } from '../core/app-events';
import { WsStatus } from '../core/ws-status';

const texts = {
  [WsStatus.NONE]: '状态：初始状态.',
  [WsStatus.CONNECTING]: '状态：连接中...',
  [WsStatus.CONNECTED]: '状态：连接成功.',
  [WsStatus.DISCONNECTED]: '状态：断开连接.',
};

/** Whether the messaging socket can be used. Who listens hears what is set from then on. */
@Injectable({ providedIn: 'root' })
export class ImStatusService {
  private readonly events = inject(AppEvents);
  private readonly ws = new Subject<WsStatus>();

  status = WsStatus.NONE;
  readonly wsStatus$ = this.ws.asObservable();

  setStatus(status: WsStatus): void {
    this.status = status;
    this.events.publish(IM_STATUS_EVENT, status);
    console.info(texts[status]);
    this.ws.next(status);
  }
}
