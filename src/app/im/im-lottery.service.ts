/*
 * Carries the chat of a lottery's room between the server and the store. Joining and leaving send
 * the visitor's data to the server and note which room counts as the current one. Incoming lines
 * and notices pass through `hear`, which checks sender and room before it dispatches them. The
 * member's own lines take another path: `addMessage` puts them into the store itself and then
 * sends them.
 */
import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { sameCode } from '../core/helpers/numbers';
import { ImLotteryActions, ImLotteryMessage } from '../store/im-lottery/actions';
import { getImLotteryState } from '../store/slices';
import { ImMessageType } from '../store/im-message/actions';
import { IdProvider } from './id.provider';
import { ImMemberService } from './im-member.service';
import { ImOp } from './im-op';
import { OpObsService } from './op-obs.service';
import { plainType } from './spoken';

type Visitor = Pick<ImLotteryMessage, 'sender' | 'nickname'>;

/** The lotteries' public rooms. What is said in them is kept nowhere. */
@Injectable({ providedIn: 'root' })
export class ImLotteryService {
  private readonly store = inject(Store);
  private readonly id = inject(IdProvider);
  private readonly opObsService = inject(OpObsService);
  private readonly user = inject(ImMemberService).getImUser();
  /** The room that the member is in. Null after leaving the last one: its lines may still be on the way, and are left out. */
  private joined?: { lotteryID: string; visitor: Visitor } | null;

  constructor() {
    const { opObsService } = this;
    const notice = (content: string) => ({ content, messageType: ImMessageType.NOTICE });
    opObsService
      .sfilter(ImOp.OpReceiveLotteryRoomMsg)
      .subscribe(({ payload }) => this.hear(payload, { messageType: plainType(payload.messageType) }));
    opObsService
      .sfilter(ImOp.OpJoinLotteryRoomNotice)
      .subscribe(({ payload }) => this.hear(payload, notice(`[${payload.nickname}]进入聊天室`)));
    opObsService
      .sfilter(ImOp.OpLeaveLotteryRoomNotice)
      .subscribe(({ payload }) => this.hear(payload, notice(`[${payload.nickname}]离开聊天室`)));
  }

  joinLotteryRoom(lotteryID: string, { sender, nickname }: Visitor): void {
    // Noted before the request goes out, so that `hear` already measures what follows against the
    // new room, and `reJoinLotteryRoom` can repeat the request.
    this.joined = { lotteryID, visitor: { sender, nickname } };
    this.visit(ImOp.OpJoinLotteryRoom, lotteryID, this.joined.visitor);
  }

  /** The server has forgotten the room with the old connection. */
  reJoinLotteryRoom(): void {
    if (this.joined) this.joinLotteryRoom(this.joined.lotteryID, this.joined.visitor);
  }

  leaveLotteryRoom(lotteryID: string, { sender, nickname }: Visitor): void {
    // Leaving another room than the current one keeps the current one: after joining A, then B, a
    // late leave of A still tells the server, but B's lines go on arriving.
    if (sameCode(this.joined?.lotteryID, lotteryID)) this.joined = null;
    this.visit(ImOp.OpLeaveLotteryRoom, lotteryID, { sender, nickname });
  }

  addMessage(lotteryID: string, message: Omit<ImLotteryMessage, 'messageID' | 'lotteryID'>): void {
    // The line in the store and the packet to the server carry the same new `messageID`.
    const complete = { ...message, messageID: this.id.id(), lotteryID };
    this.store.dispatch(ImLotteryActions.AddMessage({ lotteryID, message: complete }));
    this.opObsService.cnext(ImOp.OpLotteryRoomMsg, { messageID: complete.messageID, payload: complete });
  }

  getImLotteryMessage(): Signal<ImLotteryMessage[]> {
    return this.store.selectSignal(getImLotteryState);
  }

  resetMessage(): void {
    this.store.dispatch(ImLotteryActions.Reset());
  }

  private visit(op: ImOp, lotteryID: string, visitor: Visitor): void {
    this.opObsService.cnext(op, { messageID: lotteryID, payload: { ...visitor, lotteryID } });
  }

  /** The server sends the member's own lines back, too. They are left out: the chat shows them already. */
  private hear(payload: ImLotteryMessage, line: Partial<ImLotteryMessage>): void {
    if (!payload.sender || sameCode(payload.sender, this.user()?.userID)) return;
    // Until the first join `joined` is undefined and no room is filtered out. Null, after leaving,
    // does filter.
    if (this.joined !== undefined && !sameCode(payload.lotteryID, this.joined?.lotteryID)) return;
    // `line` comes after `payload`, so a notice's text and type replace what the server sent.
    this.store.dispatch(ImLotteryActions.AddMessage({ lotteryID: payload.lotteryID, message: { ...payload, ...line, own: false } }));
  }
}
