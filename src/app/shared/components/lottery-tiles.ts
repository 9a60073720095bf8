import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import type { Lottery } from '../../services/lottery.provider';

/** Lotteries side by side, to be tapped. */
@Component({
  selector: 'cc-lottery-tiles',
  template: `
    @for (lottery of lotteries(); track lottery.lotteryID) {
      <button type="button" (click)="choose.emit(lottery)">
        <span class="picture">
          <img [src]="picture()(lottery)" [class.wide]="lottery.casinoPfCode" alt="" loading="lazy" />
          @if (chips()(lottery)) {
            <img class="sign" src="assets/imgs/cty/fd_game_sign.png" alt="" />
          }
        </span>
        {{ lottery.lotteryName }}
      </button>
    }
  `,
  styleUrl: './lottery-tiles.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LotteryTilesComponent {
  readonly lotteries = input.required<readonly Lottery[]>();
  readonly picture = input<(lottery: Lottery) => string>(({ imgURL }) => imgURL);
  /** Which lotteries carry the mark of chip play. */
  readonly chips = input<(lottery: Lottery) => boolean>(() => false);
  readonly choose = output<Lottery>();
}
