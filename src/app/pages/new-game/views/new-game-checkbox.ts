/*
 * Draws one checkbox for each position in the list and reports a tap as an index with the code it
 * should get. It keeps no state: a tick changes only when the parent passes a list with the new
 * code.
 */
import { Component, input, output } from '@angular/core';
import { CheckComponent } from '../../../shared/components/check';

/** The positions of the draw that a bet is compared with. */
@Component({
  selector: 'new-game-checkbox',
  imports: [CheckComponent],
  template: `
    @for (position of subIDs(); track $index) {
      <button
        type="button"
        role="checkbox"
        [class.on]="position.code === 1"
        [attr.aria-checked]="position.code === 1"
        (click)="changeSubID.emit({ i: $index, result: position.code === 1 ? 0 : 1 })"
      >
        <cc-check [on]="position.code === 1" />{{ position.name }}
      </button>
    }
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(5, 1fr);
      margin: 0 12px 12px;
      padding: 4px 8px;
    }
    button {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 4px;
      height: 44px;
      font-size: 13px;
    }
    .on {
      font-weight: 600;
      color: var(--brand-text);
    }
  `,
})
export class NewGameCheckboxComponent {
  /**
   * Code 1 alone counts as ticked; a tap on any other code asks for 1, and a tap on 1 asks for 0.
   */
  readonly subIDs = input<readonly { code: number; name: string }[]>([]);
  readonly changeSubID = output<{ i: number; result: 0 | 1 }>();
}
