import { ChangeDetectionStrategy, Component, OnDestroy, OnInit, computed, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { AppEvents, SCROLL_COMPLETE_EVENT, SCROLL_TOP_EVENT, Topic } from '../../core/app-events';
import { PageComponent } from './page';

/** The end of a paged list: asks for the next page when the member reaches it. */
@Component({
  selector: 'cc-infinite-scroll',
  imports: [IonInfiniteScroll, IonInfiniteScrollContent],
  template: `
    <ion-infinite-scroll [disabled]="!enabled()" [position]="position()" (ionInfinite)="reached($event)">
      <ion-infinite-scroll-content loadingSpinner="crescent" [loadingText]="atTop() ? undefined : '加载中，请稍后...'" />
    </ion-infinite-scroll>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfiniteScrollComponent implements OnInit, OnDestroy {
  /** The scrolling area; by default that of the page frame. */
  readonly content = input<IonContent>();
  readonly enabled = input(false);
  /** Chats grow upwards. */
  readonly position = input<'top' | 'bottom'>('bottom');
  readonly scrollCompleteTopic = input<Topic>(SCROLL_COMPLETE_EVENT);
  readonly appendPage = output();
  protected readonly atTop = computed(() => this.position() === 'top');

  private readonly events = inject(AppEvents);
  private readonly frame = inject(PageComponent, { optional: true });
  private readonly stops: (() => void)[] = [];
  private waiting: HTMLIonInfiniteScrollElement | null = null;
  private lastScroll = 0;

  ngOnInit(): void {
    this.stops.push(
      this.events.subscribe(SCROLL_TOP_EVENT, () => void this.toTop()),
      this.events.subscribe(this.scrollCompleteTopic(), () => {
        void this.waiting?.complete();
        this.waiting = null;
      }),
    );
    const scrolls = this.frame?.scrolled.subscribe(() => (this.lastScroll = Date.now()));
    if (scrolls) this.stops.push(() => scrolls.unsubscribe());
  }

  ngOnDestroy(): void {
    for (const stop of this.stops) stop();
  }

  protected reached(event: Event): void {
    this.waiting = event.target as HTMLIonInfiniteScrollElement;
    setTimeout(() => this.appendPage.emit(), 500);
  }

  /** Not under the member's finger, and not on a page that lies beneath the one that loads. */
  private async toTop(): Promise<void> {
    // A chat stays where it is, whatever list loads elsewhere.
    if (this.atTop()) return;
    const area = this.content() ?? this.frame?.content();
    const element = await area?.getScrollElement();
    if (element && !element.closest('.ion-page-hidden') && Date.now() - this.lastScroll > 100) element.scrollTop = 0;
  }
}
