import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { concat } from 'rxjs';
import { ImGroupUser, ImGroupUserActions } from '../store/im-group-user/actions';
import { GroupMember, getImGroupUser, getImGroupUsers } from '../store/im-group-user/selectors';
import { ImGroupUserProvider } from './sql/im-group-user.provider';
import { SqlProvider } from './sql/sql.provider';

/** Who belongs to which group. */
@Injectable({ providedIn: 'root' })
export class ImGroupUserService {
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly imGroupUserProvider = inject(ImGroupUserProvider);
  private readonly shown = new Map<string, Signal<GroupMember>>();

  loadGroupUserList(): void {
    this.store.dispatch(ImGroupUserActions.LoadGroupUserList());
  }

  reset(): void {
    this.store.dispatch(ImGroupUserActions.Reset());
  }

  getImGroupUsers(groupID: string): Signal<ImGroupUser[]> {
    return this.store.selectSignal(getImGroupUsers(groupID));
  }

  /**
   * All messages of one person share one signal. With one for each message, a long chat would run hundreds of selectors at
   * each change.
   */
  getImGroupUser(groupID: string, userID: string): Signal<GroupMember> {
    const key = `${groupID} ${userID}`;
    const user = this.shown.get(key) ?? this.store.selectSignal(getImGroupUser(groupID, userID));
    this.shown.set(key, user);
    return user;
  }

  /** A group's new list. The member's own entry (`userID`) stays when the list leaves it out. */
  insertOrUpdateGroupUserList(groupID: string, users: ImGroupUser[], userID: string): void {
    this.store.dispatch(ImGroupUserActions.AddGroupUserList({ groupID, users, userID }));
    const { imGroupUserProvider } = this;
    const staying = [userID, ...users.map((user) => user.userID)];
    // Adds before it removes. If the app ends in between, the group has too many members until the next update, but is
    // never left without any.
    this.sql.start(concat(imGroupUserProvider.insertAll(users), imGroupUserProvider.deleteByGroupIDNotUserIDs(groupID, staying)));
  }

  delGroupUserByUserIDs(groupID: string, userIDs: string[]): void {
    this.store.dispatch(ImGroupUserActions.DelGroupUsersByUsers({ groupID, userIDs }));
    this.sql.start(this.imGroupUserProvider.deleteByUserIDs(groupID, userIDs));
  }

  delGroupUserByGroupID(groupID: string): void {
    this.store.dispatch(ImGroupUserActions.DelGroupUsers(groupID));
    this.sql.start(this.imGroupUserProvider.deleteByGroupID(groupID));
  }
}
