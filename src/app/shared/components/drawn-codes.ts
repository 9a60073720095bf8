/*
 * Draws the codes of one draw in the look that the family of its lottery group asks for: a sum,
 * dice squares, car pictures or, for any other look, round balls. Only the balls use `mark6Colors`
 * and `indexs`. More than eleven codes put the class `many` on the host for the stylesheet.
 */
import { Component, computed, input } from '@angular/core';
import { getMark6NumberColor } from '../../rules/chip/colors';
import { familyOf } from '../../rules/families';
import type { DrawRow } from '../../store/open-code-list/draw-row';
import { OpenCodeComponent } from './open-code';

/** The numbers of a draw, each family's in its own way. */
@Component({
  selector: 'cc-drawn-codes',
  imports: [OpenCodeComponent],
  template: `
    @switch (look()) {
      @case ('sum') {
        <pc-open-code [codes]="draw().codes" [status]="draw().codeStatus" />
      }
      @case ('squares') {
        @for (code of draw().codes; track $index) {
          <span class="ball square" [class]="getCodeClassName(code)">{{ code }}</span>
        }
      }
      @case ('cars') {
        @for (code of draw().codes; track $index) {
          <img [src]="'assets/imgs/game/pk6_' + pk6Bg(code) + '.png'" [alt]="code" />
        }
      }
      @default {
        @for (code of draw().codes; track $index) {
          <span class="ball" [class.blank]="isBlank($index)" [style.--ball]="colorOf(code)">{{ code }}</span>
        }
      }
    }
  `,
  styleUrl: './drawn-codes.scss',
  host: { '[class.many]': 'draw().codes.length > 11' },
})
export class DrawnCodesComponent {
  /**
   * `codeStatus` may be left out; only the 'sum' look reads it.
   */
  readonly draw = input.required<Pick<DrawRow, 'lotteryGroupID' | 'codes'> & Partial<Pick<DrawRow, 'codeStatus'>>>();
  /** Shows the numbers of Mark Six in their colours. */
  readonly mark6Colors = input(false);
  /** The positions that matter; the others are hollow. */
  readonly indexs = input<readonly number[]>();

  protected readonly look = computed(() => familyOf(this.draw().lotteryGroupID).look);

  protected getCodeClassName(code: string): string {
    return `dice${code}`;
  }

  protected pk6Bg(code: string): number {
    const car = Number(code);
    // From 6 up all codes share one picture: "03" gives `pk6_3.png`, "9" gives `pk6_6.png`. The
    // true code stays in the `alt` text.
    return car < 6 ? car : 6;
  }

  protected isBlank(index: number): boolean {
    // Compared with false because without `indexs` the result is undefined, and then no ball is
    // hollow. With [0, 2] the ball at 1 is hollow; an empty list makes all of them so.
    return this.indexs()?.includes(index) === false;
  }

  protected colorOf(code: string): string | undefined {
    // Undefined leaves `--ball` unset on the element, so the colour is up to the stylesheet.
    return this.mark6Colors() && this.look() === 'coloured' ? getMark6NumberColor(code) : undefined;
  }
}
