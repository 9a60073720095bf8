import { ChangeDetectionStrategy, Component, ElementRef, effect, input, output, viewChild } from '@angular/core';

/** For plays whose numbers are typed or pasted. */
@Component({
  selector: 'new-game-keyboard-input',
  template: `
    <div class="card">
      <textarea
        #area
        rows="8"
        aria-label="投注内容"
        placeholder="请在输入框内输入或粘贴投入内容，每注请使用英文逗号分号空格分隔开。"
        spellcheck="false"
        autocomplete="off"
        (input)="changeBetNum.emit(area.value)"
      ></textarea>
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'stack' },
  styles: `
    .card {
      padding: 4px 16px;
      &:focus-within {
        box-shadow: 0 0 0 1.5px var(--brand);
      }
    }
    textarea {
      box-shadow: none;
      outline: 0;
      user-select: text;
    }
  `,
})
export class NewGameKeyboardInputComponent {
  readonly betNum = input<string | null>('');
  readonly changeBetNum = output<string>();

  private readonly area = viewChild.required<ElementRef<HTMLTextAreaElement>>('area');

  constructor() {
    effect(() => {
      const area = this.area().nativeElement;
      const text = this.betNum() ?? '';
      if (area.value === text) return;
      const caret = area.selectionStart;
      area.value = text;
      // Elsewhere it would open the phone's keyboard.
      if (document.activeElement === area) area.setSelectionRange(caret, caret);
    });
  }
}
