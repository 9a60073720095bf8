import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '../../../core/loads';
import { onPageRemoved } from '../../../core/nav/page-life';
import { HtmlComponent } from '../../../shared/components/html';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { NoticeDetailActions } from '../../../store/notice-detail/actions';
import { getNoticeDetailState } from '../../../store/selectors';

@Component({
  selector: 'page-notice-detail',
  imports: [HtmlComponent, LoadStateComponent, PageComponent],
  template: `
    <cc-page [name]="notice()?.subject ?? ''">
      <span bar class="headline" aria-hidden="true">{{ notice()?.subject }}</span>
      @if (notice(); as notice) {
        <div class="stack"><cc-html class="card" [of]="notice.body" /></div>
      } @else {
        <cc-load-state of="noticeDetail" />
      }
    </cc-page>
  `,
})
export class NoticeDetailPage implements OnInit {
  readonly noticeID = input<string | number>('');
  private readonly store = inject(Store);
  protected readonly notice = ownRecord('noticeDetail', this.store.selectSignal(getNoticeDetailState));

  constructor() {
    onPageRemoved(() => this.store.dispatch(NoticeDetailActions.RevertPage()));
  }

  ngOnInit(): void {
    this.store.dispatch(NoticeDetailActions.Load(this.noticeID()));
  }
}
