/*
 * Renders each row as a titled card of word buttons and turns a tap into a pair of row and key
 * index. What is selected comes in with the rows, so a button lights up only once the parent hands
 * back a changed status.
 */
import { Component, input, output } from '@angular/core';
import type { KeyboardPlace, KeyboardRow } from './keyboard-row';

/** Codes that are words, and rows without tools. */
@Component({
  selector: 'new-game-keyboard-button',
  template: `
    @for (row of keyboardGroups(); track $index; let gIndex = $index) {
      <section class="card">
        <h2 class="h">{{ row.title }}</h2>
        <div>
          @for (key of row.keyboards; track $index) {
            <button
              type="button"
              class="key"
              [class.on]="key.status"
              [attr.aria-pressed]="key.status"
              (click)="toggleSingleKeyboard.emit({ gIndex, index: $index })"
            >
              {{ key.code }}
            </button>
          }
        </div>
      </section>
    }
  `,
  host: { class: 'stack' },
  styles: `
    .card {
      padding: 12px 16px;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
      margin-top: 10px;
    }
    button {
      min-width: 72px;
      height: 44px;
      padding: 0 12px;
      border-radius: var(--r-s);
      font-size: 16px;
    }
  `,
})
export class NewGameKeyboardButtonComponent {
  readonly keyboardGroups = input<readonly KeyboardRow[]>([]);
  /**
   * The third key of the first row gives { gIndex: 0, index: 2 }, which the parent must apply to
   * the same order of rows.
   */
  readonly toggleSingleKeyboard = output<KeyboardPlace>();
}
