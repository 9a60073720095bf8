import { ChangeDetectionStrategy, Component, ElementRef, OnDestroy, effect, inject, input, viewChild } from '@angular/core';

/** Notice subjects that run by without end. */
@Component({
  selector: 'cc-text-scroll',
  template: `
    <div #row>
      @for (notice of datas(); track $index) {
        <span>{{ notice.subject }}</span>
      }
    </div>
    <div aria-hidden="true">
      @for (notice of datas(); track $index) {
        <span>{{ notice.subject }}</span>
      }
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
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
    }
    span {
      margin-left: 6px;
    }
  `,
})
export class TextScrollComponent implements OnDestroy {
  readonly datas = input<readonly { subject: string }[]>([]);

  private readonly window = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');
  private timer?: ReturnType<typeof setInterval>;

  constructor() {
    effect(() => {
      if (this.datas().length && !this.timer) this.timer = setInterval(() => this.step(), 30);
    });
  }

  ngOnDestroy(): void {
    clearInterval(this.timer);
  }

  /** When the first copy has run out, the second stands where the first began. */
  private step(): void {
    const width = this.row().nativeElement.offsetWidth;
    if (width <= this.window.scrollLeft) this.window.scrollLeft -= width;
    else this.window.scrollLeft += 1;
  }
}
