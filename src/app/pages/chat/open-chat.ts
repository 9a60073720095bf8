import { DestroyRef, Signal, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import { onPageRemoved } from '../../core/nav/page-life';
import { WsStatus } from '../../core/ws-status';
import { ImMemberService } from '../../im/im-member.service';
import { ImStatusService } from '../../im/im-status.service';
import { ImService } from '../../im/im.service';
import { ImMessageStatus, ImMessageType, ImOpType, NewMessage } from '../../store/im-message/actions';
import type { ChatFooterComponent } from './parts/chat-footer';
import type { FollowTimes } from './parts/talking-area';

/** So long the sign that an older page is coming can be seen. */
const READ_AFTER = 1000;

/** A browser has no chats, and after a first login the contacts are still on their way. */
export const whyUnsent = (status: WsStatus) =>
  status === WsStatus.CONNECTED ? AppActions.ShowTimeoutError() : AppActions.ShowNoNetworkError();

/** What a private chat and a group's have in common. Called while the page is created; `roomID` may be read later. */
export function openChat(roomID: Signal<string>, send: (roomID: string, message: NewMessage) => void) {
  const store = inject(Store);
  const imStatusService = inject(ImStatusService);
  const imService = inject(ImService);
  const user = inject(ImMemberService).getImUser();
  const state = imService.getMessageState();
  const messages = imService.getMessageList();
  const own = computed(() => state().roomID === roomID());
  const times: FollowTimes = { line: 200, keyboard: 400, picker: 700 };
  let reading: ReturnType<typeof setTimeout>;

  inject(DestroyRef).onDestroy(() => clearTimeout(reading));
  // A chat that was opened above this one has the list now.
  onPageRemoved(() => own() && imService.resetMessage());

  return {
    user,
    times,
    messages: computed(() => (own() ? messages() : [])),
    enabled: computed(() => own() && state().enabled),
    newest: computed(() => messages().at(-1)?.id),
    oldest: computed(() => messages().at(0)?.id),

    isOwn: (sender: string | undefined) => sameCode(sender, user()?.userID),

    /** Covered by another page, the chat stays open; another chat may have taken its place. */
    enter(): void {
      imService.clearUnread(roomID());
      if (!own()) imService.loadMessage(roomID());
    },
    append(): void {
      reading = setTimeout(() => own() && imService.appendMessages(roomID()), READ_AFTER);
    },
    /** What can't be sent stays in its field. */
    send({ content: field }: ChatFooterComponent): void {
      const content = field().trim();
      const sender = user()?.userID;
      if (!content) return;
      if (!sender) return store.dispatch(whyUnsent(imStatusService.status));
      send(roomID(), {
        content,
        messageType: ImMessageType.TEXT,
        status: ImMessageStatus.PADDING,
        sendTime: Date.now(),
        opType: ImOpType.NORMAL,
        sender,
      });
      field.set('');
    },
  };
}
