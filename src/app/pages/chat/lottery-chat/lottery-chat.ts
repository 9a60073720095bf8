/*
 * Keeps the member in the public room of a lottery while the page lives, and shows and sends what
 * is said there. An effect joins as soon as the user is known and notes under which name; that
 * visitor then signs the messages and is the one who leaves. The list belongs to the service and
 * outlives the page, so it is emptied when the page is removed.
 */
import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { hexToStr } from '../../../core/helpers/text';
import { chatTabs } from '../../../core/menu-tables';
import { onPageRemoved } from '../../../core/nav/page-life';
import { WsStatus } from '../../../core/ws-status';
import { ImLotteryService } from '../../../im/im-lottery.service';
import { ImMemberService } from '../../../im/im-member.service';
import { ImStatusService } from '../../../im/im-status.service';
import { PageComponent } from '../../../shared/components/page';
import { isInTab } from '../../../shared/components/page-tabs';
import { ImMessageType } from '../../../store/im-message/actions';
import { whyUnsent } from '../open-chat';
import { ChatFooterComponent } from '../parts/chat-footer';
import { TalkingAreaComponent } from '../parts/talking-area';
import { ChatMsgComponent, SystemMsgComponent } from './room-lines';

/** The public room of a lottery: what is said while the member is there. */
@Component({
  selector: 'page-lottery-chat',
  imports: [ChatFooterComponent, ChatMsgComponent, PageComponent, SystemMsgComponent, TalkingAreaComponent],
  template: `
    <cc-page [header]="alone" [title]="title">
      <talking-area #area [newest]="messages().at(-1)" [times]="times" [letsGo]="false">
        @for (line of messages(); track line) {
          @switch (line.messageType) {
            @case (type.TEXT) {
              <chat-msg [chatMsg]="line" />
            }
            @case (type.NOTICE) {
              <system-msg class="muted" [chatMsg]="line" />
            }
          }
        }
      </talking-area>
      <chat-footer #footer foot (checkSendChat)="handelCheckSendChat(footer)" (setEmojiPicker)="area.follow('picker')" />
    </cc-page>
  `,
  styles: `
    chat-msg,
    system-msg {
      display: flex;
      align-items: baseline;
      gap: 8px;
      padding: 4px 0;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }
  `,
})
export class LotteryChatPage {
  /** In hex, as it stands in addresses. */
  readonly lotteryID = input('');
  private readonly store = inject(Store);
  private readonly imLotteryService = inject(ImLotteryService);
  private readonly imStatusService = inject(ImStatusService);
  /**
   * A signal, since the user may become known after the page was opened; the effect below waits
   * for it.
   */
  private readonly user = inject(ImMemberService).getImUser();
  /**
   * Joining, leaving and sending take the room from here, so they name it alike.
   */
  private readonly lottery = computed(() => hexToStr(this.lotteryID()));
  /** As whom the member has entered. */
  private visitor?: { sender: string; nickname: string };

  /** Opened by its address, it stands under no other page's title bar. */
  protected readonly alone = !isInTab();
  protected readonly title = chatTabs[0].displayName;
  protected readonly type = ImMessageType;
  protected readonly times = { line: 0, keyboard: 400, picker: 400 };
  protected readonly messages = this.imLotteryService.getImLotteryMessage();

  constructor() {
    // Both signals are read up front, so a change of either runs this again. Without a user
    // nothing is joined, and the run that follows their arrival does it.
    effect(() => {
      const [user, lottery] = [this.user(), this.lottery()];
      // Untracked, so that signals read inside the service while joining don't become
      // dependencies. A change in one of them would otherwise join again.
      if (user) untracked(() => this.join(lottery, { sender: user.userID, nickname: user.nickname }));
    });
    // First out of the room: what is still said there must not reach the next one's list.
    onPageRemoved(() => {
      // Without a visitor no room was joined and there is none to leave, but the list is emptied
      // all the same.
      if (this.visitor) this.imLotteryService.leaveLotteryRoom(this.lottery(), this.visitor);
      this.imLotteryService.resetMessage();
    });
  }

  /** Nothing of this room is sent later: without a connection the text stays in its field. */
  protected handelCheckSendChat({ content: field }: ChatFooterComponent): void {
    // '  hi ' goes out as 'hi'. Blanks alone end at the next line and stay in the field.
    const content = field().trim();
    if (!content) return;
    const { status } = this.imStatusService;
    // A connection is not enough: before the room is joined there is no sender or nickname to put
    // on the message. The member gets an error instead, and the text stays.
    if (status !== WsStatus.CONNECTED || !this.visitor) return this.store.dispatch(whyUnsent(status));
    // `own` gives the name its other colour in the list. The time is that of this device, in
    // milliseconds.
    const message = { content, messageType: ImMessageType.TEXT, ...this.visitor, sendTime: Date.now(), own: true };
    this.imLotteryService.addMessage(this.lottery(), message);
    // Emptied after the message was handed over; the returns above leave the field as it is.
    field.set('');
  }

  private join(lotteryID: string, visitor: { sender: string; nickname: string }): void {
    // Noted before joining, so that a later message or leaving uses the same identity as the join.
    this.visitor = visitor;
    this.imLotteryService.joinLotteryRoom(lotteryID, visitor);
  }
}
