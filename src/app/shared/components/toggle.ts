/*
 * Keeps no state of its own: the knob's place follows `aria-checked` through the styles, so the
 * picture and what a screen reader is told can't differ. As long as the holder passes no new
 * `checked`, a tap leaves the switch where it was.
 */
import { Component, input, output } from '@angular/core';

/** A switch that shows what the store holds; a tap only asks for the change. */
@Component({
  selector: 'cc-toggle',
  template:
    '<button type="button" role="switch" [attr.aria-checked]="checked()" [attr.aria-label]="label()" (click)="toggle.emit()"><i></i></button>',
  styles: `
    button {
      display: grid;
      align-items: center;
      width: 52px;
      height: 44px;
    }
    button::before,
    i {
      grid-area: 1 / 1;
      border-radius: 14px;
      transition: 0.2s;
    }
    button::before {
      content: '';
      height: 28px;
      background: var(--picture);
    }
    i {
      width: 24px;
      height: 24px;
      margin-left: 2px;
      background: #fff;
      box-shadow: 0 1px 4px rgb(0 0 0 / 20%);
    }
    button[aria-checked='true']::before {
      background: var(--brand);
    }
    button[aria-checked='true'] i {
      transform: translateX(24px);
    }
  `,
})
export class ToggleComponent {
  readonly checked = input(false);
  readonly label = input('');
  /**
   * Carries no value: the holder works out the new state from what it passed as `checked`.
   */
  readonly toggle = output();
}
