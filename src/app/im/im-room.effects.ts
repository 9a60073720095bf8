import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { perform } from '../store/follow';
import { getImGroupState, getImMessageState } from '../store/slices';
import { ImRoomActions, ImRoomType } from '../store/im-room/actions';
import { ImGroupService } from './im-group.service';
import { ImRoomService } from './im-room.service';
import { loadRows } from './load-rows';
import { ImRoomProvider } from './sql/im-room.provider';

@Injectable({ providedIn: 'root' })
export class ImRoomEffects {
  private readonly store = inject(Store);
  private readonly imRoomProvider = inject(ImRoomProvider);
  private readonly imRoomService = inject(ImRoomService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly openChat = this.store.selectSignal(getImMessageState);
  private readonly groups = this.store.selectSignal(getImGroupState);

  readonly cLoadMembers$ = createEffect(
    loadRows(ImRoomActions.LoadRoomList, () => this.imRoomProvider.selectRoomList(), ImRoomActions.LoadRoomListSuccess),
  );

  /** The chat that is open counts as read, also what came while another window had the database. */
  readonly clearOpen$ = createEffect(
    perform(ImRoomActions.LoadRoomListSuccess, () => {
      const { roomID } = this.openChat();
      if (roomID) this.imRoomService.clearUnread(roomID);
    }),
  );

  readonly createRoom$ = createEffect(
    perform(ImRoomActions.CreateRoom, ({ payload: { id, type, unread } }) => {
      const known = this.imRoomService.isKnown(id);
      const open = this.openChat().roomID === id;
      if (!known) this.imRoomService.createRoomSuccess({ id, type, unread: open ? 0 : unread });
      else if (!open) this.imRoomService.addRoomUnread(id, unread);
      if (open && unread) this.imRoomService.clearUnread(id);
      // A group without information is in no list. Its answer may have been lost with a connection, so it is asked for
      // again.
      if (type === ImRoomType.GROUP && !(known && this.groups().some((group) => group.id === id))) this.imGroupService.sendGetGroupInfo(id);
    }),
  );
}
