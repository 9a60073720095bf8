/*
 * Gives the chats people who talk without an app. Timers pick speakers and lines at random and
 * send them through the methods of Chats, while members in `present` are left to write for
 * themselves. Groups get a tick every 45 seconds; a lottery room has a chain of timeouts that ends
 * when nobody listens.
 */
import type { Chats } from './chats.ts';
import { CLERK, newID } from './post-office.ts';

const answers = [
  '收到，谢谢！',
  '好的 👌',
  '今晚一起看开奖吗？',
  '我刚刚中了一注，运气不错 🎉',
  '稍等，我在忙，晚点回您。',
  '哈哈哈',
  '明白了。\n我马上去看。',
];
const lines = ['这期跟哪个号？', '大单走起', '又差一个号 😭', '恭喜楼上！', '稳住，别上头', '冷号该出了吧', '下期见'];

const pick = <T>(from: readonly T[]): T => from[Math.floor(Math.random() * from.length)];
const later = (milliseconds: number, act: () => void) => setTimeout(act, milliseconds).unref();

/** People whose app was never here answer after a second or two. */
export function answerPrivately(chats: Chats, from: string, to: string): void {
  if (chats.present.has(to)) return;
  later(1000 + Math.random() * 1000, () => {
    // Asked again, since the member may have come in during the wait.
    if (!chats.present.has(to)) chats.write(to, from, to === CLERK ? '您好，客服小美为您服务，请问有什么可以帮您？' : pick(answers));
  });
}

const STEP = 45000;

/** The members of a group that a played member owns talk, rename it and bring others along. */
export function startLife(chats: Chats): void {
  let step = 0;
  setInterval(() => {
    for (const group of chats.groups.values()) {
      const owner = chats.member(group.owner);
      if (!owner || chats.present.has(owner.userID)) continue;
      // The counter runs over all groups together, so which of them gets the rename or the guest
      // depends on how many are active. At step 35 both conditions hold and the rename wins.
      step++;
      // contactsOf also brings the owner's own agent; the test of agentName leaves the juniors,
      // whom join accepts.
      const outside = chats
        .contactsOf(owner)
        .filter(({ userID, agentName }) => agentName === owner.userName && !group.userIDs.includes(userID));
      const [guest] = outside;
      if (step % 5 === 0) chats.rename(newID(), owner, { roomID: group.roomID, roomName: pick(['今晚冲一冲', '佛系看号', '']) });
      else if (step % 7 === 0 && guest) {
        const change = { roomID: group.roomID, userIDs: [guest.userID], names: [guest.nickname], sendTime: Date.now() };
        chats.join(newID(), owner, change);
      } else {
        const speakers = group.userIDs.filter((userID) => !chats.present.has(userID));
        if (speakers.length) chats.writeToGroup(pick(speakers), group, pick(lines));
      }
    }
  }, STEP).unref();
}

const busy = new WeakMap<Chats, Set<string>>();

/** Strangers talk in a lottery's room for as long as a member is there to hear them; in some rooms nobody does. */
export function fillLotteryRoom(chats: Chats, lotteryID: string): void {
  const rooms = busy.get(chats) ?? new Set<string>();
  busy.set(chats, rooms);
  // A room that is busy gets no second chain. IDs of 3, 7 or 11 characters and so on stay quiet:
  // hk6 does, while cqssc with 5 talks.
  if (rooms.has(lotteryID) || lotteryID.length % 4 === 3) return;
  rooms.add(lotteryID);
  const every = lotteryID.startsWith('ff') ? 1000 : 4000;
  const say = () => {
    // Forgetting the room lets a later call start the talk again.
    if (![...chats.post.visitors].some((visitor) => visitor.lotteryID === lotteryID)) return void rooms.delete(lotteryID);
    const stranger = {
      sender: String(9000 + Math.floor(Math.random() * 20)),
      nickname: pick(['阿强', '小幸运', '追风少年', '发财猫', '南山南']),
    };
    const chance = Math.random();
    if (chance < 0.1) chats.tellRoom(lotteryID, 'OpJoinLotteryRoomNotice', stranger);
    else if (chance < 0.2) chats.tellRoom(lotteryID, 'OpLeaveLotteryRoomNotice', stranger);
    else {
      const line = { ...stranger, messageID: newID(), content: pick(lines), messageType: 'TEXT', sendTime: Date.now(), own: true };
      chats.tellRoom(lotteryID, 'OpReceiveLotteryRoomMsg', line);
    }
    later(every, say);
  };
  later(every, say);
}
