/*
 * Shows rows of code buttons with tools beside each title, and hands every choice to the parent as
 * indexes. Which codes are on comes from the input; the only state kept here is the mark on the
 * tool pressed last. It does not work out which codes a tool stands for, but sends the row's index
 * through the output tied to that tool.
 */
import { Component, input, output, signal } from '@angular/core';
import type { KeyboardPlace, KeyboardRow } from './keyboard-row';

/** Rows of codes, each with tools that select many at once. */
@Component({
  selector: 'new-game-keyboard-normal',
  template: `
    @for (row of keyboardGroups(); track $index; let gIndex = $index) {
      <section class="card">
        <div class="row">
          <h2 class="h grow cut">{{ row.title }}</h2>
          @for (tool of tools; track tool.name) {
            <button
              type="button"
              class="tool"
              [class.marked]="span_i() === tool.name + gIndex"
              [disabled]="mutex() && tool.many"
              (click)="pressed(tool, gIndex)"
            >
              {{ tool.name }}
            </button>
          }
        </div>
        <div class="codes" [style.--cells]="row.keyboards.length > 6 ? 5 : 6">
          @for (key of row.keyboards; track $index) {
            <button
              type="button"
              class="key"
              [class.on]="key.status"
              [attr.aria-pressed]="key.status"
              (click)="tapped({ gIndex, index: $index })"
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
    .row {
      gap: 0;
    }
    .tool {
      width: 32px;
      height: 44px;
      margin: -8px 0;
      border-radius: var(--r-s);
      font-size: 13px;
      color: var(--text-2);
      &:disabled {
        opacity: 0.4;
      }
    }
    .marked {
      animation: marked 0.5s;
    }
    @keyframes marked {
      0%,
      99% {
        color: var(--brand-text);
        background: var(--brand-soft);
      }
    }
    .codes {
      display: grid;
      grid-template-columns: repeat(var(--cells), 1fr);
      justify-items: center;
      gap: 10px 0;
      margin-top: 10px;
    }
    .key {
      width: 44px;
      height: 44px;
      border-radius: 50%;
      font-size: 18px;
    }
  `,
})
export class NewGameKeyboardNormalComponent {
  /**
   * A row of more than 6 codes is laid out 5 to a line, a shorter one 6: seven codes take lines of
   * 5 and 2, six fit on one.
   */
  readonly keyboardGroups = input<readonly KeyboardRow[]>([]);
  /** A row takes one code at most. */
  readonly mutex = input(false);
  readonly toggleSingle = output<KeyboardPlace>();
  readonly selectAll = output<number>();
  readonly selectBig = output<number>();
  readonly selectSmall = output<number>();
  readonly selectOdd = output<number>();
  readonly selectEven = output<number>();
  readonly selectClear = output<number>();

  /** The tool pressed last, with its row. */
  protected readonly span_i = signal('');
  /**
   * Must stand below the outputs: fields are initialised in order, so select would be undefined if
   * this list came first. Under mutex the tools with many set are disabled, and only the clearing
   * one stays usable.
   */
  protected readonly tools = [
    { name: '全', many: true, select: this.selectAll },
    { name: '大', many: true, select: this.selectBig },
    { name: '小', many: true, select: this.selectSmall },
    { name: '单', many: true, select: this.selectOdd },
    { name: '双', many: true, select: this.selectEven },
    { name: '清', many: false, select: this.selectClear },
  ];

  protected pressed({ name, select }: (typeof this.tools)[number], gIndex: number): void {
    // Name and row form one key, such as '大1' for the second row, so a single string marks one
    // button among all rows.
    this.span_i.set(name + gIndex);
    select.emit(gIndex);
  }

  protected tapped(place: KeyboardPlace): void {
    // No tool has an empty key, so this removes the mark; the next press of the same tool adds the
    // class anew and its animation runs again.
    this.span_i.set('');
    this.toggleSingle.emit(place);
  }
}
