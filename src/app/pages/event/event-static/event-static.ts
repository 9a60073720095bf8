/*
 * Shows one event whose content is HTML from its record. The ID arrives as an input, a load for it
 * is dispatched on init, and the template shows the load state until ownRecord hands out a record.
 * Until then the title is empty.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '../../../core/loads';
import { HtmlComponent } from '../../../shared/components/html';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { EventStaticActions } from '../../../store/event-static/actions';
import { getEventStaticState } from '../../../store/selectors';

@Component({
  selector: 'page-event-static',
  imports: [HtmlComponent, LoadStateComponent, PageComponent],
  template: `
    <cc-page [name]="event()?.eventName ?? ''">
      <span bar class="headline" aria-hidden="true">{{ event()?.eventName }}</span>
      @if (event(); as event) {
        <div class="stack"><cc-html class="card" [of]="event.appContents" /></div>
      } @else {
        <cc-load-state of="eventStatic" />
      }
    </cc-page>
  `,
})
export class EventStaticPage implements OnInit {
  readonly eventID = input<string | number>('');
  private readonly store = inject(Store);
  protected readonly event = ownRecord('eventStatic', this.store.selectSignal(getEventStaticState));

  ngOnInit(): void {
    // Not in the constructor: inputs aren't set there yet, and the ID would still be the empty
    // default.
    this.store.dispatch(EventStaticActions.Load(this.eventID()));
  }
}
