import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { dispatches } from '../../../core/dispatches';
import type { NoticeRecord } from '../../../services/notice.provider';
import { InfiniteScrollComponent } from '../../../shared/components/infinite-scroll';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { NoticeListActions } from '../../../store/notice-list/actions';
import { getNoticeListState } from '../../../store/selectors';

@Component({
  selector: 'page-notice-list',
  imports: [InfiniteScrollComponent, LoadStateComponent, PageComponent],
  templateUrl: './notice-list.html',
})
export class NoticeListPage {
  private readonly store = inject(Store);
  protected readonly list = this.store.selectSignal(getNoticeListState);

  protected readonly handelAppendListPage = dispatches(NoticeListActions.AppendList);

  constructor() {
    this.store.dispatch(NoticeListActions.Load());
  }

  protected handelToPage(noticeID: NoticeRecord['noticeId']): void {
    this.store.dispatch(AppActions.NavPush({ page: 'NoticeDetailPage', param: { noticeID } }));
  }
}
