import {
  Component,
  ElementRef,
  Signal,
  afterRenderEffect,
  booleanAttribute,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { IconComponent } from './icon';

const modes = { text: null, digits: 'numeric', decimal: 'decimal', signed: null };

/** What is typed stays as long as it means the same value, as "12." does, or is none yet, as ".". */
export const typedText = (value: Signal<string | number | null | undefined>, reads: () => (text: string) => unknown) =>
  linkedSignal<string | number | null | undefined, string>({
    source: value,
    computation: (value, before) =>
      before?.value && Object.is(reads()(before.value) ?? '', value ?? '') ? before.value : String(value ?? ''),
  });

/** A form's row: a label that makes way for what is typed or stands before it, and a button that empties it. */
@Component({
  selector: 'cc-text-field',
  imports: [IconComponent],
  template: `
    <!-- Among their digits phones show a minus for the type "number" only. -->
    <label class="field grow" [class.float]="!inline()">
      <input
        #field
        [type]="keyboard() === 'signed' ? 'number' : type()"
        step="any"
        [attr.inputmode]="modes[keyboard()]"
        [autocomplete]="autocomplete() ?? (type() === 'password' ? 'one-time-code' : 'off')"
        autocapitalize="off"
        autocorrect="off"
        [placeholder]="hint() || ' '"
        [disabled]="disabled()"
        (input)="typed(field)"
        (wheel)="rolled(field)"
      />
      <span class="label">{{ label() }}</span>
    </label>
    @if (text() && !disabled()) {
      <button type="button" class="tap" [attr.aria-label]="'清除' + label()" (click)="clear()">
        <cc-icon name="closeCircle" size="20" />
      </button>
    }
    <!-- Who binds a wallet looks at the end of its address. -->
    @if (isCut()) {
      <span class="whole" aria-hidden="true">{{ text() }}</span>
    }
  `,
  host: { class: 'row' },
  // The button has room of its own: a card number needs the rest of a narrow phone's row.
  styles: `
    :host {
      flex-wrap: wrap;
      gap: 0;
    }
    /* The whole row is marked, up to its end, and over the next one's line. */
    :host:has(input:focus) {
      position: relative;
      box-shadow: 0 1.5px var(--brand);
    }
    .field:has(input:focus) {
      box-shadow: none;
    }
    .label {
      order: -1;
    }
    button {
      margin-right: -12px;
      color: var(--placeholder);
    }
    /* Where no button stands beside it, the whole text would take its room instead of a line of its own. */
    .field {
      flex-basis: 50%;
    }
    .whole {
      flex-basis: 100%;
      padding-bottom: 10px;
      font-size: 13px;
      color: var(--text-2);
      overflow-wrap: anywhere;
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
  readonly keyboard = input<keyof typeof modes>('text');
  /** What doesn't fit is taken back at once. */
  readonly accepts = input<RegExp>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly value = input<string | number | null>('');
  /** How its holder makes a value of what is typed, unless that stays a text. */
  readonly reads = input<(text: string) => unknown>(Number);
  readonly valueChange = output<string>();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  protected readonly text = typedText(this.value, () => (text) => (this.isPoint(text) ? null : this.reads()(text)));
  protected readonly modes = modes;
  /** The field is too short for what stands in it. */
  protected readonly isCut = signal(false);

  constructor() {
    afterRenderEffect({
      // Written to while somebody types, a number's field forgets its point, and where the next key goes.
      write: () => {
        const field = this.field().nativeElement;
        if (field.value !== this.text()) field.value = this.text();
      },
      read: () => {
        const { scrollWidth, clientWidth } = this.field().nativeElement;
        this.isCut.set(!!this.text() && this.type() === 'text' && scrollWidth > clientWidth);
      },
    });
  }

  protected typed(field: HTMLInputElement): void {
    const accepts = this.accepts() ?? (this.keyboard() === 'decimal' ? /^\d*\.?\d*$/ : /^/);
    if (accepts.test(field.value)) return this.change(field.value);
    // The next key goes where this one went.
    const place = this.text().length - field.value.length + field.selectionEnd!;
    field.value = this.text();
    field.setSelectionRange(place, place);
  }

  /** Whoever scrolls on would count the number up or down that has just been typed. */
  protected rolled(field: HTMLInputElement): void {
    if (field.type === 'number') field.blur();
  }

  protected clear(): void {
    this.change('');
    this.field().nativeElement.focus();
  }

  /** Nothing has been typed yet but the point of ".5". */
  private isPoint(text: string): boolean {
    return text === '.' && this.keyboard() === 'decimal';
  }

  private change(text: string): void {
    this.text.set(text);
    this.valueChange.emit(this.isPoint(text) ? '' : text);
  }
}
