import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, afterNextRender, inject, input, viewChild } from '@angular/core';

/** Below the draws of every trend table. */
const STATISTIC_ROWS = 4;

/** Joins the hits of a trend table, one per draw. It lies over the table, beneath the marks of the hits. */
@Component({
  selector: 'cc-trend-line',
  template: '<svg #surface><polyline fill="none" stroke-width="1" stroke-linejoin="round" [attr.stroke]="color()" /></svg>',
  changeDetection: ChangeDetectionStrategy.OnPush,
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
    const table = this.targetEl();
    const hits = [...table.querySelectorAll<HTMLTableCellElement>('.c')].slice(0, this.length() - STATISTIC_ROWS - 1);
    if (!hits.length) return;
    const { left, top, width, height } = table.getBoundingClientRect();
    // The columns of one row stand for those of all: cells out of sight have no place yet.
    const columns = [...hits[0].parentElement!.children].map((cell) => cell.getBoundingClientRect());
    const rows = hits.map((hit) => hit.parentElement!.getBoundingClientRect());
    const points = hits.map(({ cellIndex }, index) => {
      const column = columns[cellIndex];
      const row = rows[index];
      return [column.left - left + column.width / 2, row.top - top + row.height / 2].join();
    });
    const surface = this.surface().nativeElement;
    surface.setAttribute('width', String(width));
    surface.setAttribute('height', String(Math.max(0, height - STATISTIC_ROWS * rows[0].height)));
    surface.firstElementChild!.setAttribute('points', points.join(' '));
  }
}
