/*
 * Loads the stored groups, and carries out the member's requests to create a group or to add and
 * remove users. An accepted answer first passes through `andThen`, which has ImGroupChangeService
 * write the chat line; only then do the `done` actions close the modal or open the new chat.
 * Adding and removing also ask for the group again, whatever the outcome.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Observable, delay, finalize, map, of, switchMap } from 'rxjs';
import { AppActions, showError } from '../core/app-actions';
import { GroupAnswer, ImApiProvider } from '../services/im-api.provider';
import { GroupChange, GroupRequest, ImGroupActions } from '../store/im-group/actions';
import { change } from '../store/request';
import { ImGroupChangeService } from './im-group-change.service';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { loadRows } from './load-rows';
import { ImGroupProvider } from './sql/im-group.provider';

/** The page stays open so long, so that the member sees the changed group before it closes. */
const CLOSE_AFTER = 100;

@Injectable({ providedIn: 'root' })
export class ImGroupEffects {
  private readonly apiProvider = inject(ImApiProvider);
  private readonly imGroupProvider = inject(ImGroupProvider);
  private readonly imGroupChangeService = inject(ImGroupChangeService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly imMemberService = inject(ImMemberService);

  readonly loadGroupInfo$ = createEffect(
    loadRows(ImGroupActions.LoadGroupInfo, () => this.imGroupProvider.selectList(), ImGroupActions.LoadGroupInfoSuccess),
  );

  readonly createGroup$ = createEffect(
    change({
      on: ImGroupActions.CreateGroup,
      call: (group) =>
        this.apiProvider
          .createRoom(group)
          .pipe(this.andThen(({ messageID }) => this.imGroupChangeService.createGroupSuccess(messageID, group.payload))),
      done: (_, { payload: { roomID } }) => [AppActions.ModalDismiss(), AppActions.NavPush({ page: 'GroupChatPage', param: { roomID } })],
      refused: () => [AppActions.ModalDismiss(), showError('创建群消息失败!')],
    }),
  );

  readonly joinGroup$ = createEffect(
    change({
      on: ImGroupActions.JoinGroup,
      // The server gets the names from `forOthers`, the member's own line those of the action.
      // `andAsk` stands before `andThen`, so the question goes out when the call itself ends, and
      // the new list can arrive during the delay.
      call: (change) =>
        this.apiProvider.joinRoom(this.forOthers(change)).pipe(
          this.andAsk(change.payload),
          this.andThen(({ messageID }) =>
            this.imGroupChangeService.addGroupUsersSuccess(messageID, change.payload).pipe(delay(CLOSE_AFTER)),
          ),
        ),
      done: () => AppActions.ModalDismiss(),
      refused: () => showError('添加群成员失败!'),
    }),
  );

  readonly leaveGroup$ = createEffect(
    change({
      on: ImGroupActions.LeaveGroup,
      // The removed users aren't deleted here. They go when the answer to `andAsk` replaces the
      // group's list.
      call: (change) =>
        this.apiProvider.leaveRoom(this.forOthers(change)).pipe(
          this.andAsk(change.payload),
          this.andThen(({ messageID }) =>
            this.imGroupChangeService.delGroupUsersSuccess(messageID, change.payload).pipe(delay(CLOSE_AFTER)),
          ),
        ),
      done: () => AppActions.ModalDismiss(),
      refused: () => showError('移出群成员失败!'),
    }),
  );

  /** The server tells everybody in the group the names that it gets. */
  private forOthers({ payload, ...request }: GroupRequest<GroupChange>): GroupRequest<GroupChange> {
    // Names and userIDs belong together by index, so both arrays must keep the same order.
    const names = payload.userIDs.map((userID, index) => this.imMemberService.publicName(userID, payload.names[index]));
    return { ...request, payload: { ...payload, names } };
  }

  /** Asks for the group again after a refusal or a lost answer: the change may have happened all the same. */
  private andAsk({ roomID }: GroupChange) {
    return finalize<GroupAnswer>(() => this.imGroupService.sendGetGroupInfo(roomID));
  }

  /** What an accepted change leads to on this device, before its request counts as done. */
  private andThen(next: (answer: GroupAnswer) => Observable<void>) {
    // A lost answer never gets here, so the request keeps its id for a second try. A refusal does,
    // and the next try is a new request. `next` has to emit, or the answer would not be passed on.
    return switchMap((answer: GroupAnswer) => {
      this.imGroupService.forgetRequest();
      return answer.success ? next(answer).pipe(map(() => answer)) : of(answer);
    });
  }
}
