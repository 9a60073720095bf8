/*
 * Carries out the requests that a logged-in visitor sends over the messaging socket. The visitor
 * looks up the request's name here and calls the entry with itself and the parsed payload; the
 * entry checks its arguments and hands the work to the chats or their post office. A returned
 * object is merged into the reply, while returning nothing leaves a bare success. A Refusal thrown
 * on the way comes back to the client as `success: false`.
 */
import { refuse, text } from '../api/call.ts';
import { CLERK } from './post-office.ts';
import type { OpName } from './frames.ts';
import { answerPrivately, fillLotteryRoom } from './life.ts';
import { privately } from './post-office.ts';
import type { Visitor } from './visitor.ts';

interface Request {
  messageID: string;
  payload: any;
}

/** What each request does, and what its answer says beside `success`. */
export const operations: Partial<Record<OpName, (visitor: Visitor, request: Request) => object | void>> = {
  OpPushMsg: ({ chats, member, userID }, { messageID, payload }) => {
    const receiver = text(payload, 'receiver');
    // The clerk is no one's contact, so without the first test a message to it would be refused
    // like one to a stranger.
    const knows = receiver === CLERK || chats.contactsOf(member).some((contact) => contact.userID === receiver);
    if (!knows) refuse('对方不是您的联系人！');
    const content = checkMessage(payload, messageID);
    if (chats.write(userID, receiver, content, payload)) answerPrivately(chats, userID, receiver);
  },
  OpRoomMsg: ({ chats, userID }, { messageID, payload }) => {
    const group = chats.groupOf(userID, text(payload, 'roomID'));
    chats.writeToGroup(userID, group, checkMessage(payload, messageID), payload);
  },
  // The client names the other member in roomID, but the box is filed under both ids, sorted as
  // strings: 7 and 12 give "12_7" from either side.
  OpConsumePushMsg: ({ chats, userID }, { messageID, payload }) =>
    chats.post.consume(userID, privately(userID, text(payload, 'roomID')), messageID),
  OpConsumeRoomMsg: ({ chats, userID }, { messageID, payload }) => chats.post.consume(userID, text(payload, 'roomID'), messageID),
  OpReceivedMsg: () => undefined,

  OpContacts: ({ chats, member }) => chats.contactList(member),
  OpPullMessageGroup: ({ chats, userID }) => ({ groupIDs: chats.post.conversations(userID) }),
  OpPullMessage: ({ chats, userID }, { payload }) => ({ messages: chats.post.pull(userID, text(payload, 'groupID')) }),

  OpRoomInfo: ({ chats, userID }, { payload }) => chats.infoOf(chats.groupOf(userID, text(payload, 'roomID'))),
  OpChangeRoomName: ({ chats, member }, { messageID, payload }) => chats.rename(messageID, member, payload),
  OpChangeRoomNotice: ({ chats, member }, { messageID, payload }) => chats.announce(messageID, member, payload),
  OpDeleteRoom: ({ chats, member }, { payload }) => chats.dissolve(member, text(payload, 'roomID')),

  OpJoinLotteryRoom: (visitor, { messageID, payload }) => {
    // The lottery is named twice, as the messageID and in the payload, and the two must agree
    // before the visitor is moved.
    if (text(payload, 'lotteryID') !== messageID) refuse('参数错误！');
    visitor.chats.moveTo(visitor, messageID, payload);
    fillLotteryRoom(visitor.chats, messageID);
  },
  // The empty id stands for being in no room.
  OpLeaveLotteryRoom: (visitor, { payload }) => visitor.chats.moveTo(visitor, '', payload),
  OpLotteryRoomMsg: ({ chats, lotteryID }, { payload }) => {
    // Emptiness is tested first, so that a visitor in no room can't match a payload whose
    // lotteryID is empty too.
    if (!lotteryID || lotteryID !== text(payload, 'lotteryID')) refuse('您不在该聊天室中！');
    chats.tellRoom(lotteryID, 'OpReceiveLotteryRoomMsg', payload);
  },
};

/** What is written by hand: text that is no system line, under the request's own id. */
function checkMessage(payload: any, messageID: string): string {
  // Blank text is refused, but what passes is returned untrimmed. The opType must be the number 0;
  // the string "0" is refused.
  const content = text(payload, 'content');
  if (payload.id !== messageID || payload.messageType !== 'TEXT' || payload.opType !== 0 || !content.trim()) refuse('参数错误！');
  return content;
}
