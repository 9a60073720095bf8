/*
 * Ties a junior's detail page to its part of the store. The user arrives through inputs, ngOnInit
 * hands them to Load, and from then on the page shows what two signals hold while taps go back as
 * actions. Stepping a rebate or a quota is one action and submitting it another. RevertPage goes
 * out when the page is removed.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { onPageRemoved } from '../../core/nav/page-life';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { MemberDetailActions } from '../../store/member-detail/actions';
import { getMemberDetailState, getUserInfoRebate } from '../../store/selectors';
import { MemberDetailCommonInfosComponent } from './member-detail-common-infos';
import { MemberDetailQuotaItemComponent } from './member-detail-quota-item';
import { MemberDetailRebateInfosComponent } from './member-detail-rebate-infos';

/** One junior: a higher rebate, and quotas that go there or come back. */
@Component({
  selector: 'page-member-detail',
  imports: [
    DebounceClickDirective,
    LoadStateComponent,
    MemberDetailCommonInfosComponent,
    MemberDetailQuotaItemComponent,
    MemberDetailRebateInfosComponent,
    PageComponent,
    TabStatusComponent,
  ],
  templateUrl: './member-detail.html',
})
export class MemberDetailPage implements OnInit {
  /**
   * May be text or a number and is passed on unconverted, so whatever handles Load has to cope
   * with both.
   */
  readonly userID = input<string | number>('');
  readonly userName = input('');
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getMemberDetailState);
  /**
   * Selected apart from the page's state, as it belongs to the agent and not to the junior.
   */
  protected readonly ownRebate = this.store.selectSignal(getUserInfoRebate);

  protected readonly handelChangeSegment = dispatches(MemberDetailActions.ChangeSegment);
  protected readonly handelIncRebate = dispatches(MemberDetailActions.IncRebate);
  protected readonly handelDecRebate = dispatches(MemberDetailActions.DecRebate);
  protected readonly handelRebateSubmit = dispatches(MemberDetailActions.RebateSubmit);
  protected readonly handelDecQuota = dispatches(MemberDetailActions.DecQuota);
  protected readonly handelIncQuota = dispatches(MemberDetailActions.IncQuota);
  protected readonly handelQuotaSubmit = dispatches(MemberDetailActions.QuotaSubmit);

  constructor() {
    // Registered before ngOnInit dispatches Load, so the way back is settled before there is
    // anything to revert.
    onPageRemoved(() => this.store.dispatch(MemberDetailActions.RevertPage()));
  }

  ngOnInit(): void {
    // Can't move to the constructor: the inputs aren't bound there yet, and Load would go out with
    // their defaults instead of the junior's ID and name.
    this.store.dispatch(MemberDetailActions.Load({ userID: this.userID(), userName: this.userName() }));
  }
}
