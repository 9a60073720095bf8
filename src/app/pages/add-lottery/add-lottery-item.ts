/*
 * Draws one group of lotteries as a heading and a card of toggle buttons. The group comes in
 * through an input, and a press sends the pressed lottery out through an output; nothing is
 * toggled here. The check mark and aria-pressed both follow isChecked, so they change only once
 * the parent passes in a group where it has changed.
 */
import { Component, input, output } from '@angular/core';
import { IconComponent } from '../../shared/components/icon';
import type { CheckableLottery } from '../../store/lottery/actions';
import type { EnabledLotteryGroup } from '../../store/lottery/selectors';

/** A group of lotteries, the chosen ones with a check mark. */
@Component({
  selector: 'add-lottery-item',
  imports: [IconComponent],
  template: `
    <h2 class="s muted">{{ item().lotteryGroupName }}</h2>
    <div class="card rows">
      @for (lottery of item().lotteries; track trackByLottery(lottery)) {
        <button type="button" class="link-row" [attr.aria-pressed]="lottery.isChecked" (click)="handleCheckLottery(lottery)">
          <img [src]="lottery.imgURL" alt="" loading="lazy" />
          <span class="grow">{{ lottery.lotteryName }}</span>
          @if (lottery.isChecked) {
            <cc-icon name="check" />
          }
        </button>
      }
    </div>
  `,
  styles: `
    h2 {
      margin: 4px 16px 8px;
    }
    button {
      padding: 6px 0;
    }
    img {
      width: 32px;
      height: 32px;
      border-radius: 10px;
      object-fit: cover;
      background: var(--quiet);
    }
    cc-icon {
      color: var(--brand-text);
    }
  `,
})
export class AddLotteryItemComponent {
  readonly item = input.required<EnabledLotteryGroup>();
  readonly checkLottery = output<CheckableLottery>();

  /**
   * Rows are matched by lotteryID, so a group that comes in with new objects after a toggle keeps
   * its buttons and images in the DOM.
   */
  protected trackByLottery({ lotteryID }: CheckableLottery): string {
    return lotteryID;
  }

  protected handleCheckLottery(lottery: CheckableLottery): void {
    this.checkLottery.emit(lottery);
  }
}
