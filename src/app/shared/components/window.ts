import { Component, input } from '@angular/core';
import { IconComponent } from './icon';
import { leaving } from './page';

/** All that a page shows which opens as a window over another one: a card in the middle, with a button that closes it. */
@Component({
  selector: 'cc-window',
  imports: [IconComponent],
  template: `
    <button type="button" class="tap" aria-label="关闭" (click)="close()"><cc-icon name="close" /></button>
    <ng-content />
  `,
  host: { class: 'card', role: 'dialog', '[attr.aria-label]': 'label()' },
  styles: `
    :host {
      position: relative;
      flex: none;
      width: min(320px, 88%);
      padding: 20px 16px;
      border-radius: 16px;
    }
    button {
      position: absolute;
      z-index: 1;
      top: 4px;
      right: 4px;
      color: var(--mark, var(--text-3));
    }
  `,
})
export class WindowComponent {
  readonly label = input.required<string>();
  protected readonly close = leaving();
}
