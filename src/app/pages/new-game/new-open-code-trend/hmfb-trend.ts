/*
 * Draws the same rows twice, as a list of issue numbers and as a table of codes whose hits carry
 * the class "c". One method names the class of a row for both, which keeps the two parts alike.
 * The component's own element is open to its parent, which needs it to lay a line over the hits.
 */
import { Component, ElementRef, computed, inject, input } from '@angular/core';
import type { TrendRow } from '../../../store/open-code-trend/trend-table';

const SCREEN_COLUMNS = 10;

/** Where each code was drawn, and how often at once. Ten columns fill the screen, more are scrolled to. */
@Component({
  selector: 'hmfb-trend',
  template: `
    <div class="issues">
      @for (row of trands(); track row.subIssueNO) {
        <div [class]="kindOf(row)">{{ row.subIssueNO }}</div>
      }
    </div>
    <table [style.--color]="color()">
      @for (row of trands(); track row.subIssueNO) {
        <tr [class]="kindOf(row)">
          @for (cell of row.trends; track $index) {
            <td [class.c]="cell.isTarget">
              {{ cell.code }}
              @if ((cell.num ?? 0) > 1) {
                <sup>{{ cell.num }}</sup>
              }
            </td>
          }
        </tr>
      }
    </table>
  `,
  styleUrl: './trend-table.scss',
  host: { '[style.--screens]': 'screens()' },
})
export class HmfbTrendComponent {
  readonly trands = input.required<readonly TrendRow[]>();
  readonly color = input.required<string>();
  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Counted from the first row: 10 cells give 1, 25 give 2.5, and an empty table still gives 1.
   */
  protected readonly screens = computed(() => Math.max(1, (this.trands()[0]?.trends.length ?? 0) / SCREEN_COLUMNS));

  protected kindOf({ openCode, subIssueNO }: TrendRow): string {
    // Without an openCode the subIssueNO itself becomes the class; 'codes' steps in when that is
    // null or undefined, not when it is an empty string.
    return openCode ? 'draw' : (subIssueNO ?? 'codes');
  }
}
