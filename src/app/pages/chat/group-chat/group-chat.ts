/*
 * Shows the talk of one group and sends to it. `openChat` brings the list, the loading of older
 * messages and the sending; the page adds the group's name, its number of members and the way to
 * its details. The talking area asks for older messages through `appendPage`. The footer hands
 * itself to `chat.send`, which reads its field and empties it once the message is passed on.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { PageCode } from '../../../core/nav/page-code';
import { ImService } from '../../../im/im.service';
import { IconComponent } from '../../../shared/components/icon';
import { PageComponent } from '../../../shared/components/page';
import { ImOpType } from '../../../store/im-message/actions';
import { openChat } from '../open-chat';
import { ChatFooterComponent } from '../parts/chat-footer';
import { ReceiptChatItemComponent, SendChatItemComponent } from '../parts/chat-items';
import { TalkingAreaComponent } from '../parts/talking-area';

/** The talk of a group, with what is done to it. */
@Component({
  selector: 'page-group-chat',
  imports: [ChatFooterComponent, IconComponent, PageComponent, ReceiptChatItemComponent, SendChatItemComponent, TalkingAreaComponent],
  template: `
    <cc-page>
      <span bar
        ><span class="cut">{{ name() }}</span> ({{ users().length || '' }})</span
      >
      <button end class="tap" type="button" aria-label="群聊信息" (click)="handleCreateGroupChat()"><cc-icon name="more" /></button>
      <talking-area
        #area
        [newest]="chat.newest()"
        [oldest]="chat.oldest()"
        [enabled]="chat.enabled()"
        [times]="chat.times"
        (appendPage)="chat.append()"
      >
        @for (message of chat.messages(); track message.id) {
          @if (message.opType !== normal) {
            <p class="system-line">{{ message.content }}</p>
          } @else if (chat.isOwn(message.sender)) {
            <send-chat-item [message]="message" [user]="chat.user()" />
          } @else {
            <receipt-chat-item [message]="message" />
          }
        }
      </talking-area>
      <chat-footer #footer foot (checkSendChat)="chat.send(footer)" (setEmojiPicker)="area.follow('picker')" />
    </cc-page>
  `,
  styles: `
    /* Of a long name, the end makes way for the number. */
    [bar] {
      display: flex;
      justify-content: center;
      white-space: pre;
    }
  `,
})
export class GroupChatPage {
  readonly roomID = input('');
  private readonly store = inject(Store);
  private readonly imService = inject(ImService);

  /**
   * Templates can't reach an imported enum, so the value is offered here. A message with another
   * `opType` becomes a system line before its sender is looked at.
   */
  protected readonly normal = ImOpType.NORMAL;
  /**
   * `openChat` injects services, so it has to be called while the page is created. It gets
   * `roomID` as a signal, unread, because the input has no bound value yet. The function passed
   * along is what makes this a group's chat.
   */
  protected readonly chat = openChat(this.roomID, (roomID, message) => this.imService.sendGroupMessage(roomID, message));
  private readonly group = computed(() => this.imService.getImGroupInfo(this.roomID()));
  private readonly members = computed(() => this.imService.getImGroupUsers(this.roomID()));
  protected readonly users = computed(() => this.members()());
  /**
   * `||` lets an empty name give way to the general title too, not just a missing group.
   */
  protected readonly name = computed(() => this.group()()?.name || '群聊');

  constructor() {
    // The same page as `handleCreateGroupChat` pushes; the two names have to change together.
    inject(PageCode).prepare('CreateGroupChatPage');
  }

  ionViewWillEnter(): void {
    // Ionic calls this hook also when the page above is closed, while the constructor runs once.
    // So unread messages are cleared on return, and the list is loaded again if another chat took
    // it meanwhile.
    this.chat.enter();
  }

  protected handleCreateGroupChat(): void {
    this.store.dispatch(AppActions.NavPush({ page: 'CreateGroupChatPage', param: { roomID: this.roomID() } }));
  }
}
