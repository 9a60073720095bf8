import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, inject, input, output } from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { AppEvents, SCROLL_COMPLETE_EVENT, Topic } from '../../core/app-events';

/** The end of a paged list: asks for the next page when the member reaches it. */
@Component({
  selector: 'cc-infinite-scroll',
  imports: [IonInfiniteScroll, IonInfiniteScrollContent],
  template: `
    <ion-infinite-scroll [disabled]="!enabled()" [position]="position()" (ionInfinite)="reached($event)">
      <ion-infinite-scroll-content loadingSpinner="crescent" [loadingText]="position() === 'top' ? undefined : '加载中，请稍后...'" />
    </ion-infinite-scroll>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfiniteScrollComponent implements OnInit {
  readonly enabled = input(false);
  /** Chats grow upwards. */
  readonly position = input<'top' | 'bottom'>('bottom');
  readonly scrollCompleteTopic = input<Topic>(SCROLL_COMPLETE_EVENT);
  readonly appendPage = output();

  private readonly events = inject(AppEvents);
  private readonly destroyed = inject(DestroyRef);
  private waiting: HTMLIonInfiniteScrollElement | null = null;

  ngOnInit(): void {
    const stop = this.events.subscribe(this.scrollCompleteTopic(), () => {
      void this.waiting?.complete();
      this.waiting = null;
    });
    this.destroyed.onDestroy(stop);
  }

  protected reached(event: Event): void {
    this.waiting = event.target as HTMLIonInfiniteScrollElement;
    setTimeout(() => this.appendPage.emit(), 500);
  }
}
