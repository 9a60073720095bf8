/*
 * Offers a text input for a positive whole number. Each input event keeps the raw text here and
 * emits the number read from it, or null, which the parent may hand back through value. Text and
 * number are kept apart so that 05 can stay in the field although its count is null.
 */
import { Component, input, output } from '@angular/core';
import { toPositiveInt } from '../../core/helpers/text';
import { typedText } from '../../shared/components/text-field';

/** A whole number above 0, with its label and unit; anything else counts as nothing. */
@Component({
  selector: 'count-field',
  template: `
    <label>
      <span class="muted">{{ label() }}</span>
      <input
        #field
        type="text"
        inputmode="numeric"
        autocomplete="off"
        [value]="text()"
        [style.--digits]="text().length"
        (input)="typed(field.value)"
      />
      <span class="muted">{{ unit() }}</span>
    </label>
  `,
  styles: `
    label {
      display: flex;
      align-items: center;
      gap: min(6px, 1.25vw);
      font-size: 13px;
      white-space: nowrap;
    }
    /* Large digits are 1.3 times as wide as the field knows. */
    input {
      flex: 1;
      width: max(30px, var(--digits) * 1.3ch + 2px);
      height: 44px;
      padding: 0;
      border: 1px solid var(--line);
      border-radius: var(--r-s);
      outline: 0;
      font: inherit;
      font-size: clamp(14px, 4.4vw, 16px);
      font-weight: 600;
      text-align: center;
      color: var(--text);
      background: none;
      &:focus {
        border-color: var(--brand);
      }
    }
  `,
})
export class CountFieldComponent {
  readonly label = input('');
  readonly unit = input('');
  readonly value = input<number | null>();
  readonly changeValue = output<number | null>();

  /**
   * Gets the same reader that typed emits with, so the text and the count are judged by one rule.
   * With two different rules, a count that comes back could seem not to belong to the text.
   */
  protected readonly text = typedText(this.value, () => toPositiveInt);

  protected typed(text: string): void {
    // Set before the emit: the parent may change value while it handles the event, and that has to
    // meet the text just typed.
    this.text.set(text);
    this.changeValue.emit(toPositiveInt(text));
  }
}
