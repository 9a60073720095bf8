import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { throttleTime } from 'rxjs';
import { environment } from '../../settings/settings';
import { showError } from '../core/app-actions';
import { UtilProvider } from '../core/util.provider';
import { WsStatus } from '../core/ws-status';
import { getDomainHealthTarget } from '../store/domain-health/selectors';
import { ImControllerActions } from '../store/im-controller/actions';
import { getLoginUsername, getSession } from '../store/login/selectors';
import { ImClientProvider } from './im-client.provider';
import { UNSTORED } from './im-message.service';
import { ImStatusService } from './im-status.service';
import { ImWindowService } from './im-window.service';
import { ImService } from './im.service';
import { OfflineHandleService } from './offline-handle.service';
import { OpObsService } from './op-obs.service';
import { QueueService } from './queue.service';
import { SqlProvider } from './sql/sql.provider';

/**
 * A file that can't be used is opened anew, at most this often: if it is beyond repair, trying without a pause would only
 * drain the phone.
 */
const OPEN_ANEW_EVERY = 10000;
const TELL_UNSTORED_EVERY = 60000;

/** Starts and stops the chats with the session, and moves them to the chosen line. */
@Injectable({ providedIn: 'root' })
export class ImControllerService {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly sql = inject(SqlProvider);
  private readonly opObsService = inject(OpObsService);
  private readonly queueService = inject(QueueService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly imStatusService = inject(ImStatusService);
  private readonly imClientProvider = inject(ImClientProvider);
  private readonly imService = inject(ImService);
  private readonly imWindowService = inject(ImWindowService);
  private readonly session = this.store.selectSignal(getSession);
  private readonly loginUsername = this.store.selectSignal(getLoginUsername);

  private token: string | null = null;
  private wsUrl: string | null = null;
  /** Whose chats these are. */
  private userName: string | null = null;

  init(): void {
    this.obNext();
    this.store.select(getSession).subscribe(() => this.followToken());
    this.store.select(getDomainHealthTarget).subscribe((line) => this.followLine(line));
    this.imWindowService.lost$.subscribe(() => this.pause());
    this.imWindowService.regained$.subscribe(() => this.followToken());
    this.sql.unstored
      .pipe(throttleTime(TELL_UNSTORED_EVERY))
      .subscribe((why) => this.store.dispatch(showError(why === 'full' ? '手机存储空间已满，暂时无法接收新消息！' : UNSTORED)));
    // A phone may take the files from an app that lies in the background. Then they are opened anew.
    this.sql.broken$.pipe(throttleTime(OPEN_ANEW_EVERY)).subscribe(() => {
      this.pause();
      this.followToken();
    });
  }

  /** The socket gets a new token even if nothing else has changed: it connects with it when the line comes back. */
  startConnect(token: string, line: string | null): void {
    this.token = token;
    this.wsUrl = this.getWsDomain(line);
    this.imClientProvider.token = token;
    const { status } = this.imStatusService;
    if (this.wsUrl && status !== WsStatus.CONNECTED && status !== WsStatus.CONNECTING) this.imClientProvider.connect(token, this.wsUrl);
  }

  /** The session has ended. */
  end(): void {
    this.userName = null;
    this.pause();
    this.imService.clearStatus();
  }

  /** Null while there is no line: whoever wants to connect waits for it. */
  getWsDomain(line: string | null): string | null {
    const page = environment.production ? `${location.protocol}//${location.hostname}` : environment.baseDomainUrl;
    const base = this.util.isNative() ? line : page;
    return base && `${base.replace('http', 'ws')}/app/goim`;
  }

  private obNext(): void {
    this.opObsService.cop$.subscribe(({ key, data }) => this.imClientProvider.sendMessage(data, key));
  }

  /**
   * The user name is read at the moment when the token changes. Before that it is only what somebody types into the login
   * form.
   */
  private followToken(): void {
    const token = this.session();
    const userName = this.loginUsername() ?? '';
    // One member's token can follow on another's without a logout between them.
    if (!token || (this.userName !== null && this.userName !== userName)) this.end();
    if (!token || !this.sql.available) return;
    this.userName = userName;
    this.store.dispatch(ImControllerActions.InitDb({ token, userName }));
  }

  private followLine(line: string | null): void {
    const wsUrl = this.getWsDomain(line);
    if (this.token === null || wsUrl === this.wsUrl) return;
    const { token } = this;
    this.wsUrl = wsUrl;
    this.imClientProvider.close();
    if (wsUrl) this.imClientProvider.connect(token, wsUrl);
  }

  /**
   * Closes database and socket, and leaves on the screen what it shows. Another window takes over, which needs both for
   * itself, or the database has to be opened anew.
   */
  private pause(): void {
    this.token = null;
    this.queueService.clear();
    this.offlineHandleService.setEnable(false);
    this.imClientProvider.close();
    this.sql.close();
  }
}
