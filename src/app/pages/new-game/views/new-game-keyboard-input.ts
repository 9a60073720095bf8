import { Component, ElementRef, effect, input, output, viewChild } from '@angular/core';
import { hasBlanksWithinBets, typedNumbers } from '../../../store/game/typed-numbers';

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
        (input)="changed($event)"
      ></textarea>
    </div>
  `,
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
      /* The positions under it stay in sight on the smallest phones. */
      @container app (480px <= height < 600px) {
        max-height: 131px;
      }
    }
  `,
})
export class NewGameKeyboardInputComponent {
  readonly betNum = input<string | null>('');
  /** The family of the lottery tells how its numbers are written. */
  readonly lotteryGroupID = input<string>();
  readonly changeBetNum = output<string>();

  private readonly area = viewChild.required<ElementRef<HTMLTextAreaElement>>('area');
  private typing = false;

  constructor() {
    effect(() => {
      const area = this.area().nativeElement;
      const text = this.betNum() ?? '';
      if (area.value === text || this.isUnfinished(area.value, text)) return;
      const caret = area.selectionStart;
      area.value = text;
      // Elsewhere it would open the phone's keyboard.
      if (document.activeElement === area) area.setSelectionRange(caret, caret);
    });
  }
  protected changed(event: Event): void {
    this.typing = /^(insert(CompositionText|Text|LineBreak)|delete)/.test((event as InputEvent).inputType ?? '');
    this.changeBetNum.emit(this.area().nativeElement.value);
  }

  /**
   * "123," or "123,,567" on its way to one more number: without the comma it would join another. "01 02 0" on its way
   * to "01 02 03;": with commas in place of its blanks it would become three bets.
   */
  private isUnfinished(written: string, stored: string): boolean {
    const family = this.lotteryGroupID();
    const isOpen = family !== undefined && (hasBlanksWithinBets(family) || /(^|\W)(\W|$)/.test(written));
    return this.typing && isOpen && typedNumbers(family, written) === stored;
  }
}
