import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  OnInit,
  afterRenderEffect,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInfiniteScrollContent } from '@ionic/angular/ion-infinite-scroll-content';
import { AppEvents, SCROLL_COMPLETE_EVENT, Topic } from '../../core/app-events';
import { IconComponent } from './icon';

/** The end of a paged list: asks for the next page when the member reaches it. */
@Component({
  selector: 'cc-infinite-scroll',
  imports: [IconComponent, IonInfiniteScroll, IonInfiniteScrollContent],
  template: `
    @if (enabled() && failed()) {
      <button type="button" class="failed" (click)="ask()"><cc-icon name="refresh" /><span>获取数据失败,请稍后再试！</span></button>
    }
    <ion-infinite-scroll [disabled]="!enabled()" [position]="position()" (ionInfinite)="reached($event)">
      <ion-infinite-scroll-content loadingSpinner="crescent" [loadingText]="position() === 'top' ? undefined : '加载中，请稍后...'" />
    </ion-infinite-scroll>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styleUrl: './load-state.scss',
})
export class InfiniteScrollComponent implements OnInit {
  readonly enabled = input(false);
  /** The last page that arrived. While the end stays in view nobody can scroll there, so the next page is asked for. */
  readonly page = input<number>();
  /** Chats grow upwards. */
  readonly position = input<'top' | 'bottom'>('bottom');
  readonly scrollCompleteTopic = input<Topic>(SCROLL_COMPLETE_EVENT);
  readonly appendPage = output();

  private readonly events = inject(AppEvents);
  private readonly destroyed = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private waiting: HTMLIonInfiniteScrollElement | null = null;
  private asked = false;
  /** The next page couldn't be had, until one arrives: at the very end nobody can scroll on to ask again. */
  protected readonly failed = linkedSignal({ source: this.page, computation: () => false });

  constructor() {
    afterRenderEffect(() => {
      if (this.page() && this.enabled()) void this.fill();
    });
  }

  ngOnInit(): void {
    const stop = this.events.subscribe(this.scrollCompleteTopic(), () => {
      void this.waiting?.complete();
      this.waiting = null;
      // What has arrived turns `page` with the next look at the inputs.
      if (this.asked && this.page() !== undefined) this.failed.set(true);
      this.asked = false;
    });
    this.destroyed.onDestroy(stop);
  }

  private async fill(): Promise<void> {
    const area = await this.host.closest('ion-content')?.getScrollElement();
    if (area?.clientHeight && area.scrollHeight - area.scrollTop - area.clientHeight < 1) this.ask();
  }

  /** Once, though the end may be both in view and scrolled to. */
  protected ask(): void {
    if (this.asked) return;
    this.asked = true;
    this.failed.set(false);
    this.appendPage.emit();
  }

  protected reached(event: Event): void {
    this.waiting = event.target as HTMLIonInfiniteScrollElement;
    // What it was reached for may have come meanwhile: the end can be in view, too.
    setTimeout(() => this.waiting && this.ask(), 500);
  }
}
