/*
 * Puts a line behind the hits of a code table, which hands over its own element to be measured.
 * The host is the line's positioned ancestor, and its isolation keeps the line's negative z-index
 * from sinking beneath the page.
 */
import { Component, input } from '@angular/core';
import type { TrendRow } from '../../../store/open-code-trend/trend-table';
import { HmfbTrendComponent } from './hmfb-trend';
import { TrendLineComponent } from './trend-line';

/** Where the codes of a single position were drawn, joined by a line. */
@Component({
  selector: 'new-single-unit',
  imports: [HmfbTrendComponent, TrendLineComponent],
  template: `
    <hmfb-trend #codes [trands]="trands()" [color]="color()" />
    @for (rows of [trands()]; track rows) {
      <cc-trend-line [targetEl]="codes.host" [color]="color()" [length]="rows.length" />
    }
  `,
  styles: ':host { display: block; position: relative; isolation: isolate; }',
})
export class NewSingleUnitComponent {
  /**
   * The header is among these rows, so their count goes to the line unchanged: 35 rows less 4
   * statistics and 1 header leave 30 hits.
   */
  readonly trands = input.required<readonly TrendRow[]>();
  readonly color = input.required<string>();
}
