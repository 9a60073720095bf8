import { Component, ElementRef, inject, input, output } from '@angular/core';
import { sameCode } from '../../core/helpers/numbers';
import type { Option } from '../../core/option';
import { dragToScroll } from './drag-to-scroll';

/** What is cut off at either end of the strip fades out. */
const FADED = 12;

/** A strip of options that is dragged sideways and brings the chosen one to its middle. */
@Component({
  selector: 'cc-scroll-menu',
  template: `
    @for (option of options(); track option.value; let index = $index) {
      <button type="button" class="chip" [class.on]="same(option.value, active())" (click)="tapped(index)">{{ option.name }}</button>
    }
  `,
  host: { class: 'strip' },
  styles: `
    :host {
      gap: 8px;
      padding: 6px 12px;
      /* What is cut off would read as one text with what stands beside it. */
      mask-image: linear-gradient(90deg, transparent, #000 ${FADED}px calc(100% - ${FADED}px), transparent);
    }
    .on {
      transform: scale(1.06);
    }
  `,
})
export class ScrollMenuComponent<V extends string | number> {
  readonly options = input<readonly Option<V>[]>([]);
  readonly active = input<V | null>();
  /** Widens the strip in the sum that finds its middle. */
  readonly offset = input(0);
  readonly select = output<V>();

  private readonly strip = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly same = sameCode;

  constructor() {
    dragToScroll(this.strip);
  }

  /** Centres an option, if that leaves the whole of it in sight; the strip never goes beyond its ends. */
  ionSlideTap(index: number, animate = true): void {
    const option = this.strip.children[index] as HTMLElement | undefined;
    if (!option) return;
    const start = option.offsetLeft - this.strip.offsetLeft;
    const room = this.strip.clientWidth;
    const centred = start + (option.offsetWidth - room - this.offset()) / 2;
    const left = Math.min(Math.max(centred, start + option.offsetWidth + FADED - room), start - FADED);
    this.strip.scrollTo({ left, behavior: animate ? 'smooth' : 'instant' });
  }

  protected tapped(index: number): void {
    this.select.emit(this.options()[index].value);
    this.ionSlideTap(index);
  }
}
