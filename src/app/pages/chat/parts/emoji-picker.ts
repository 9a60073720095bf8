/*
 * Lays the emoji out in pages of a six-column grid inside a strip that scrolls sideways, with a
 * row of dots beneath. A tap emits the emoji through `setEmojiValue` and changes nothing here,
 * while scrolling the strip sets `shown`, which decides the dot that is lit.
 */
import { Component, ElementRef, afterNextRender, inject, input, output, signal } from '@angular/core';
import { EmojiProvider } from './emoji.provider';

/** Pages of emoji, moved sideways. */
@Component({
  selector: 'emoji-picker',
  template: `
    <div class="strip slides" (scroll)="turned($event)">
      @for (page of pages; track $index) {
        <div class="page">
          @for (emoji of page; track $index) {
            <button type="button" (click)="setEmojiValue.emit(emoji)">{{ emoji }}</button>
          }
        </div>
      }
    </div>
    <div class="dots" aria-hidden="true">
      @for (page of pages; track $index) {
        <i [class.on]="$index === shown()"></i>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 8px 0 12px;
      border-top: 1px solid var(--line);
    }
    .page {
      display: grid;
      grid-template-columns: repeat(6, 1fr);
    }
    button {
      height: 44px;
      font-size: 26px;
      line-height: 44px;
    }
    .dots {
      display: flex;
      justify-content: center;
      gap: 6px;
      padding-top: 8px;
    }
    i {
      width: 6px;
      height: 6px;
      border-radius: 50%;
      background: var(--line);
    }
    .on {
      background: var(--text-3);
    }
  `,
})
export class EmojiPickerComponent {
  /** On the way here, the Tab key would meet the text field, which closes this. */
  readonly byKeys = input(false);
  readonly setEmojiValue = output<string>();
  protected readonly pages = EmojiProvider.getEmojis();
  protected readonly shown = signal(0);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The buttons do not exist yet in the constructor, so the focus waits for the first render.
    // `byKeys` is read just that once: changing it later moves no focus. `preventScroll` keeps the
    // browser from scrolling to the focused button.
    afterNextRender(() => this.byKeys() && host.querySelector('button')?.focus({ preventScroll: true }));
  }

  protected turned({ target }: Event): void {
    const { scrollLeft, clientWidth } = target as HTMLElement;
    // The dot changes halfway between two pages: at a width of 360, a `scrollLeft` of 170 gives
    // page 0 and 190 gives page 1.
    this.shown.set(Math.round(scrollLeft / clientWidth));
  }
}
