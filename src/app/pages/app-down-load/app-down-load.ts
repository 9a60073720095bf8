/*
 * Offers the iOS and Android downloads, whose addresses come from the store. Opening the page
 * dispatches their load, and a press on a button either opens the address or reports that there is
 * none.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { PageComponent } from '../../shared/components/page';
import { DownloadActions, noDownloadAddress } from '../../store/download/actions';
import { getDownloadState } from '../../store/selectors';

/** Where visitors of the web build get the installed app. */
@Component({
  selector: 'page-app-down-load',
  imports: [PageComponent],
  template: `
    <cc-page title="app下载">
      <img class="full" src="assets/imgs/home/top_bg.jpg" alt="" width="780" height="840" />
      <div class="stack">
        <button type="button" class="btn" (click)="handleDownload(download$().iphone)">ios版</button>
        <button type="button" class="btn" (click)="handleDownload(download$().android)">Android版</button>
      </div>
    </cc-page>
  `,
  styles: `
    .stack {
      padding: 24px;
    }
  `,
})
export class AppDownLoadPage {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  /**
   * The template reads the addresses at the moment of the press, so one that arrived after the
   * page opened is used as well.
   */
  protected readonly download$ = this.store.selectSignal(getDownloadState);

  constructor() {
    this.store.dispatch(DownloadActions.Load());
  }

  /**
   * An empty url, as when a platform has no address in the state, goes to the store as
   * noDownloadAddress and opens no window.
   */
  protected handleDownload(url: string): void {
    if (url) this.util.toBrowserBlank(url);
    else this.store.dispatch(noDownloadAddress());
  }
}
