import { Directive, DoCheck, ElementRef, inject } from '@angular/core';

/** A text area that grows with its text, also when the phone is turned, and shrinks when the page empties it. */
@Directive({ selector: 'textarea[app-textarea]', host: { '(focus)': 'grow()', '(input)': 'grow()', '(window:resize)': 'grow()' } })
export class TextareaDirective implements DoCheck {
  private readonly area = inject<ElementRef<HTMLTextAreaElement>>(ElementRef).nativeElement;
  private fitted?: string;

  ngDoCheck(): void {
    if (this.area.value !== this.fitted) this.grow();
  }

  protected grow(): void {
    // Nothing can be measured on a hidden page.
    if (!this.area.scrollHeight) return;
    this.fitted = this.area.value;
    const { style } = this.area;
    // While it is measured it keeps its room: what scrolls above it would lose its place.
    style.marginBottom = `${this.area.offsetHeight}px`;
    style.height = 'auto';
    style.height = `${this.area.scrollHeight + 2}px`;
    style.marginBottom = '';
  }
}
