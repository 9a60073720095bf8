/*
 * Wraps a text input with an icon before it and room for the parent's content after it. Each input
 * event emits the whole text, and the parent passes it back as `value`, which also decides the
 * icon.
 */
import { Component, input, output } from '@angular/core';

/** A field of the pages before the login; its icon fills while it holds text. */
@Component({
  selector: 'cc-entrance-field',
  template: `
    <!-- Vector pictures take a slow phone longer than the rest of the page: what can be typed into comes first. -->
    @defer (on idle) {
      <img [src]="'assets/imgs/login/icon_' + icon() + (value() ? '_true' : '') + '.svg'" alt="" width="22" height="22" />
    } @placeholder {
      <i></i>
    }
    <input
      #field
      [type]="type()"
      [autocomplete]="autocomplete()"
      autocapitalize="off"
      autocorrect="off"
      [placeholder]="hint()"
      [value]="value() ?? ''"
      (input)="typed.emit(field.value)"
    />
    <ng-content />
  `,
  host: { class: 'field' },
  styles: 'i { width: 22px; }',
})
export class EntranceFieldComponent {
  readonly icon = input<'name' | 'psw' | 'captcha'>('psw');
  readonly type = input<'text' | 'password'>('text');
  readonly autocomplete = input('off');
  readonly hint = input('');
  /**
   * Null and undefined show an empty field with the unfilled icon; with text, 'psw' becomes
   * `icon_psw_true.svg`.
   */
  readonly value = input<string | null | undefined>('');
  readonly typed = output<string>();
}
