/*
 * Switches between two lists under one title bar: the rooms with their last messages, and the
 * address list. Both come as signals from the IM services, and `segment` says which one is drawn.
 * While the rooms are still being read, neither is shown and the title says that it is connecting;
 * after that it follows the state of the socket. Taps on a room dispatch navigation to the store,
 * and a deletion goes to ImService.
 */
import { SlicePipe } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { dispatches } from '../../../core/dispatches';
import { WsStatus } from '../../../core/ws-status';
import { PageCode } from '../../../core/nav/page-code';
import { ImMemberService } from '../../../im/im-member.service';
import { ImStatusService } from '../../../im/im-status.service';
import { ImService } from '../../../im/im.service';
import { IconComponent } from '../../../shared/components/icon';
import { MoreComponent } from '../../../shared/components/more';
import { isInTab } from '../../../shared/components/page-tabs';
import { PageComponent } from '../../../shared/components/page';
import { TabStatusComponent } from '../../../shared/components/tab-status';
import { ImRoom, ImRoomType } from '../../../store/im-room/actions';
import { ConnectingComponent } from '../parts/connecting';
import { AddressListComponent } from './address-list';
import { RoomItemComponent } from './room-item';

/**
 * Each value is the `code` of a tab in `segments` and is what `segment` holds. The template tests
 * for CHATS alone, so any other value shows the address list.
 */
enum View {
  CHATS = 0,
  ADDRESSES = 2,
}

/** The member's chats, and whom they can write to. */
@Component({
  selector: 'page-upper-lower-chat',
  imports: [
    AddressListComponent,
    ConnectingComponent,
    IconComponent,
    MoreComponent,
    PageComponent,
    RoomItemComponent,
    SlicePipe,
    TabStatusComponent,
  ],
  template: `
    <cc-page [back]="!inTab">
      <span bar>
        @switch (wsStatus()) {
          @case (status.CONNECTING) {
            <chat-connecting />
          }
          @case (status.DISCONNECTED) {
            断开连接
          }
          @default {
            聊天({{ chatTotal() }})
          }
        }
      </span>
      <button end class="tap" type="button" aria-label="发起聊天" (click)="toPage()"><cc-icon name="chat" /></button>
      @if (reading()) {
        <!-- Nothing is called empty yet. -->
      } @else if (segment() === view.CHATS) {
        @for (room of roomInfo() | slice: 0 : more.drawn(); track room.id) {
          <room-item [room]="room" (chosen)="toChatPage(room)" (deleted)="handleDelete(room.id)" />
        } @empty {
          <img class="nobody late" src="assets/imgs/chat/no_chat_list.svg" alt="" />
        }
        <cc-more #more [of]="roomInfo()" />
      } @else {
        <address-list [contracts]="contracts()" />
      }
      <cc-tab-status foot [segments]="segments" [type]="segment()" (change)="segment.set($event)" />
    </cc-page>
  `,
  styles: `
    room-item {
      display: block;
      border-bottom: 1px solid var(--line);
      background: var(--card);
    }
  `,
})
export class UpperLowerChatPage {
  private readonly store = inject(Store);
  private readonly imService = inject(ImService);

  protected readonly view = View;
  protected readonly status = WsStatus;
  protected readonly segments = [
    { displayName: '聊天', code: View.CHATS },
    { displayName: '通讯录', code: View.ADDRESSES },
  ];
  protected readonly segment = signal<number>(View.CHATS);
  /**
   * Asked for once, as the page is created: what comes back is a signal that the template calls,
   * so later changes arrive without asking again.
   */
  protected readonly roomInfo = this.imService.getRoomInfo();
  protected readonly chatTotal = this.imService.getChatTotal();
  protected readonly contracts = inject(ImMemberService).getImContractsList();
  protected readonly reading = this.imService.reading;
  /**
   * Undefined until `wsStatus$` has emitted. The title then takes the default branch and shows the
   * number of chats, unless `reading` is still true.
   */
  private readonly socket = toSignal(inject(ImStatusService).wsStatus$);
  /**
   * `reading` outranks the socket: even with a connection that is open, the title says CONNECTING
   * as long as the list below is blank, so that no total stands above rooms that are not there
   * yet.
   */
  protected readonly wsStatus = computed(() => (this.reading() ? WsStatus.CONNECTING : this.socket()));
  /** The way back is that of the page around. */
  protected readonly inTab = isInTab();

  protected readonly toPage = dispatches(() => AppActions.NavModal({ page: 'SelectGroupMemberPage' }));

  /**
   * These are the two pages that `toChatPage` can push, so a page added there belongs in this call
   * too.
   */
  constructor() {
    // After an update the browser has none of it, and on a slow line the first taps would seem to do nothing.
    inject(PageCode).prepare('PrivateChatPage', 'GroupChatPage');
  }

  /**
   * Whatever is not SINGLE opens as a group. Both pages get the room's id as `roomID`, and for a
   * single chat that is also the id by which the contact is found.
   */
  protected toChatPage({ id, type }: ImRoom): void {
    const page = type === ImRoomType.SINGLE ? 'PrivateChatPage' : 'GroupChatPage';
    this.store.dispatch(AppActions.NavPush({ page, param: { roomID: id } }));
  }

  /**
   * Nothing is taken off the page here: the row goes when `roomInfo` no longer lists the room.
   */
  protected handleDelete(roomID: string): void {
    this.imService.removeRoom(roomID);
  }
}
