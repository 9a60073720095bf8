import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';

/**
 * A burst of taps counts once, 300 ms after the last. A finger that comes down elsewhere ends the wait: it must not
 * change any more what was asked for.
 */
@Directive({ selector: '[app-debounce-click]', host: { '(click)': 'tapped($event)' } })
export class DebounceClickDirective implements OnDestroy {
  readonly debounceClick = output<MouseEvent>();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private endWait?: () => void;

  ngOnDestroy(): void {
    this.endWait?.();
  }

  protected tapped(event: MouseEvent): void {
    event.preventDefault();
    event.stopPropagation();
    this.endWait?.();
    const emit = () => {
      this.endWait?.();
      // Whoever has gone back meanwhile sends nothing, though the page may still be sliding away.
      if (!this.element.closest('.ion-page[inert]')) this.debounceClick.emit(event);
    };
    const elsewhere = ({ target }: Event) => {
      if (!this.element.contains(target as Node)) emit();
    };
    const timer = setTimeout(emit, 300);
    document.addEventListener('pointerdown', elsewhere, { capture: true });
    this.endWait = () => {
      clearTimeout(timer);
      document.removeEventListener('pointerdown', elsewhere, { capture: true });
    };
  }
}
