import { Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { hexToStr } from '../../../core/helpers/text';
import { onPageRemoved } from '../../../core/nav/page-life';
import { DrawHistoryComponent } from '../../../shared/components/draw-history';
import { InfiniteScrollComponent } from '../../../shared/components/infinite-scroll';
import { PageComponent } from '../../../shared/components/page';
import { OpenCodeDetailActions } from '../../../store/open-code-detail/actions';
import { getLotteryName, getOpenCodeDetailRows, getOpenCodeDetailState } from '../../../store/selectors';

/** Every past draw of one lottery. */
@Component({
  selector: 'page-open-code-detail',
  imports: [DrawHistoryComponent, InfiniteScrollComponent, PageComponent],
  template: `
    <cc-page [title]="title()">
      <cc-draw-history [draws]="draws()" />
      <cc-infinite-scroll of="openCodeDetail" [rows]="draws()" [enabled]="history().enabled" (appendPage)="handelAppendPage()" />
    </cc-page>
  `,
})
export class OpenCodeDetailPage implements OnInit {
  /** Both in hexadecimal. */
  readonly lotteryID = input('');
  readonly lotteryName = input('');

  private readonly store = inject(Store);
  protected readonly history = this.store.selectSignal(getOpenCodeDetailState);
  protected readonly draws = this.store.selectSignal(getOpenCodeDetailRows);
  private readonly nameOf = this.store.selectSignal(getLotteryName);
  protected readonly title = computed(() => this.nameOf()(this.history().lotteryID, this.history().lotteryName ?? ''));

  protected readonly handelAppendPage = dispatches(OpenCodeDetailActions.AppendPage);

  constructor() {
    onPageRemoved(() => this.store.dispatch(OpenCodeDetailActions.RevertPage()));
  }

  ngOnInit(): void {
    this.store.dispatch(OpenCodeDetailActions.Load({ lotteryID: hexToStr(this.lotteryID()), lotteryName: hexToStr(this.lotteryName()) }));
  }
}
