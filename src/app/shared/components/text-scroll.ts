import { Component, DestroyRef, ElementRef, afterNextRender, computed, inject, input, signal, viewChild } from '@angular/core';

const MILLISECONDS_A_PIXEL = 30;
/** A row runs for many minutes then; whatever a server sends, it is drawn at once. */
const MOST = 100;

/** Notice subjects that run by without end. */
@Component({
  selector: 'cc-text-scroll',
  template: `
    <div #row>
      @for (notice of shown(); track $index) {
        <span>{{ notice.subject }}</span>
      }
    </div>
    <div aria-hidden="true">
      @for (notice of shown(); track $index) {
        <span>{{ notice.subject }}</span>
      }
    </div>
  `,
  host: { '[style.--duration.ms]': 'duration()' },
  styles: `
    :host {
      display: flex;
      width: 100%;
      height: 24px;
      overflow: hidden;
      font-size: 12px;
      line-height: 24px;
      white-space: nowrap;
    }
    div {
      flex: none;
      /* A short row would otherwise show its second copy beside it, and never run. */
      min-width: 100%;
      /* The browser moves it without the app's help: a timer would cost a cheap phone a third of its time. */
      animation: cc-text-scroll var(--duration) linear infinite;
    }
    @keyframes cc-text-scroll {
      to {
        transform: translateX(-100%);
      }
    }
    span {
      margin-right: 48px;
    }
  `,
})
export class TextScrollComponent {
  readonly datas = input<readonly { subject: string }[]>([]);

  protected readonly shown = computed(() => this.datas().slice(0, MOST));
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');
  /** A copy's way: when it has run out, the second stands where the first began. */
  protected readonly duration = signal(0);

  constructor() {
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      // Its width changes with the list and the window, and is 0 while its page is hidden.
      const sizes = new ResizeObserver(([{ contentRect }]) => this.duration.set(contentRect.width * MILLISECONDS_A_PIXEL));
      sizes.observe(this.row().nativeElement);
      destroyed.onDestroy(() => sizes.disconnect());
    });
  }
}
