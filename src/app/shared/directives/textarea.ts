import { Directive, ElementRef, inject } from '@angular/core';

/** A text area that grows with its text. */
@Directive({ selector: 'textarea[app-textarea]', host: { '(focus)': 'grow()', '(input)': 'grow()' } })
export class TextareaDirective {
  private readonly area = inject<ElementRef<HTMLTextAreaElement>>(ElementRef).nativeElement;

  protected grow(): void {
    this.area.style.height = 'auto';
    this.area.style.height = `${this.area.scrollHeight + 2}px`;
  }
}
