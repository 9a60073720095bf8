import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { getMark6NumberColor } from '../../rules/chip/colors';
import type { DrawRow } from '../../store/open-code-list/draw-row';
import { OpenCodeComponent } from './open-code';

/** The numbers of a draw, each family's in its own way. */
@Component({
  selector: 'cc-drawn-codes',
  imports: [OpenCodeComponent],
  template: `
    @switch (draw().lotteryGroupID) {
      @case ('pcdd') {
        <pc-open-code [codes]="draw().codes" [status]="draw().codeStatus" />
      }
      @case ('pk10') {
        @for (code of draw().codes; track $index) {
          <span class="ball square" [class]="getCodeClassName(code)">{{ code }}</span>
        }
      }
      @case ('pk6') {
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
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.many]': 'draw().codes.length > 11' },
})
export class DrawnCodesComponent {
  readonly draw = input.required<Pick<DrawRow, 'lotteryGroupID' | 'codes'> & Partial<Pick<DrawRow, 'codeStatus'>>>();
  /** Shows the numbers of Mark Six in their colours. */
  readonly mark6Colors = input(false);
  /** The positions that matter; the others are hollow. */
  readonly indexs = input<readonly number[]>();

  protected getCodeClassName(code: string): string {
    return `dice${code}`;
  }

  protected pk6Bg(code: string): number {
    const car = Number(code);
    return car < 6 ? car : 6;
  }

  protected isBlank(index: number): boolean {
    return this.indexs()?.includes(index) === false;
  }

  protected colorOf(code: string): string | undefined {
    return this.mark6Colors() && this.draw().lotteryGroupID === 'mark6' ? getMark6NumberColor(code) : undefined;
  }
}
