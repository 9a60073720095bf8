import { Component, input } from '@angular/core';
import { IconComponent } from './icon';

/** A round mark, on or off: a picture of the state. The row takes the tap, and says what it is: `role="checkbox"`. */
@Component({
  selector: 'cc-check',
  imports: [IconComponent],
  template: '<cc-icon name="check" size="14" />',
  host: { 'aria-hidden': 'true', '[class.on]': 'on()' },
  styles: `
    :host {
      display: inline-grid;
      flex: none;
      place-items: center;
      width: 22px;
      height: 22px;
      border: 1.5px solid var(--text-3);
      border-radius: 50%;
      color: transparent;
      transition: background 0.15s;
    }
    :host(.on) {
      border-color: var(--brand);
      color: #fff;
      background: var(--brand);
    }
  `,
})
export class CheckComponent {
  readonly on = input(false);
}
