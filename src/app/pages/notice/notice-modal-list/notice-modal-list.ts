import { Component, ElementRef, computed, effect, inject, input, signal, viewChild } from '@angular/core';
import { Observable, isObservable } from 'rxjs';
import type { NoticeRecord } from '../../../services/notice.provider';
import { HtmlComponent } from '../../../shared/components/html';
import { leaving } from '../../../shared/components/page';
import { WindowComponent } from '../../../shared/components/window';
import { noticeModalFlag } from '../../../shared/run-state';

/** Without a scroll event for so long, a slide has come to rest. */
const REST = 100;

/** The notices that greet a member, one at a time. */
@Component({
  selector: 'page-notice-modal-list',
  imports: [HtmlComponent, WindowComponent],
  templateUrl: './notice-modal-list.html',
  styleUrl: './notice-modal-list.scss',
  host: { '(click)': 'tapEvent($event)' },
})
export class NoticeModalListPage {
  /** The live list; nothing when the page is opened by its address. */
  readonly noticeModalList = input<Observable<NoticeRecord[]>>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly close = leaving();
  private readonly slider = viewChild<ElementRef<HTMLElement>>('slider');
  protected readonly notices = signal<NoticeRecord[]>([]);
  /** The notice shown, or the one that the slider is on its way to. */
  protected readonly index = signal(0);
  protected readonly last = computed(() => this.notices().length - 1);
  private rest?: ReturnType<typeof setTimeout>;

  constructor() {
    noticeModalFlag.setIsOpened(false);
    effect((onCleanup) => {
      const list = this.noticeModalList();
      const live = isObservable(list) ? list.subscribe((notices) => this.notices.set(notices)) : null;
      onCleanup(() => live?.unsubscribe());
    });
  }

  /** Only where it comes to rest: on its way it passes others, and on a slow phone it stops between them. */
  protected handleSlideChanged(): void {
    clearTimeout(this.rest);
    this.rest = setTimeout(() => {
      const { scrollLeft = 0, clientWidth = 0 } = this.slider()?.nativeElement ?? {};
      const place = scrollLeft / clientWidth;
      if (Math.abs(place - Math.round(place)) < 0.05) this.index.set(Math.round(place));
    }, REST);
  }

  protected handlePrev(): void {
    this.slideTo(this.index() - 1);
  }

  protected handleNext(): void {
    this.slideTo(this.index() + 1);
  }

  /** Beside the card. */
  protected tapEvent(event: Event): void {
    if (event.target === this.host) this.close();
  }

  private slideTo(index: number): void {
    const slider = this.slider()?.nativeElement;
    clearTimeout(this.rest);
    this.index.set(index);
    slider?.scrollTo({ left: index * slider.clientWidth, behavior: 'smooth' });
  }
}
