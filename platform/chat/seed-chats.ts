/*
 * Writes ready-made conversations into the chats, mostly through the calls that the socket
 * operations use, with send times counted back from now. Private messages come first, then a group
 * that demo owns, then a group of another member that is renamed, given a notice and joined. Each
 * group is stored in chats.groups before the first message to it.
 */
import type { World } from '../world.ts';
import type { Chats } from './chats.ts';
import { CLERK, newID } from './post-office.ts';

const MINUTE = 60000;

/** What waits for "demo" at the first login. "player" is one of the juniors, and writes from an app of their own. */
export function seedChats(chats: Chats, { members }: World): void {
  // The name must exist in the world; an unknown one throws here when userID is read.
  const id = (userName: string) => members.get(userName)!.userID;
  const demo = id('demo');
  chats.present.add(id('player'));
  const ago = (minutes: number) => ({ sendTime: Date.now() - minutes * MINUTE });

  chats.write(id('chief'), demo, '嘉明，这个月的团队业绩不错，继续保持！', ago(3000));
  chats.write(id('chief'), demo, '周五晚上八点开会，记得通知下面的人。', ago(1500));
  chats.write(id('chief'), demo, '资料在这里 <b>http://qorvane.example/plan?a=1&b=2</b>', ago(12));
  chats.write(CLERK, demo, '您好，您的提现已经处理完成，请注意查收。', ago(90));
  chats.write(id('anan'), demo, '在吗？👩‍🌾', ago(30));
  // Counts down so that the oldest is written first, since boxes keep the order of writing: 99
  // gives issue 1, 299 minutes ago, and 1 gives issue 99, 201 minutes ago.
  for (let count = 99; count > 0; count--) chats.write(id('7star'), demo, `第${100 - count}期我又没中`, ago(200 + count));
  for (let count = 100; count > 0; count--)
    chats.write(id('小龙女'), demo, count % 9 ? '嗯' : '古墓里信号不好，'.repeat(count), ago(400 + count));

  const own = { roomID: 'OWNGROUP', name: '锦鲤冲冲冲', notice: '每晚九点一起看开奖', owner: demo };
  chats.groups.set(own.roomID, { ...own, userIDs: [demo, id('player'), id('Apple88'), id('anan'), id('zoe'), id('quiet')] });
  chats.writeToGroup(id('Apple88'), chats.groups.get(own.roomID)!, '今晚人齐吗？', ago(20));

  const apple = members.get('Apple88')!;
  const theirs = { roomID: 'APPLEGROUP', name: '', notice: '', owner: apple.userID, userIDs: [apple.userID, demo, id('brook')] };
  chats.groups.set(theirs.roomID, theirs);
  chats.writeToGroup(apple.userID, theirs, '大家好，我建了一个群', ago(60));
  chats.rename(newID(), apple, { roomID: theirs.roomID, roomName: '苹果园' });
  chats.rename(newID(), apple, { roomID: theirs.roomID, roomName: '' });
  chats.announce(newID(), apple, { roomID: theirs.roomID, notice: '只聊彩票，不发广告。' });
  // Brook is in the group already, so another junior of Apple88 is picked; if there is none,
  // nobody joins.
  const [guest] = chats.contactsOf(apple).filter(({ agentName, userName }) => agentName === 'Apple88' && userName !== 'brook');
  if (guest) {
    const change = { roomID: theirs.roomID, userIDs: [guest.userID], names: [guest.nickname], sendTime: Date.now() - MINUTE };
    chats.join(newID(), apple, change);
  }
  // Half a minute ago, and so later than the join, which is dated one minute back.
  chats.writeToGroup(id('brook'), theirs, '欢迎欢迎 👏', ago(0.5));
}
