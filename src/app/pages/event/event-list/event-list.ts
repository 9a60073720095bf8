/*
 * Lists the events as picture cards, each a button to the event's own page. The page asks for the
 * events when it starts and draws whatever the store holds, so the cards and the load state are
 * independent of each other: events held from before stay in view while a new load runs. A tap
 * goes out as a navigation action with the event's page name and ID.
 */
import { Component, OnInit, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { Loads } from '../../../core/loads';
import type { PageName } from '../../../core/nav/page-table';
import type { EventRecord } from '../../../services/event.provider';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { EventListActions } from '../../../store/event-list/actions';
import { getEventListWithPages } from '../../../store/selectors';

/**
 * The load state gets the rows as well and goes away once the load is 'there'. A receiveStatus of
 * exactly 1 lays the badge over the card's corner, for which the card has to be positioned itself.
 */
@Component({
  selector: 'page-event-list',
  imports: [LoadStateComponent, PageComponent],
  template: `
    <cc-page title="优惠活动">
      @if (load.state() !== 'there') {
        <cc-load-state of="eventList" [rows]="events()" />
      }
      <div class="stack">
        @for (event of events(); track event.eventID) {
          <button type="button" class="card" (click)="handelToPage(event.pageName, event.eventID)">
            <img class="picture" [src]="event.eventIcon" [alt]="event.eventName" />
            @if (event.receiveStatus === 1) {
              <img class="received" src="assets/imgs/event/received.png" alt="已领取" />
            }
          </button>
        }
      </div>
    </cc-page>
  `,
  styles: `
    .card {
      position: relative;
      padding: 0;
      overflow: hidden;
    }
    .picture {
      display: block;
      width: 100%;
      /* On the narrowest phones too, it is seen whole. */
      height: min(150px, 40vw);
      object-fit: cover;
      /* Should it be missing, its name stands in its middle. */
      line-height: min(150px, 40vw);
    }
    .received {
      position: absolute;
      top: 0;
      left: 0;
      width: 50px;
      height: 50px;
    }
  `,
})
export class EventListPage implements OnInit {
  private readonly store = inject(Store);
  protected readonly load = inject(Loads).of('eventList');
  protected readonly events = this.store.selectSignal(getEventListWithPages);

  ngOnInit(): void {
    // Sent each time the page is created, whether or not the store has events already.
    this.store.dispatch(EventListActions.Load());
  }

  /**
   * The record itself names the page to open, so events of different kinds can share this list.
   * The ID goes along as a parameter, to tell that page which event is meant.
   */
  protected handelToPage(page: PageName, eventID: EventRecord['eventID']): void {
    this.store.dispatch(AppActions.NavPush({ page, param: { eventID } }));
  }
}
