import { ChangeDetectionStrategy, Component, ElementRef, booleanAttribute, input, model, viewChild } from '@angular/core';
import { IconComponent } from './icon';

/** A form's row: a label that makes way for what is typed or stands before it, and a button that empties it. */
@Component({
  selector: 'cc-text-field',
  imports: [IconComponent],
  template: `
    <label class="field grow" [class.float]="!inline()">
      <input
        #field
        [type]="type()"
        [autocomplete]="autocomplete() ?? (type() === 'password' ? 'one-time-code' : 'off')"
        autocapitalize="off"
        [placeholder]="hint() || ' '"
        [value]="value()"
        (input)="value.set(field.value)"
      />
      <span class="label">{{ label() }}</span>
    </label>
    @if (value()) {
      <button type="button" [attr.aria-label]="'清除' + label()" (click)="clear()"><cc-icon name="closeCircle" /></button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'row' },
  styles: `
    .label {
      order: -1;
    }
    button {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      margin-right: -12px;
      color: var(--placeholder);
    }
    cc-icon {
      width: 20px;
      height: 20px;
    }
  `,
})
export class TextFieldComponent {
  readonly label = input('');
  readonly hint = input('');
  readonly inline = input(false, { transform: booleanAttribute });
  readonly type = input<'text' | 'password'>('text');
  /** Without one, password managers keep away: they would fill in the login password, and save the cash password as it. */
  readonly autocomplete = input<string>();
  readonly value = model('');

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected clear(): void {
    this.value.set('');
    this.field().nativeElement.focus();
  }
}
