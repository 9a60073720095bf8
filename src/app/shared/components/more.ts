import { Component, ElementRef, afterRenderEffect, computed, input, signal, viewChild } from '@angular/core';
import { whenNear } from './when-near';

const PORTION = 100;

/**
 * The end of a list that came in one piece: says how many of its rows are drawn, and draws more when the member gets near.
 * Thousands at once would stop a cheap phone for many seconds.
 */
@Component({
  selector: 'cc-more',
  template: '@if (goesOn()) { <i #end></i> }',
  styles: `
    :host {
      display: contents;
    }
    i {
      grid-column: 1 / -1;
      height: 1px;
    }
  `,
})
export class MoreComponent {
  readonly of = input.required<readonly unknown[] | null | undefined>();
  readonly drawn = signal(PORTION);
  protected readonly goesOn = computed(() => this.drawn() < (this.of()?.length ?? 0));
  private readonly end = viewChild<ElementRef<HTMLElement>>('end');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const [end, drawn] = [this.end(), this.drawn()];
      if (!end) return;
      onCleanup(whenNear(end, '1200px', (near) => near && this.drawn.set(drawn + PORTION)));
    });
  }
}
