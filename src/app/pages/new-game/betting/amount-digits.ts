/*
 * Turns presses on an on-screen keyboard into a number that the parent owns. A press reads `value`
 * and emits the changed number, and the next press builds on it once the parent has set it back.
 */
import { ChangeDetectionStrategy, Component, input, output, signal, viewChild } from '@angular/core';
import { GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { toPositiveInt } from '../../../core/helpers/text';
import { KeyboardComponent, KeyboardKey } from '../../../shared/components/keyboard';

/** Digits for an amount or multiple that stands above them. */
@Component({
  selector: 'amount-digits',
  imports: [KeyboardComponent],
  template: '<cc-keyboard rightText="完成" (pressed)="press($event)" (gone)="up.set(false)" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: ':host { display: contents; }',
})
export class AmountDigitsComponent {
  readonly value = input.required<number | null>();
  readonly changeValue = output<number | null>();

  readonly up = signal(false);
  private readonly keyboard = viewChild.required(KeyboardComponent);

  constructor() {
    // What is typed would go to another lottery's field.
    listen(GAME_SELECT_EVENT, () => this.keyboard().hide());
  }

  show(): void {
    // Cleared by the keyboard's `gone` in the template, not where `hide()` is called.
    this.up.set(true);
    this.keyboard().show();
  }

  protected press(key: KeyboardKey): void {
    if (key === 'right') {
      this.keyboard().hide();
      return;
    }
    // Null and 0 both count as an empty field, so a 5 typed on 0 gives '5', not '05'. On 12, the
    // key 3 gives '123' and the left key '1'; on an empty field the left key emits nothing.
    const shown = this.value() ? String(this.value()) : '';
    if (key !== 'left') this.changeValue.emit(toPositiveInt(shown + key));
    else if (shown) this.changeValue.emit(toPositiveInt(shown.slice(0, -1)));
  }
}
