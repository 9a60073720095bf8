/*
 * Keeps the chats of one area: who is connected, which groups exist, and how a message gets to its
 * receivers. Private messages, group messages and group notices become letters for the post
 * office, while lottery rooms are spoken to directly, through the visitors now connected. Whoever
 * changes an existing group must first pass the check that they own it. A visitor has to enter
 * before a room can reach it.
 */
import { refuse, text } from '../api/call.ts';
import { userTypes, type Member } from '../api/members.ts';
import { agentOf, juniorsOf } from '../api/tree.ts';
import type { World } from '../world.ts';
import type { OpName } from './frames.ts';
import { startLife } from './life.ts';
import { PostOffice, newID, privately } from './post-office.ts';
import { seedChats } from './seed-chats.ts';
import type { Visitor } from './visitor.ts';

export interface Group {
  roomID: string;
  name: string;
  notice: string;
  owner: string;
  /**
   * The owner is among them from the start, and whoever is listed is a receiver of what is posted
   * to the group.
   */
  userIDs: string[];
}

/** The conversations of one area, and who takes part in them. */
export class Chats {
  readonly post = new PostOffice();
  readonly groups = new Map<string, Group>();
  /** Those whose app has been here write for themselves. */
  readonly present = new Set<string>();
  readonly #world: World;

  constructor(world: World) {
    this.#world = world;
  }

  enter(visitor: Visitor): void {
    this.present.add(visitor.userID);
    this.post.visitors.add(visitor);
  }

  leave(visitor: Visitor): void {
    // A second call for the same visitor ends here, so the room hears of the departure once. The
    // userID stays in `present`, so nobody starts to answer for a member who has merely gone
    // offline.
    if (!this.post.visitors.delete(visitor)) return;
    this.moveTo(visitor, '');
  }

  member(userID: string): Member | undefined {
    return this.#world.members.values().find((member) => member.userID === userID);
  }

