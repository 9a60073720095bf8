/*
 * Lets a group's name or notice be edited and sends the new text to the chat service. One shared
 * form holds the text while it is typed and emits it on saving; two thin pages fill it with the
 * current value and choose which message goes out. The form itself knows nothing of groups.
 */
import { Component, inject, input, linkedSignal, output } from '@angular/core';
import { ImService } from '../../../im/im.service';
import { PageComponent } from '../../../shared/components/page';

/** One text of a group to edit. The answer to its saving closes the page. */
@Component({
  selector: 'amend-group',
  imports: [PageComponent],
  template: `
    <cc-page [title]="title()">
      <button end class="save" type="button" (click)="save.emit(text())">保存</button>
      <div class="stack">
        <div class="card rows">
          @if (label()) {
            <label class="field float">
              <input #name placeholder=" " maxlength="20" [value]="text()" (input)="text.set(name.value)" />
              <span class="label">{{ label() }}</span>
            </label>
          } @else {
            <textarea #notice placeholder="请编辑群公告" maxlength="80" [value]="text()" (input)="text.set(notice.value)"></textarea>
          }
        </div>
      </div>
    </cc-page>
  `,
  host: { '[attr.title]': 'null' },
  styles: `
    :host {
      display: contents;
    }
    .save {
      height: 44px;
      padding: 0 12px;
      color: var(--brand-text);
    }
    textarea {
      height: 70vh;
      outline: 0;
    }
  `,
})
export class AmendGroupComponent {
  /**
   * The pages write this as a plain attribute, so the host binding sets the attribute to null, or
   * the browser would show it as a tooltip.
   */
  readonly title = input.required<string>();
  readonly value = input('');
  /** Of the one-line field; without it there is a large one. */
  readonly label = input('');
  /**
   * Emits the text just as it was typed, even if it is empty or unchanged.
   */
  readonly save = output<string>();
  /**
   * A copy that can be written to: it starts as value and takes the typing, without touching the
   * input. If value changes meanwhile, the copy starts over from it and the typing is lost.
   */
  protected readonly text = linkedSignal(this.value);
}

/**
 * Giving a label picks the one-line field, which takes at most 20 characters.
 */
@Component({
  selector: 'page-amend-group-name',
  imports: [AmendGroupComponent],
  template: '<amend-group title="群名片" label="群聊名称" [value]="roomName()" (save)="handleSendUpdateName($event)" />',
})
export class AmendGroupNamePage {
  readonly roomID = input('');
  readonly roomName = input('');
  private readonly imService = inject(ImService);

  /**
   * Sends the text and does not leave the page itself.
   */
  protected handleSendUpdateName(name: string): void {
    this.imService.sendUpdateGroupName(this.roomID(), name);
  }
}

/**
 * Without a label the form shows the large field, which takes at most 80 characters.
 */
@Component({
  selector: 'page-amend-group-notice',
  imports: [AmendGroupComponent],
  template: '<amend-group title="群公告" [value]="notice()" (save)="handleSendUpdateNotice($event)" />',
})
export class AmendGroupNoticePage {
  readonly roomID = input('');
  readonly notice = input('');
  private readonly imService = inject(ImService);

  protected handleSendUpdateNotice(notice: string): void {
    this.imService.sendUpdateGroupNotice(this.roomID(), notice);
  }
}
