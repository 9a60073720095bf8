import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, effect, inject, input } from '@angular/core';
import { loadCode } from '../../core/helpers/code';
import type { TeamChart } from '../../services/agent.provider';

/** The days of a team. What draws them is large, so it comes after the figures. */
@Component({
  selector: 'agent-chart',
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'card' },
  styles: ':host { display: block; box-sizing: content-box; height: 210px; padding: 12px; }',
})
export class AgentChartComponent {
  readonly teamChart = input<TeamChart | null>(null);

  constructor() {
    const area = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const destroyed = inject(DestroyRef);
    // Without its code the page stands all the same.
    const drawer = loadCode(() => import('./team-chart-drawer')).then(
      ({ teamChartDrawer }) => {
        if (destroyed.destroyed) return null;
        const made = teamChartDrawer(area);
        destroyed.onDestroy(() => made.end());
        return made;
      },
      () => null,
    );
    effect(() => {
      const chart = this.teamChart();
      if (chart) void drawer.then((made) => made?.draw(chart));
    });
  }
}
