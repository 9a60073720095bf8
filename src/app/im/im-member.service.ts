/*
 * Keeps the contacts in step with the server and hands them out as signals. What the server sends
 * goes through `update`, which fills in missing nicknames and then writes the same list to the
 * store and to the database. The getters read from the store alone, so they show a change as soon
 * as it is dispatched. `loadMemberList` asks for the list by an action, while `sendGetMemberList`
 * asks the server.
 */
import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ImMember, ImMemberActions, ImMemberType } from '../store/im-member/actions';
import { PickedMember, getAddMemberListByID, getDelMemberListByID } from '../store/im-group-user/selectors';
import { getImContractsList, getImJuniors, getMemberByID, getSelfMember } from '../store/im-member/selectors';
import { IdProvider } from './id.provider';
import { ImOp } from './im-op';
import { OpObsService } from './op-obs.service';
import type { Contacts } from './server-messages';
import { ImMemberProvider } from './sql/im-member.provider';
import { SqlProvider } from './sql/sql.provider';

const NAMELESS = '匿名';

/** The contacts: the member, the agent above and the juniors below. */
@Injectable({ providedIn: 'root' })
export class ImMemberService {
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly id = inject(IdProvider);
  private readonly opObsService = inject(OpObsService);
  private readonly imMemberProvider = inject(ImMemberProvider);

  constructor() {
    const { opObsService } = this;
    // A notice is handled twice: its own contacts are applied here, and the next subscription
    // requests the list anew. The reply to that request only reaches `update`, so the two don't
    // call each other endlessly.
    opObsService.sfilter(ImOp.OpContactsReply, ImOp.OpRefreshContactsNotice).subscribe((contacts) => this.update(contacts));
    opObsService.sfilter(ImOp.OpRefreshContactsNotice).subscribe(() => this.sendGetMemberList());
  }

  sendGetMemberList(): void {
    console.info('----------------【拉取联系人信息】-----------------');
    this.opObsService.cnext(ImOp.OpContacts, { messageID: this.id.id() });
  }

  loadMemberList(): void {
    this.store.dispatch(ImMemberActions.LoadMemberList());
  }

  /**
   * Resets the store's state only; the rows in the database are not touched here.
   */
  rest(): void {
    this.store.dispatch(ImMemberActions.Reset());
  }

  getImUser(): Signal<ImMember | undefined> {
    return this.store.selectSignal(getSelfMember);
  }

  getImJuniors(): Signal<ImMember[]> {
    return this.store.selectSignal(getImJuniors);
  }

  getImContractsList(): Signal<{ agent: ImMember | undefined; juniors: ImMember[] }> {
    return this.store.selectSignal(getImContractsList);
  }

  getMemberByID(userID: string): Signal<ImMember | undefined> {
    return this.store.selectSignal(getMemberByID(userID));
  }

  getAddMemberListByID(groupID: string): Signal<PickedMember[]> {
    return this.store.selectSignal(getAddMemberListByID(groupID));
  }

  getDelMemberListByID(groupID: string): Signal<PickedMember[]> {
    return this.store.selectSignal(getDelMemberListByID(groupID));
  }

  /** What others in a group may read: a user name is half of what a login needs. */
  publicName(userID: string, nickname: string): string {
    // A junior "tom1" without a nickname is listed as "tom1" by `update`; the comparison finds the
    // user name and returns `匿名`. For a `userID` that isn't among the contacts there is nothing to
    // compare, and the nickname is returned as it came.
    return this.getMemberByID(userID)()?.username === nickname ? NAMELESS : nickname;
  }

  private update({ success, user, agent, juniors }: Contacts): void {
    // A failed answer changes nothing: the contacts known so far stay in the store and the
    // database.
    if (!success) return;
    console.info('----------------【拉取联系人信息成功】-----------------');
    // Whoever has chosen no nickname gets one here. A junior's is the user name, which nobody but the agent may see: others
    // are told `publicName`.
    const members: ImMember[] = [
      { ...user, nickname: user.nickname || NAMELESS, type: ImMemberType.USER },
      ...(agent ? [{ ...agent, nickname: agent.nickname || '上级', type: ImMemberType.AGENT }] : []),
      ...juniors.map((junior) => ({ ...junior, nickname: junior.nickname || junior.username, type: ImMemberType.JUNIOR })),
    ];
    this.store.dispatch(ImMemberActions.UpdateMember(members));
    this.sql.start(this.imMemberProvider.insertAll(members));
  }
}
