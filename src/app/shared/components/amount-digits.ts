import { Component, booleanAttribute, computed, input, output, signal, viewChild } from '@angular/core';
import { GAME_SELECT_EVENT, listen } from '../../core/app-events';
import { toPositiveInt } from '../../core/helpers/text';
import { KeyboardComponent, KeyboardKey } from './keyboard';

/** Digits for an amount or multiple that stands above them. */
@Component({
  selector: 'amount-digits',
  imports: [KeyboardComponent],
  template: '<cc-keyboard rightText="完成" (pressed)="press($event)" (gone)="up.set(false)" />',
  styles: ':host { display: contents; }',
})
export class AmountDigitsComponent {
  readonly value = input.required<number | null>();
  /** The first digit replaces what stands there. */
  readonly anew = input(false, { transform: booleanAttribute });
  readonly changeValue = output<number | null>();

  readonly up = signal(false);
  private readonly typed = signal<number | null>(null);
  private readonly standing = computed(() => (this.anew() && this.typed() !== this.value() ? null : this.value()));
  /** Whether the next digit goes behind those that stand there, or replaces them. */
  readonly typing = computed(() => (!this.up() ? null : this.standing() || !this.value() ? 'on' : 'anew'));
  private readonly keyboard = viewChild.required(KeyboardComponent);

  constructor() {
    // What is typed would go to another lottery's field.
    listen(GAME_SELECT_EVENT, () => this.keyboard().hide());
  }

  setFocus(): void {
    this.up.set(true);
    this.keyboard().show();
  }

  protected press(key: KeyboardKey): void {
    if (key === 'right') {
      this.keyboard().hide();
      return;
    }
    const shown = String(this.standing() || '');
    this.typed.set(toPositiveInt(key === 'left' ? shown.slice(0, -1) : shown + key));
    this.changeValue.emit(this.typed());
  }
}
