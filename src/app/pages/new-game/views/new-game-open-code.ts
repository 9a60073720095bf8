/*
 * Lists draws with their issue numbers and codes and, where a draw has a shape, its value framed
 * in the shape's colour. The parent's flag decides whether the panel exists at all.
 */
import { Component, computed, input } from '@angular/core';
import { splitCodes } from '../../../core/helpers/draw-codes';
import { DrawnCodesComponent } from '../../../shared/components/drawn-codes';
import type { RecentDraw } from '../../../store/issue-info/selectors';
import type { ShapedOpenCodes } from '../../../store/open-code-trend/shaped-open-codes';

/** The recent draws, newest first, with what their numbers are for the play on screen. */
@Component({
  selector: 'new-game-open-code',
  imports: [DrawnCodesComponent],
  template: `
    @if (showOpenCodesState()) {
      <div class="panel">
        <div class="draws">
          @for (draw of draws(); track draw.issueNO) {
            <div class="row">
              <span class="s muted">{{ draw.issueNO }}期：</span>
              <cc-drawn-codes class="recent" [mark6Colors]="true" [draw]="draw" [indexs]="openCodes()?.indexs" />
              @if (draw.shape; as shape) {
                <b class="s" [style.border-color]="shape.color">{{ shape.value }}</b>
              }
            </div>
          }
        </div>
      </div>
    }
  `,
  styleUrl: './new-game-open-code.scss',
})
export class NewGameOpenCodeComponent {
  readonly showOpenCodesState = input(false);
  /**
   * The order is kept as it comes, and issueNO is the track key, so it must be unique within the
   * list.
   */
  readonly openCodes = input<ShapedOpenCodes | null>();

  /**
   * Missing openCodes give an empty list. Codes that come with a draw are used, even an empty
   * array; only null or undefined falls back to splitCodes.
   */
  protected readonly draws = computed(() =>
    (this.openCodes()?.openCodes ?? []).map((draw: ShapedOpenCodes['openCodes'][number] & Pick<RecentDraw, 'codes'>) => ({
      ...draw,
      codes: draw.codes ?? splitCodes(draw.openCode),
    })),
  );
}
