import { Component, input, signal } from '@angular/core';
import { IconComponent } from '../../shared/components/icon';

/** Methods of one kind, folded away until they are wanted. */
@Component({
  selector: 'pay-list-group',
  imports: [IconComponent],
  template: `
    <button type="button" class="row" [attr.aria-expanded]="select()" (click)="handleShowDetail()">
      <img [src]="'assets/imgs/pay-type/' + iconName() + '.png'" alt="" />
      <span class="grow cut">{{ name() }}</span>
      <cc-icon name="down" [class.open]="select()" />
    </button>
    <div class="rows" [inert]="!select()" [style.height.px]="select() ? 55 * length() : 0"><ng-content /></div>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      padding: 0;
      overflow: hidden;
    }
    button {
      width: 100%;
      height: 56px;
      padding: 0 16px;
      font-weight: 600;
      text-align: left;
    }
    img {
      width: 28px;
      height: 28px;
    }
    cc-icon {
      width: 18px;
      height: 18px;
      color: var(--text-3);
      transition: rotate 0.7s;
    }
    .open {
      rotate: 180deg;
    }
    .rows {
      padding: 0;
      overflow: hidden;
      transition: height 0.7s;
    }
  `,
})
export class PayListGroupComponent {
  readonly name = input.required<string>();
  readonly iconName = input.required<string | number>();
  /** How many methods there are. */
  readonly length = input.required<number>();
  protected readonly select = signal(false);

  protected handleShowDetail(): void {
    this.select.update((open) => !open);
  }
}
