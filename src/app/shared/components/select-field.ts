import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import type { Option } from '../../core/option';
import { SelectComponent } from './select';

/** A form's row with a choice, in the looks of `cc-text-field`. What is chosen already is no new choice: forms may begin anew with one. */
@Component({
  selector: 'cc-select-field',
  imports: [SelectComponent],
  template: `
    <label class="field grow" [class.float]="!inline()">
      <cc-select
        [label]="name()"
        [placeholder]="hint()"
        [options]="options()"
        [value]="value()"
        [disabled]="disabled()"
        (choose)="$event === value() || choose.emit($event)"
      />
      <span class="label">{{ label() }}</span>
    </label>
  `,
  host: { class: 'row' },
  styles: `
    .label {
      order: -1;
    }
    /* It stands in the outline of what is reached by keyboard. */
    .float > .label {
      z-index: 1;
      background: var(--card);
      pointer-events: auto;
    }
    cc-select {
      flex: 1;
    }
  `,
})
export class SelectFieldComponent<V extends string | number> {
  readonly label = input('');
  readonly hint = input('请选择');
  readonly inline = input(false, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly options = input<readonly Option<V>[]>([]);
  readonly value = input<V | null>();
  readonly choose = output<V>();
  /** The label without what only spaces it out. */
  protected readonly name = computed(() => this.label().replace(/[\s：]/g, ''));
}
