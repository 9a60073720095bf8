/*
 * Shows the state of the daily check-in and offers the check-in and the draw. Its figures come
 * from the store; the computed signals turn them into a picture with its name, and into whether
 * the draw is open. Loading, checking in and drawing are all sent as actions, and the page changes
 * when the store's state does. Loading is asked for on init and also handed to renewCounts.
 */
import { Component, OnInit, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { Loads } from '../../../core/loads';
import { onPageRemoved, renewCounts } from '../../../core/nav/page-life';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { EventSignDetailActions } from '../../../store/event-sign-detail/actions';
import { noCheckinStatus } from '../../../store/event-sign-detail/reducer';
import { getEventSignDetailState } from '../../../store/selectors';

const rules = [
  '会员当日消费1000+即可获得一次签到机会，连续签到7天',
  '以上且亏损状态，即可抽取8-88888的亏损救济金，抽奖活动永',
  '久进行中。',
].join(' ');

/** The daily check-in, and the draw for those who came every day. */
@Component({
  selector: 'page-event-sign-detail',
  imports: [LoadStateComponent, PageComponent],
  templateUrl: './event-sign-detail.html',
  styleUrl: './event-sign-detail.scss',
})
export class EventSignDetailPage implements OnInit {
  private readonly store = inject(Store);
  protected readonly status = this.store.selectSignal(getEventSignDetailState);
  private readonly load = inject(Loads).of('eventSignDetail');
  /** It couldn't be had: its zeros are no figures. */
  protected readonly unknown = computed(() => this.load.state() === 'failed' && this.status() === noCheckinStatus);
  /**
   * Six no-break spaces indent the first line; ordinary ones would by default collapse in HTML.
   */
  protected readonly rules = '\u00a0'.repeat(6) + rules;

  /**
   * Having checked in comes first: with isCheckin set the picture is checkin_done, whatever
   * canCheckin says. Otherwise canCheckin decides between checkin_on and checkin_off.
   */
  protected readonly checkinLook = computed(() => {
    const { isCheckin, canCheckin } = this.status();
    if (isCheckin) return { picture: 'checkin_done', name: '今日已签到' };
    return canCheckin ? { picture: 'checkin_on', name: '签到' } : { picture: 'checkin_off', name: '暂不能签到' };
  });
  /**
   * Compared as numbers, since as text '10' would come before '7'. With 7 days required, 6 gives
   * false and 7 gives true; a missing count becomes NaN and gives false.
   */
  protected readonly canDraw = computed(() => Number(this.status().checkinCount) >= Number(this.status().totalCheckinCount));

  private readonly loadStatus = dispatches(EventSignDetailActions.Load);
  protected readonly handleEventCheckin = dispatches(EventSignDetailActions.EventCheckin);
  protected readonly handleEventCheckinDraw = dispatches(EventSignDetailActions.EventCheckinDraw);

  constructor() {
    // The store outlives this page, so the page tells it when it has been removed.
    onPageRemoved(() => this.store.dispatch(EventSignDetailActions.RevertPage()));
    // The fields are set before the constructor's body runs, so loadStatus is there to be passed
    // on.
    renewCounts(this.loadStatus);
  }

  ngOnInit(): void {
    this.loadStatus();
  }
}
