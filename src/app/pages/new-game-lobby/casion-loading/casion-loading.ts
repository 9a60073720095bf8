import { Component, DestroyRef, inject } from '@angular/core';
import { timer } from 'rxjs';
import { HTTP_TIMEOUT } from '../../../core/constants';
import { UtilProvider } from '../../../core/util.provider';
import { ViewProvider } from '../../../core/view.provider';
import { inSteps } from '../../../device/within';

/** Stands in a game's window until the app that opened it sends it to the game. */
@Component({
  selector: 'page-casion-loading',
  template: '',
})
export class CasionLoadingPage {
  private readonly view = inject(ViewProvider);

  constructor() {
    const release = inject(UtilProvider).startLoading('read');
    const giveUp = timer(HTTP_TIMEOUT, inSteps).subscribe(() => {
      release();
      void this.view.createAlertConfirm('提示', '获取数据失败,请稍后再试！', () => this.leave());
    });
    inject(DestroyRef).onDestroy(() => giveUp.unsubscribe());
  }

  private leave(): void {
    window.close();
    // A window that the member opened can't be closed.
    setTimeout(() => {
      location.replace(`${location.search}#/new-game-lobby`);
      location.reload();
    }, 200);
  }
}
