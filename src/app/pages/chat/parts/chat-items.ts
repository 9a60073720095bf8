/*
 * Draws a message of a private or group chat: picture, bubble and, if it carries one, the time
 * above. The member's own gets the user from the page and shows beside the bubble how the sending
 * went. Somebody else's takes the peer from `target` in a private chat, and in a group looks the
 * sender up through ImService by the message's room and sender.
 */
import { Component, computed, inject, input } from '@angular/core';
import { ImService } from '../../../im/im.service';
import { PersonComponent } from '../../../shared/components/person';
import { ImMember } from '../../../store/im-member/actions';
import { ImMessageStatus } from '../../../store/im-message/actions';
import type { ShownMessage } from '../../../store/im-message/selectors';
import { IconComponent } from '../../../shared/components/icon';

/** A message of the member's own, and whether it has arrived. */
@Component({
  selector: 'send-chat-item',
  imports: [IconComponent, PersonComponent],
  template: `
    @if (message()?.showTime; as time) {
      <time class="chat-time">{{ time }}</time>
    }
    <div class="chat-row own">
      <cc-person [picture]="user()?.avatar" standIn="" />
      <p class="bubble">{{ message()?.content }}</p>
      @switch (message()?.status) {
        @case (status.ERROR) {
          <span class="chat-state"><cc-icon name="alert" />失败</span>
        }
        @case (status.PADDING) {
          <img class="chat-state" src="assets/imgs/chat/loading.svg" alt="发送中" />
        }
      }
    </div>
  `,
  styleUrl: './chat-items.scss',
})
export class SendChatItemComponent {
  readonly message = input<ShownMessage>();
  readonly user = input<ImMember>();
  protected readonly status = ImMessageStatus;
}

/** Somebody else's message. In a group it says whose. */
@Component({
  selector: 'receipt-chat-item',
  imports: [PersonComponent],
  template: `
    @if (message()?.showTime; as time) {
      <time class="chat-time">{{ time }}</time>
    }
    <div class="chat-row">
      <cc-person [picture]="isGroup() ? member()?.avatar : target()?.avatar" />
      <div class="grow">
        @if (isGroup()) {
          <span class="s muted">{{ member()?.nickname || '匿名' }}</span>
        }
        <p class="bubble">{{ message()?.content }}</p>
      </div>
    </div>
  `,
  styleUrl: './chat-items.scss',
})
export class ReceiptChatItemComponent {
  readonly message = input<ShownMessage>();
  /**
   * The group page leaves this out. A private chat has to pass false, or `target` is not looked
   * at.
   */
  readonly isGroup = input(true);
  /** The peer of a private chat. */
  readonly target = input<ImMember>();

  private readonly imService = inject(ImService);
  /**
   * Holds the signal of the sender's entry and not the entry, so new data for that member arrives
   * without another lookup. It is null in a private chat and when the message lacks its room or
   * sender.
   */
  private readonly found = computed(() => {
    // With no message the empty object leaves both undefined, and the test below gives null.
    const { roomID, sender } = this.message() ?? {};
    return this.isGroup() && roomID && sender ? this.imService.getImGroupUser(roomID, sender) : null;
  });
  /**
   * Reads the inner signal if there is one. After null it is undefined, and a group's message then
   * stands under '匿名'.
   */
  protected readonly member = computed(() => this.found()?.());
}
