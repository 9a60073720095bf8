import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';
import { PageStack } from '../../core/nav/page-stack';

/**
 * A burst of taps counts once, 300 ms after the last. A finger that comes down elsewhere ends the wait: it must not
 * change any more what was asked for. Whoever goes back meanwhile asks for nothing.
 */
@Directive({ selector: '[app-debounce-click]', host: { '(click)': 'tapped($event)' } })
export class DebounceClickDirective implements OnDestroy {
  readonly debounceClick = output<MouseEvent>();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly stack = inject(PageStack);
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
      // Another page is coming, or has come: its first tap did that, and a second one would log in or pay again.
      const gone = this.stack.waiting > 0 || this.element.closest('.ion-page:is([inert], .ion-page-hidden)');
      if (!gone) this.debounceClick.emit(event);
    };
    const elsewhere = ({ target }: Event) => {
      if (this.element.contains(target as Node)) return;
      if ((target as Element).closest('[aria-label="返回"]')) this.endWait?.();
      else emit();
    };
    const timer = setTimeout(emit, 300);
    document.addEventListener('pointerdown', elsewhere, { capture: true });
    this.endWait = () => {
      clearTimeout(timer);
      document.removeEventListener('pointerdown', elsewhere, { capture: true });
    };
  }
}
