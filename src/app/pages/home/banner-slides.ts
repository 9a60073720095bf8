import { Component, ElementRef, OnDestroy, afterRenderEffect, computed, input, signal, viewChild } from '@angular/core';
import type { BannerRecord } from '../../services/banner.provider';

const AUTOPLAY = 3000;
/** Without a scroll event for so long, a slide has come to rest. */
const REST = 100;

/** Banners that follow each other in a ring: a copy of the last stands before the first, and one of the first behind the last. */
@Component({
  selector: 'banner-slides',
  template: `
    <div #strip class="strip slides" (scroll)="moved()">
      @for (slide of slides(); track $index) {
        <!-- One stop for the keyboard, whatever is shown. -->
        <button type="button" aria-label="活动" [tabindex]="$index === stop() ? 0 : -1" [attr.aria-hidden]="$index !== stop()">
          <img [src]="slide.imgURL" alt="" width="351" height="148" />
        </button>
      }
    </div>
    @if (banners().length > 1) {
      <div class="pager">
        @for (banner of banners(); track $index) {
          <i [class.on]="$index === index()"></i>
        }
      </div>
    }
  `,
  styleUrl: './banner-slides.scss',
})
export class BannerSlidesComponent implements OnDestroy {
  readonly banners = input.required<readonly BannerRecord[]>();
  readonly playing = input(false);

  protected readonly slides = computed(() => {
    const banners = this.banners();
    return banners.length > 1 ? [banners[banners.length - 1], ...banners, banners[0]] : banners;
  });
  /** The banner shown, of the real ones. */
  protected readonly index = signal(0);
  protected readonly stop = computed(() => (this.slides().length > 1 ? this.index() + 1 : 0));
  private readonly calm = matchMedia('(prefers-reduced-motion)').matches;

  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    afterRenderEffect(() => {
      if (this.slides().length > 1) this.scrollTo(1, 'instant');
    });
    afterRenderEffect(() => {
      if (this.playing()) this.rested();
      else clearTimeout(this.timer);
    });
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  protected moved(): void {
    const count = this.banners().length;
    this.index.set((this.position() - 1 + count) % count);
    this.after(REST, () => this.rested());
  }

  private rested(): void {
    const count = this.banners().length;
    if (count < 2) return;
    const position = this.position();
    if (position === 0) this.scrollTo(count, 'instant');
    else if (position > count) this.scrollTo(1, 'instant');
    if (this.playing() && !this.calm) this.after(AUTOPLAY, () => this.next());
  }

  private next(): void {
    this.scrollTo(this.position() + 1, 'smooth');
    // A page that is hidden doesn't scroll.
    this.after(AUTOPLAY, () => this.rested());
  }

  private position(): number {
    const { scrollLeft, clientWidth } = this.strip().nativeElement;
    return clientWidth ? Math.round(scrollLeft / clientWidth) : 1;
  }

  private scrollTo(position: number, behavior: ScrollBehavior): void {
    const { nativeElement: strip } = this.strip();
    strip.scrollTo({ left: position * strip.clientWidth, behavior });
  }

  private after(delay: number, step: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(step, delay);
  }
}
