/*
 * Shows one code as a ball, handing its width to the styles as `--size`.
 */
import { Component, input } from '@angular/core';

@Component({
  selector: 'cc-order-code',
  template: '<span class="ball" [style.--size.px]="width()" [style.font-size.px]="fontSize()">{{ code() }}</span>',
})
export class OrderCodeComponent {
  readonly code = input('');
  readonly width = input(22);
  readonly fontSize = input(10);
}
