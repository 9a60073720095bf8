/*
 * Lists draws in a card, each with its issue number and its numbers, and sets off the first one
 * with a tag and a tinted background. The load state above gets the same rows; while there are
 * none, it stands alone and no card is drawn.
 */
import { Component, input } from '@angular/core';
import type { DrawRow } from '../../store/open-code-list/draw-row';
import { DrawnCodesComponent } from './drawn-codes';
import { LoadStateComponent } from './load-state';

/** The draws of one lottery, newest first. */
@Component({
  selector: 'cc-draw-history',
  imports: [DrawnCodesComponent, LoadStateComponent],
  template: `
    <cc-load-state of="openCodeDetail" [rows]="draws()" />
    @if (draws().length) {
      <div class="stack">
        <div class="card rows">
          @for (draw of draws(); track draw.issueNO; let newest = $first) {
            <div class="item" [class.newest]="newest">
              <div class="row">
                <span class="s muted">第{{ draw.issueNO }}期</span>
                @if (newest) {
                  <span class="tag">最新</span>
                }
              </div>
              <cc-drawn-codes [draw]="draw" [mark6Colors]="mark6Colors()" />
            </div>
          }
        </div>
      </div>
    }
  `,
  styles: `
    .item {
      gap: 8px;
    }
    .newest {
      margin: 0 -16px;
      padding: 14px 16px;
      width: auto;
      border-radius: var(--r) var(--r) 0 0;
      background: var(--brand-soft);
    }
    .tag {
      color: #fff;
      background: var(--brand);
    }
  `,
})
export class DrawHistoryComponent {
  /**
   * Not sorted here: whichever row comes first is marked as the newest. Rows are tracked by
   * `issueNO`, which should therefore be unique within the list.
   */
  readonly draws = input.required<readonly DrawRow[]>();
  /**
   * Handed on to each row, where it only matters for families with the 'coloured' look.
   */
  readonly mark6Colors = input(false);
}
