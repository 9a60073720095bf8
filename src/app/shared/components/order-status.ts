import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import type { Option } from '../../store/master/option-tables';

@Component({
  selector: 'cc-order-status',
  template: `
    <div class="segments myTrans menu_box" role="tablist">
      @for (option of orderStatusList(); track option.value) {
        <button type="button" role="tab" [attr.aria-selected]="option.value === orderStatus()" (click)="choose(option.value)">
          {{ option.name }}
        </button>
      }
    </div>
  `,
  styleUrl: './segments.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrderStatusComponent {
  readonly orderStatus = input<number>();
  readonly orderStatusList = input<readonly Option<number>[]>([]);
  readonly change = output<number>();

  protected choose(value: number): void {
    if (value !== this.orderStatus()) this.change.emit(value);
  }
}
