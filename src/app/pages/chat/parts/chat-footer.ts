/*
 * Holds the writing field of a chat with its send button and emoji picker. Typing and picking both
 * go through `type`, which sets `content` and whether the button can be pressed. Enter and the
 * button both go through `send`, which emits; the page reads `content` during that emit and
 * empties it if the text was taken. Opening the picker is reported as well, so that the page can
 * let its talk follow.
 */
import { Component, ElementRef, output, signal, viewChild } from '@angular/core';
import { isComposed } from '../../../core/helpers/focus';
import { IconComponent } from '../../../shared/components/icon';
import { TextareaDirective } from '../../../shared/directives/textarea';
import { EmojiPickerComponent } from './emoji-picker';

/** Where the member writes. It never looks at the text: the page does, and empties `content` when it was sent. */
@Component({
  selector: 'chat-footer',
  imports: [EmojiPickerComponent, IconComponent, TextareaDirective],
  template: `
    <div class="bar">
      <!-- A keyboard that went away too early would take the button from under the finger. -->
      <button
        class="tap"
        type="button"
        aria-label="表情"
        (mousedown)="$event.preventDefault()"
        (click)="area.blur(); openPicker($event.detail === 0)"
      >
        <cc-icon name="smile" />
      </button>
      <textarea
        #area
        app-textarea
        rows="1"
        enterkeyhint="send"
        aria-label="消息"
        [value]="content()"
        (input)="type(area.value)"
        (focus)="showEmojiPicker.set(false)"
        (keydown.enter)="pressed($event)"
      ></textarea>
      <!-- The field keeps the focus, and with it the keyboard. -->
      <button class="btn small" type="button" [disabled]="isSendChat()" (mousedown)="$event.preventDefault()" (click)="send()">发送</button>
    </div>
    @if (showEmojiPicker()) {
      <emoji-picker data-goes-first [byKeys]="byKeys()" (setEmojiValue)="type(content() + $event)" (back)="showEmojiPicker.set(false)" />
    }
  `,
  styles: `
    :host {
      display: block;
      border-top: 1px solid var(--line);
      background: var(--card);
    }
    .bar {
      display: flex;
      align-items: flex-end;
      gap: 4px;
      padding: 2px 12px 3px 4px;
    }
    textarea {
      flex: 1;
      min-width: 0;
      min-height: 0;
      max-height: 132px;
      margin: 3px 0;
      padding: 7px 12px;
      overflow-y: auto;
      outline: 0;
      border-radius: var(--r);
      background: var(--quiet);
    }
    textarea:focus {
      box-shadow: 0 0 0 1px var(--brand);
    }
    .btn {
      flex: none;
      margin: 6px 0 6px 4px;
    }
  `,
})
export class ChatFooterComponent {
  /** As it stands in the field. */
  readonly content = signal('');
  /**
   * Carries no text: the listener is given the footer itself and reads `content` there.
   */
  readonly checkSendChat = output();
  /** The picker was opened. */
  readonly setEmojiPicker = output();
  private readonly area = viewChild.required<ElementRef<HTMLTextAreaElement>>('area');
  protected readonly showEmojiPicker = signal(false);
  /**
   * Whether the picker was opened from the keyboard. A click made by a key has `detail` 0, one by
   * mouse or finger counts from 1.
   */
  protected readonly byKeys = signal(false);
  /** Nothing can be sent. It stays as the last change of the text left it. */
  protected readonly isSendChat = signal(true);

  protected type(text: string): void {
    this.content.set(text);
    // Blanks count as text here; it is the page that trims them and sends nothing.
    this.isSendChat.set(text === '');
  }

  protected openPicker(byKeys: boolean): void {
    // With the picker open, another tap neither changes `byKeys` nor reports a second opening.
    if (this.showEmojiPicker()) return;
    this.byKeys.set(byKeys);
    this.showEmojiPicker.set(true);
    this.setEmojiPicker.emit();
  }

  protected pressed(event: Event): void {
    // An Enter that `isComposed` claims is left to the browser, neither stopped nor sent. For the
    // others, preventDefault keeps a line break out of the field.
    if (isComposed(event as KeyboardEvent)) return;
    event.preventDefault();
    this.send();
  }

  protected send(): void {
    // Closes the picker whether or not the page then takes the text.
    this.showEmojiPicker.set(false);
    // Listeners run within this call, so the line after it already sees the outcome: '' if the
    // message was taken, the same text if it was refused. Were the page to empty `content` later,
    // the old text would be written back first.
    this.checkSendChat.emit();
    // Typed and sent between two redraws, it would stay there.
    this.area().nativeElement.value = this.content();
  }
}
