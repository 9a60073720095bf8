import { Component, DestroyRef, ElementRef, afterNextRender, inject, input, viewChild } from '@angular/core';

/** Below the draws of every trend table. */
const STATISTIC_ROWS = 4;

/** Joins the hits of a trend table, one per draw. It lies over the table, beneath the marks of the hits. */
@Component({
  selector: 'cc-trend-line',
  template: '<svg #surface><polyline fill="none" stroke-width="1" stroke-linejoin="round" [attr.stroke]="color()" /></svg>',
  styles: `
    :host {
      position: absolute;
      z-index: -1;
      top: 0;
      left: 0;
      pointer-events: none;
    }
    svg {
      display: block;
    }
  `,
})
export class TrendLineComponent {
  /** Its hits are marked with the class "c". */
  readonly targetEl = input.required<HTMLElement>();
  readonly color = input.required<string>();
  /** The table's rows, a header and the statistics counted in. */
  readonly length = input.required<number>();
  private readonly surface = viewChild.required<ElementRef<SVGSVGElement>>('surface');

  constructor() {
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      // Tells the size once it is known: a table may be filled while its tab is hidden.
      const sizes = new ResizeObserver(() => this.draw());
      sizes.observe(this.targetEl());
      destroyed.onDestroy(() => sizes.disconnect());
    });
  }

  private draw(): void {
    const hits = [...this.targetEl().querySelectorAll('.c')].slice(0, this.length() - STATISTIC_ROWS - 1);
    if (!hits.length) return;
    const table = this.targetEl().getBoundingClientRect();
    const cells = hits.map((hit) => hit.getBoundingClientRect());
    const points = cells.map(({ left, top, width, height }) => [left - table.left + width / 2, top - table.top + height / 2].join());
    const surface = this.surface().nativeElement;
    surface.setAttribute('width', String(table.width));
    surface.setAttribute('height', String(Math.max(0, table.height - STATISTIC_ROWS * cells[0].height)));
    surface.firstElementChild!.setAttribute('points', points.join(' '));
  }
}
