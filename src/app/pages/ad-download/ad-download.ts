/*
 * Shows two advertising pictures in a window with a button below them. A press either hands the
 * download address to the utility provider or, when there is no address, dispatches an action to
 * the store, so the component shows no message of its own.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { WindowComponent } from '../../shared/components/window';
import { noDownloadAddress } from '../../store/download/actions';

/** An advertisement for the installed app. */
@Component({
  selector: 'page-ad-download',
  imports: [WindowComponent],
  template: `
    <cc-window label="下载手机客户端">
      <img class="full" src="assets/imgs/home/ad_bg_1.png" alt="下载手机客户端" width="600" height="300" />
      <img class="full" src="assets/imgs/home/ad_bg_2.png" alt="" width="600" height="440" />
      <button type="button" class="btn" (click)="handleDownload()">立即下载</button>
    </cc-window>
  `,
  styles: `
    cc-window {
      --mark: #fff;
      padding: 0 0 24px;
    }
    .btn {
      margin: 12px 24px 0;
      width: calc(100% - 48px);
    }
  `,
})
export class AdDownloadPage {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  /** Until the platform names one, there is nothing to open. */
  protected readonly downloadUrl: string = '';

  protected handleDownload(): void {
    // An empty string is falsy, so an address that is not filled in takes the other branch, and
    // toBrowser is not called with it.
    if (this.downloadUrl) this.util.toBrowser(this.downloadUrl);
    else this.store.dispatch(noDownloadAddress());
  }
}
