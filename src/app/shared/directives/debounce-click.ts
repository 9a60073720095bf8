import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { beforeChange } from '../../core/before-change';
import { PageStack } from '../../core/nav/page-stack';

/**
 * A burst of taps counts once: 300 ms after the last, or before anything changes, since it asked for what stood there.
 * Whoever goes back meanwhile asks for nothing.
 */
@Directive({ selector: '[app-debounce-click]', host: { '(click)': 'tapped($event)' } })
export class DebounceClickDirective implements OnDestroy {
  readonly debounceClick = output<MouseEvent>();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly stack = inject(PageStack);
  /** Until it is sent. */
  private asked?: MouseEvent;
  private burst?: ReturnType<typeof setTimeout>;

  constructor() {
    beforeChange.pipe(takeUntilDestroyed()).subscribe((touched) => {
      if (touched && this.element.contains(touched)) return;
      if (touched?.closest('[aria-label="返回"]')) this.asked = undefined;
      this.send();
      if (touched) this.end();
    });
  }

  ngOnDestroy(): void {
    this.end();
  }

  protected tapped(event: MouseEvent): void {
    event.preventDefault();
    event.stopPropagation();
    // The rest of a burst that has been sent asks for nothing more.
    if (this.asked || this.burst === undefined) this.asked = event;
    clearTimeout(this.burst);
    this.burst = setTimeout(() => {
      this.send();
      this.end();
    }, 300);
  }

  private end(): void {
    clearTimeout(this.burst);
    this.burst = undefined;
  }

  private send(): void {
    const { asked } = this;
    this.asked = undefined;
    // Another page is coming, or has come: its first tap did that, and a second one would log in or pay again.
    const gone = this.stack.waiting > 0 || this.element.closest('.ion-page:is([inert], .ion-page-hidden)');
    if (asked && !gone) this.debounceClick.emit(asked);
  }
}
