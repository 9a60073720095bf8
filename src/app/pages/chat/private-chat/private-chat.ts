/*
 * Joins one conversation to the shared chat parts. `openChat` takes the room id and a way to send,
 * and the object it returns feeds the message list, the paging of `talking-area` and the footer.
 * The contact is looked up by the same id, for the title and for the messages that are not the
 * member's own.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ImMemberService } from '../../../im/im-member.service';
import { ImService } from '../../../im/im.service';
import { PageComponent } from '../../../shared/components/page';
import { ImMemberType } from '../../../store/im-member/actions';
import { openChat } from '../open-chat';
import { ChatFooterComponent } from '../parts/chat-footer';
import { ReceiptChatItemComponent, SendChatItemComponent } from '../parts/chat-items';
import { TalkingAreaComponent } from '../parts/talking-area';

/** The talk with one contact. */
@Component({
  selector: 'page-private-chat',
  imports: [ChatFooterComponent, PageComponent, ReceiptChatItemComponent, SendChatItemComponent, TalkingAreaComponent],
  template: `
    <cc-page>
      <span bar class="row">
        <span class="cut">{{ member()?.nickname }}</span>
        <span class="tag">{{ member()?.type === agent ? '上' : '下' }}</span>
      </span>
      <talking-area
        #area
        class="selectable"
        [newest]="chat.newest()"
        [oldest]="chat.oldest()"
        [enabled]="chat.enabled()"
        [times]="chat.times"
        (appendPage)="chat.append()"
      >
        @for (message of chat.messages(); track message.id) {
          @if (chat.isOwn(message.sender)) {
            <send-chat-item [message]="message" [user]="chat.user()" />
          } @else {
            <receipt-chat-item [message]="message" [isGroup]="false" [target]="member()" />
          }
        }
      </talking-area>
      <chat-footer #footer foot (checkSendChat)="chat.send(footer)" (setEmojiPicker)="area.follow('picker')" />
    </cc-page>
  `,
  styles: `
    [bar] {
      justify-content: center;
    }
  `,
})
export class PrivateChatPage {
  /** The peer's id. */
  readonly roomID = input('');
  private readonly imService = inject(ImService);
  private readonly imMemberService = inject(ImMemberService);

  /**
   * Any type but this one gets the tag '下', and so does a contact who has not been found.
   */
  protected readonly agent = ImMemberType.AGENT;
  /**
   * The signal itself is handed over, not its value: inputs are not set yet while fields are
   * initialised, so `roomID()` would still give the default here.
   */
  protected readonly chat = openChat(this.roomID, (roomID, message) => this.imService.sendMessage(roomID, message));
  private readonly found = computed(() => this.imMemberService.getMemberByID(this.roomID()));
  /**
   * Two calls, because `found` holds a signal: another room id picks another signal, and a change
   * of the contact's data comes through the one already picked.
   */
  protected readonly member = computed(() => this.found()());

  /**
   * Ionic calls this each time the page is about to come into view, also on the way back to a page
   * that was kept in the stack, where `ngOnInit` would not run again.
   */
  ionViewWillEnter(): void {
    this.chat.enter();
  }
}
