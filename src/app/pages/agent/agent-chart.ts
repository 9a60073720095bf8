/*
 * Shows the days of a team as a line or bar chart, with two buttons to switch the kind. The
 * drawing code is fetched only after the first render, and until it arrives the drawer signal
 * stays null and the buttons are left out. One effect joins the data, the drawer and the chosen
 * kind, so the order in which they come doesn't matter.
 */
import { Component, DestroyRef, ElementRef, afterNextRender, effect, inject, input, signal, viewChild } from '@angular/core';
import { loadCode, orReload } from '../../core/helpers/code';
import { isInUse } from '../../core/open-windows';
import type { TeamChart } from '../../services/agent.provider';
import type { ChartKind, teamChartDrawer } from './team-chart-drawer';

/** The days of a team. What draws them is large, so it comes after the figures. */
@Component({
  selector: 'agent-chart',
  template: `
    <div #area class="area"></div>
    @if (drawer() && teamChart()) {
      <!-- Over the drawn icons, which keys can't reach. -->
      <div class="kinds">
        @for (one of kinds; track one.kind) {
          <button
            type="button"
            [title]="one.title"
            [attr.aria-label]="one.title"
            [attr.aria-pressed]="(chosen() ?? 'line') === one.kind"
            (click)="chosen.set(one.kind)"
          ></button>
        }
      </div>
    }
  `,
  host: { class: 'card' },
  styles: `
    :host {
      position: relative;
      display: block;
      padding: 12px;
    }
    .area {
      height: 210px;
    }
    .kinds {
      position: absolute;
      top: 6px;
      right: 6px;
      display: flex;
    }
    button {
      width: 30px;
      height: 28px;
    }
  `,
})
export class AgentChartComponent {
  readonly teamChart = input<TeamChart | null>(null);
  protected readonly kinds: { kind: ChartKind; title: string }[] = [
    { kind: 'line', title: '折线图' },
    { kind: 'bar', title: '柱状图' },
  ];
  /**
   * Null until a button is pressed. The chart and the buttons then take it as 'line', but the
   * drawer still gets the null and highlights neither of its own icons.
   */
  protected readonly chosen = signal<ChartKind | null>(null);
  protected readonly drawer = signal<ReturnType<typeof teamChartDrawer> | null>(null);
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');

  constructor() {
    const destroyed = inject(DestroyRef);
    afterNextRender(() => {
      // Without its code the page stands all the same.
      void loadCode('team-chart', () => import('./team-chart-drawer')).then(
        ({ teamChartDrawer }) => {
          // The import can end after the component is gone; a chart made then would observe an
          // element nobody sees.
          if (destroyed.destroyed) return;
          const made = teamChartDrawer(this.area().nativeElement);
          // Ends the resize observer and the chart together with the component.
          destroyed.onDestroy(() => made.end());
          this.drawer.set(made);
        },
        (error) => orReload(error, () => isInUse(this.area().nativeElement)).catch(() => null),
      );
    });
    // Null data draws nothing and clears nothing: the last drawing stays, only the buttons go.
    effect(() => {
      const chart = this.teamChart();
      if (chart) this.drawer()?.draw(chart, this.chosen());
    });
  }
}
