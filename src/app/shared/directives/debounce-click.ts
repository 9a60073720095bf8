import { Directive, OnDestroy, output } from '@angular/core';

/** A burst of taps counts once, 300 ms after the last. */
@Directive({ selector: '[app-debounce-click]', host: { '(click)': 'tapped($event)' } })
export class DebounceClickDirective implements OnDestroy {
  readonly debounceClick = output<MouseEvent>();
  private timer?: ReturnType<typeof setTimeout>;

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  protected tapped(event: MouseEvent): void {
    event.preventDefault();
    event.stopPropagation();
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.debounceClick.emit(event), 300);
  }
}
