import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { asapScheduler, catchError, concatMap, forkJoin, map, of, switchMap, tap, timer } from 'rxjs';
import { getDomainHealthTarget } from '../store/domain-health/selectors';
import { perform } from '../store/follow';
import { ImControllerActions } from '../store/im-controller/actions';
import { getImMessageState } from '../store/slices';
import { ImControllerService } from './im-controller.service';
import { ImGroupUserService } from './im-group-user.service';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { ImMessageService } from './im-message.service';
import { ImPullService } from './im-pull.service';
import { ImRoomService } from './im-room.service';
import { ImTop1MessageService } from './im-top1-message.service';
import { ImWindowService } from './im-window.service';
import { ImService } from './im.service';
import { QueueService } from './queue.service';
import { ImGroupUserProvider } from './sql/im-group-user.provider';
import { ImGroupProvider } from './sql/im-group.provider';
import { ImMemberProvider } from './sql/im-member.provider';
import { ImMessageProvider } from './sql/im-message.provider';
import { ImRoomProvider } from './sql/im-room.provider';
import { SqlProvider } from './sql/sql.provider';

/**
 * Starts the chats of a member who has logged in, step by step: opens the database, reads what is stored, connects, and
 * fetches what came meanwhile.
 */
@Injectable({ providedIn: 'root' })
export class ImControllerEffects {
  private readonly actions = inject(Actions);
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly tables = [ImGroupProvider, ImGroupUserProvider, ImMemberProvider, ImMessageProvider, ImRoomProvider].map((table) =>
    inject<{ createTable: ImRoomProvider['createTable'] }>(table),
  );
  private readonly queueService = inject(QueueService);
  private readonly imControllerService = inject(ImControllerService);
  private readonly imWindowService = inject(ImWindowService);
  private readonly imService = inject(ImService);
  private readonly imPullService = inject(ImPullService);
  private readonly imMemberService = inject(ImMemberService);
  private readonly imMessageService = inject(ImMessageService);
  private readonly imRoomService = inject(ImRoomService);
  private readonly imTop1MessageService = inject(ImTop1MessageService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly imGroupUserService = inject(ImGroupUserService);
  private readonly line = this.store.selectSignal(getDomainHealthTarget);
  private readonly openChat = this.store.selectSignal(getImMessageState);

  readonly initDB$ = createEffect(() =>
    this.actions.pipe(
      ofType(ImControllerActions.InitDb),
      switchMap(({ payload: { token, userName } }) => {
        this.imWindowService.take();
        const tables = forkJoin(this.tables.map((table) => table.createTable())).pipe(concatMap(() => this.imMessageService.storeLeft()));
        return this.sql.initDB(userName, tables).pipe(
          tap(() => console.info('----------------【初始化DB成功】-----------------')),
          map(() => ImControllerActions.InitDbSuccess(token)),
        );
      }),
    ),
  );

  readonly createTable$ = createEffect(
    perform(ImControllerActions.InitDbSuccess, ({ payload: token }) => {
      this.sql.afterwards(() => {
        console.info('----------------【初始化Table成功】-----------------');
        this.store.dispatch(ImControllerActions.CreateTableSuccess(token));
      });
    }),
  );

  readonly sInsertMembers$ = createEffect(
    perform(ImControllerActions.CreateTableSuccess, () => {
      // The chat on the screen is read anew: it may have been opened before the database was, or have gone on in another
      // window.
      const { roomID } = this.openChat();
      if (roomID) this.imService.loadMessage(roomID);
      this.imMemberService.loadMemberList();
      this.imRoomService.loadRoomList();
      this.imTop1MessageService.loadTop1Message();
      this.imGroupUserService.loadGroupUserList();
      this.imGroupService.loadGroupInfoList();
      // What an earlier run left unsent goes out now, before the member can write anything newer.
      this.imService.reSendPaddingList();
    }),
  );

  readonly connect$ = createEffect(
    perform(ImControllerActions.CreateTableSuccess, ({ payload: token }) => {
      // Queries are answered one after the other. So when this last one is, the stored chats have been read, and the unsent
      // messages stand in the queue: now the socket may send them.
      const read = timer(0, asapScheduler).pipe(
        switchMap(() => this.sql.execSql('SELECT 1')),
        catchError(() => of(null)),
      );
      read.subscribe(() => {
        this.imService.reading.set(false);
        this.imControllerService.startConnect(token, this.line());
      });
    }),
  );

  readonly loginSuccess$ = createEffect(
    perform(ImControllerActions.ImLoginSuccess, ({ payload: first }) => {
      console.info('----------------【ws登录成功】-----------------', first);
      this.imPullService.sendGetGroupIDs();
      this.imMemberService.sendGetMemberList();
      this.imGroupService.askForMissingGroupInfo();
      this.queueService.handleQueue();
    }),
  );
}
