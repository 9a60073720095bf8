import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { beforeChange } from '../../core/before-change';
import { PageStack } from '../../core/nav/page-stack';
import { BURST } from '../../core/to-read';

/**
 * A burst of taps counts as one. It is reported when it has ended, or earlier, just before anything on the screen changes or
 * is left: what is sent is what stood there when the member tapped.
 * So a check in its handler comes too late for a button that has to wait: that takes `disabled` or `app-reads`.
 */
@Directive({ selector: '[app-debounce-click]', host: { '(click)': 'tapped($event)' } })
export class DebounceClickDirective implements OnDestroy {
  readonly debounceClick = output<MouseEvent>();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly stack = inject(PageStack);
  /** The tap that hasn't been reported yet. */
  private asked?: MouseEvent;
  private burst?: ReturnType<typeof setTimeout>;

  constructor() {
    beforeChange.pipe(takeUntilDestroyed()).subscribe((touched) => {
      if (touched && this.element.contains(touched)) return;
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
    // If the burst has been reported already, its further taps are ignored.
    if (this.asked || this.burst === undefined) this.asked = event;
    clearTimeout(this.burst);
    this.burst = setTimeout(() => {
      this.send();
      this.end();
    }, BURST);
  }

  private end(): void {
    clearTimeout(this.burst);
    this.burst = undefined;
  }

  private send(): void {
    const { asked } = this;
    this.asked = undefined;
    // Another page is opening or open: the first tap of the burst has led there, and reporting a second one would log in or
    // pay again.
    const gone = this.stack.waiting > 0 || this.element.closest('.ion-page:is([inert], .ion-page-hidden)');
    if (asked && !gone) this.debounceClick.emit(asked);
  }
}
