/*
 * Asks the server, at the start and then every ten minutes, whether there is a newer version than
 * the one on the phone. The phone's version goes out with its platform, and a successful answer
 * carries the address that the update dialog opens in the browser. Timer and manual checks share
 * one flag, which stays taken while that dialog is open, so they don't overlap.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, firstValueFrom, from, switchMap, timeout } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { showPrompt } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import { path } from '../core/helpers/path';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { PHONE } from '../device/phone';
import { inSteps } from '../device/within';

const EVERY = 600000;

@Injectable({ providedIn: 'root' })
export class VersionProvider {
  private readonly http = inject(HttpClient);
  private readonly phone = inject(PHONE);
  private readonly util = inject(UtilProvider);
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);

  /** A new check may start: none runs, and no update is on offer. */
  private checking = true;

  init(): void {
    void this.detectUpgrade(false);
    setInterval(() => void this.detectUpgrade(false), EVERY);
  }

  /**
   * Only a manual check says that there is nothing new. One that fails stays silent either way,
   * and without a phone nothing is asked.
   */
  async detectUpgrade(manual: boolean): Promise<void> {
    if (!this.checking || !this.phone) return;
    this.checking = false;
    try {
      const platform = this.phone.platform === 'ios' ? 'iphone' : 'android';
      // One time limit covers both waits, for the phone's version and for the server. A limit on
      // the request alone would never start while the phone says nothing.
      const answer = from(this.phone.appVersion()).pipe(
        switchMap((version) => this.checkUpdate(platform, version)),
        timeout(HTTP_TIMEOUT, inSteps),
      );
      const { success, items } = await firstValueFrom(answer);
      if (success) await this.offer(items);
      else if (manual) this.store.dispatch(showPrompt('已是最新版本!'));
    } catch {
      // The next check will tell.
    }
    // Reached after a failure too, or one lost answer would end all later checks.
    this.checking = true;
  }

  checkUpdate(platform: string, version: string): Observable<ApiResponse<string>> {
    return this.http.get<ApiResponse<string>>(path`update/app/info/${platform}/${version}`);
  }

  /** Until the member has chosen. */
  private async offer(address: string): Promise<void> {
    const alert = await this.view.show('版本更新提示', '已检测到新版本，请及时更新!', [
      { text: '关闭', role: 'cancel' },
      { text: '更新', role: 'update', handler: () => this.util.toBrowser(address) },
    ]);
    const closed = await alert?.onDidDismiss();
    // A session that ends takes every dialog along, and this one isn't about the member.
    if (!closed?.role) await this.offer(address);
  }
}
