/*
 * Draws the lines of a lottery's room: a spoken one with name, text and time, a system one with a
 * fixed prefix. Both get the whole message as a required input and keep no state.
 */
import { Component, computed, input } from '@angular/core';
import type { ImLotteryMessage } from '../../../store/im-lottery/actions';

/** What somebody says in a lottery's room. The member's own name has another colour. */
@Component({
  selector: 'chat-msg',
  template: `<span class="grow"
      ><b [class.own]="chatMsg().own">{{ chatMsg().nickname }}:</b>{{ chatMsg().content }}</span
    >
    <time class="s faint">{{ clock() }}</time>`,
  styles: `
    b {
      margin-right: 4px;
      font-weight: 600;
      color: var(--other-name);
    }
    .own {
      color: var(--own-name);
    }
  `,
})
export class ChatMsgComponent {
  readonly chatMsg = input.required<ImLotteryMessage>();

  /**
   * Local time with two digits to a part: 9:5:7 becomes 09:05:07. A message without `sendTime`
   * shows nothing, where an invalid date would give NaN three times.
   */
  protected readonly clock = computed(() => {
    const { sendTime } = this.chatMsg();
    if (!sendTime) return '';
    const date = new Date(sendTime);
    return [date.getHours(), date.getMinutes(), date.getSeconds()].map((part) => String(part).padStart(2, '0')).join(':');
  });
}

/** Who has come or gone. */
@Component({
  selector: 'system-msg',
  template: '系统提示: {{ chatMsg().content }}',
})
export class SystemMsgComponent {
  readonly chatMsg = input.required<ImLotteryMessage>();
}
