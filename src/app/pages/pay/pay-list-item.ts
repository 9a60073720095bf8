import { Component, input, output } from '@angular/core';
import { times } from '../../core/helpers/numbers';
import type { PayType } from '../../services/pay.provider';
import { IconComponent } from '../../shared/components/icon';

@Component({
  selector: 'pay-list-item',
  imports: [IconComponent],
  template: `
    @for (method of payList(); track $index) {
      <button type="button" class="row" (click)="selectPayType.emit($index)">
        <img [src]="'assets/imgs/pay-type/' + method.payTypeGroupID + '.png'" alt="" />
        <span class="grow">{{ method.pfName }}</span>
        @if (method.extraAmount) {
          <span class="tag win">&nbsp;&nbsp;送 {{ times(method.extraAmount, 100) }}%</span>
        }
        <cc-icon name="forward" />
      </button>
    }
  `,
  styles: `
    button {
      width: 100%;
      height: 55px;
      padding: 0 16px 0 24px;
      border-top: 1px solid var(--line);
      text-align: left;
    }
    /* Three lines of a long name fit into the row. */
    .grow {
      font-size: 14px;
      line-height: 17px;
      max-height: 100%;
      overflow: clip;
    }
    img {
      width: 24px;
      height: 24px;
    }
    cc-icon {
      width: 16px;
      height: 16px;
      color: var(--text-3);
    }
  `,
})
export class PayListItemComponent {
  readonly payList = input.required<readonly PayType[]>();
  readonly selectPayType = output<number>();
  protected readonly times = times;
}
