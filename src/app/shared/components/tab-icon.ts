import { Component, input } from '@angular/core';

/** The picture of a main page. Both of its states are loaded at once, so that a tap never leaves a gap. */
@Component({
  selector: 'cc-tab-icon',
  template: `
    <img [src]="'assets/icon/tabs/icon_' + icon() + '_off.png'" alt="" [hidden]="on()" />
    <img [src]="'assets/icon/tabs/icon_' + icon() + '_on.png'" alt="" [hidden]="!on()" />
  `,
  styles: ':host { display: grid; }',
})
export class TabIconComponent {
  readonly icon = input.required<string>();
  readonly on = input.required<boolean>();
}