  /** The agent above and the juniors directly below. */
  contactsOf(member: Member): Member[] {
    return [agentOf(this.#world, member) ?? [], juniorsOf(this.#world, member)].flat();
  }

  contactList(member: Member): object {
    const agent = agentOf(this.#world, member);
    const juniors = juniorsOf(this.#world, member).map(cardOf);
    return { success: true, user: cardOf(member), ...(agent && { agent: cardOf(agent) }), ...(juniors.length && { juniors }) };
  }

  /** From one person to another; `more` is what the sender's app adds. */
  write(sender: string, receiver: string, content: string, more: Record<string, unknown> = {}): boolean {
    // `more` may replace the id, type and time, but sender, receiver and content come after it and
    // can't be overridden.
    const message = { id: newID(), messageType: 'TEXT', opType: 0, sendTime: Date.now(), ...more, sender, receiver, content };
    return this.post.post(
      {
        id: message.id,
        op: 'OpReceivePushMsg',
        sender,
        conversation: privately(sender, receiver),
        payload: { ...message, roomID: receiver },
      },
      [receiver],
    );
  }

  writeToGroup(sender: string, { roomID, userIDs }: Group, content: string, more: Record<string, unknown> = {}): boolean {
    const message = { id: newID(), messageType: 'TEXT', opType: 0, sendTime: Date.now(), ...more, sender, roomID, content };
    return this.post.post({ id: message.id, op: 'OpReceiveRoomMsg', sender, conversation: roomID, payload: message }, userIDs);
  }

  groupOf(userID: string, roomID: string): Group {
    const group = this.groups.get(roomID);
    return group?.userIDs.includes(userID) ? group : refuse('您不在该群聊中！');
  }

  create(id: string, owner: Member, { roomID, userIDs, sendTime }: { roomID: string; userIDs: string[]; sendTime: number }): void {
    // A roomID that exists already is left as it is, so a repeated request changes nothing and
    // sends nothing.
    if (this.groups.has(roomID)) return;
    // Checked before anything is stored, so a refusal leaves no group behind. The group then
    // begins with its owner alone, and join adds the others and sends the notice.
    const invited = this.#juniors(owner, userIDs);
    this.groups.set(roomID, { roomID, name: '', notice: '', owner: owner.userID, userIDs: [owner.userID] });
    this.join(id, owner, { roomID, userIDs, names: invited.map(({ nickname }) => nickname || '匿名'), sendTime });
  }

  join(id: string, owner: Member, { roomID, userIDs, names, sendTime }: Change): void {
    const group = this.#ownGroup(owner, roomID);
    this.#juniors(owner, userIDs);
    // The set drops those who are already in. The list grows before the notice goes out, so
    // newcomers are among its receivers.
    group.userIDs = [...new Set([...group.userIDs, ...userIDs])];
    this.notify(id, 'OpJoinRoomNotice', owner.userID, group, { names, userIDs, sendTime });
  }

  /** Those who are removed are told, too. */
  remove(id: string, owner: Member, { roomID, userIDs, names, sendTime }: Change): void {
    const group = this.#ownGroup(owner, roomID);
    // Must come before the list shrinks, because notify takes its receivers from group.userIDs.
    this.notify(id, 'OpLeaveRoomNotice', owner.userID, group, { names, userIDs, sendTime });
    group.userIDs = group.userIDs.filter((userID) => !userIDs.includes(userID));
  }

  rename(id: string, owner: Member, payload: { roomID: string; roomName: string }): void {
    const group = this.#ownGroup(owner, payload.roomID);
    group.name = text(payload, 'roomName');
    this.notify(id, 'OpChangeRoomNameNotice', owner.userID, group, { roomName: group.name });
  }

  announce(id: string, owner: Member, payload: { roomID: string; notice: string }): void {
    const group = this.#ownGroup(owner, payload.roomID);
    group.notice = text(payload, 'notice');
    this.notify(id, 'OpChangeRoomNoticeNotice', owner.userID, group, { notice: group.notice });
  }

  dissolve(owner: Member, roomID: string): void {
    this.groups.delete(this.#ownGroup(owner, roomID).roomID);
  }

  notify(id: string, op: OpName, sender: string, { roomID, userIDs }: Group, payload: object): void {
    this.post.post({ id, op, sender, conversation: roomID, payload: { roomID, ...payload } }, userIDs);
  }

  infoOf({ roomID, name, notice, owner, userIDs }: Group): object {
    // A userID without a member in this area is left out instead of failing the whole answer.
    const users = userIDs.flatMap((userID) => {
      const member = this.member(userID);
      return member ? [{ userID, nickname: '', userNickname: member.nickname || '匿名', avatar: member.avatar, vip: 0 }] : [];
    });
    return { roomID, owner, notice, roomName: name, users };
  }

  /** Into another lottery's room, or out of all. */
  moveTo(visitor: Visitor, lotteryID: string, guest = guestOf(visitor.member)): void {
    const before = visitor.lotteryID;
    // Set before anybody is told: tellRoom picks visitors by this field, so one who changes from
    // cqssc to tjssc hears their own arrival in tjssc but not their own leaving of cqssc.
    visitor.lotteryID = lotteryID;
    if (before === lotteryID) return;
    if (before) this.tellRoom(before, 'OpLeaveLotteryRoomNotice', guest);
    if (lotteryID) this.tellRoom(lotteryID, 'OpJoinLotteryRoomNotice', guest);
  }

  tellRoom(lotteryID: string, op: OpName, payload: object): void {
    // This goes past the post office, so no letter is made for those who are absent. The payload
    // travels as JSON text inside the message.
    for (const visitor of this.post.visitors) {
      if (visitor.lotteryID === lotteryID) visitor.say(op, { messageID: newID(), payload: JSON.stringify({ ...payload, lotteryID }) });
    }
  }

  #ownGroup({ userID }: Member, roomID: string): Group {
    // An unknown group and a group of other people give the same refusal here; the one about the
    // owner is for members.
    const group = this.groupOf(userID, roomID);
    return group.owner === userID ? group : refuse('只有群主可以修改！');
  }

  #juniors(owner: Member, userIDs: string[]): Member[] {
    const juniors = juniorsOf(this.#world, owner);
    // One userID that isn't directly below the owner refuses the whole list.
    return userIDs.map((userID) => juniors.find((junior) => junior.userID === userID) ?? refuse('该用户不是您的下级！'));
  }
}

/**
 * The names are just passed on in the notice; membership goes by userIDs.
 */
export interface Change {
  roomID: string;
  userIDs: string[];
  names: string[];
  sendTime: number;
}

const guestOf = ({ userID, nickname }: Member) => ({ sender: userID, nickname });

/** Agents have a label beside their name. */
function cardOf({ userID, userName, nickname, avatar, userType }: Member): object {
  return { userID, username: userName, nickname, userDesc: userType === 1 ? userTypes[userType] : '', avatar, vip: 0 };
}

/** What one area remembers of its chats, with people who write and answer. */
export function chats(world: World): Chats {
  const made = new Chats(world);
  seedChats(made, world);
  startLife(made);
  return made;
}
