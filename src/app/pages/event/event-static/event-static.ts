import { ChangeDetectionStrategy, Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '../../../core/loads';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { SafeHtmlPipe } from '../../../shared/pipes/safe-html';
import { EventStaticActions } from '../../../store/event-static/actions';
import { getEventStaticState } from '../../../store/selectors';

@Component({
  selector: 'page-event-static',
  imports: [LoadStateComponent, PageComponent, SafeHtmlPipe],
  template: `
    <cc-page [name]="event()?.eventName ?? ''">
      <span bar class="headline" aria-hidden="true">{{ event()?.eventName }}</span>
      @if (event(); as event) {
        <div class="stack"><article class="card html" [innerHTML]="event.appContents | safeHtml"></article></div>
      } @else {
        <cc-load-state of="eventStatic" />
      }
    </cc-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EventStaticPage implements OnInit {
  readonly eventID = input<string | number>('');
  private readonly store = inject(Store);
  protected readonly event = ownRecord('eventStatic', this.store.selectSignal(getEventStaticState));

  ngOnInit(): void {
    this.store.dispatch(EventStaticActions.Load(this.eventID()));
  }
}
