/*
 * Draws each row's codes and the cells that follow from them, then a line through the cells marked
 * "c". A row without a subIssueNO shows its openCode as plain text and takes it as its class. The
 * line sits in a loop over one array, tracked by identity: new rows build a new line, which would
 * otherwise redraw only when the table changes its size.
 */
import { Component, computed, input } from '@angular/core';
import { splitCodes } from '../../../core/helpers/draw-codes';
import type { TrendRow } from '../../../store/open-code-trend/trend-table';
import { TrendLineComponent } from './trend-line';

const RACING_CARS = 10;

/** Dragon, tiger or tie of two positions, joined by a line. */
@Component({
  selector: 'new-font-single-unit',
  imports: [TrendLineComponent],
  template: `
    <table #table [style.--color]="color()">
      @for (row of trands(); track row.subIssueNO ?? row.openCode) {
        <tr [class]="row.subIssueNO ? 'draw' : row.openCode">
          <th>{{ row.subIssueNO }}</th>
          <td class="numbers" [class.racing]="racing()">
            @if (row.subIssueNO) {
              @for (number of splitCodes(row.openCode); track $index) {
                <b [class.compared]="ranges().includes($index)">{{ number }}</b>
              }
            } @else {
              {{ row.openCode }}
            }
          </td>
          @for (cell of row.trends; track $index) {
            <td [class.c]="cell.isTarget">{{ cell.code }}</td>
          }
        </tr>
      }
    </table>
    @for (rows of [trands()]; track rows) {
      <cc-trend-line [targetEl]="table" [color]="color()" [length]="rows.length + 1" />
    }
  `,
  styleUrl: './trend-table.scss',
  host: { '[class.wide]': 'racing()' },
})
export class NewFontSingleUnitComponent {
  readonly trands = input.required<readonly TrendRow[]>();
  /**
   * Places in the split openCode, counted from zero: [0, 9] marks the first and the tenth number.
   */
  readonly ranges = input.required<readonly number[]>();
  readonly color = input.required<string>();
  /**
   * The first row decides for the whole table, its host's width included.
   */
  protected readonly racing = computed(() => splitCodes(this.trands()[0]?.openCode).length === RACING_CARS);
  /**
   * A template reaches only members of its class, so the imported function is held here.
   */
  protected readonly splitCodes = splitCodes;
}
