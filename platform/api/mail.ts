/*
 * Keeps an inbox and an outbox for each member and carries letters between members, their agents
 * and customer service. Boxes are made when first asked for, and they live in the world's state
 * together with one counter for the IDs of all letters. Sending writes a copy into the sender's
 * outbox and another into each receiver's inbox, so that reading or deleting one leaves the other
 * alone. Lists go out without the bodies; opening a letter from the inbox gives the whole of it
 * and marks it as read.
 */
import dayjs, { type Dayjs } from 'dayjs';
import type { World } from '../world.ts';
import { Page, number, refuse, text, type MemberCall, type Routes } from './call.ts';
import { TIME, type Member } from './members.ts';
import { agentOf, juniorsOf } from './tree.ts';

/** What members, their agents and customer service write to each other. */
export const mail: Routes = {
  'POST app/inbox/list': ({ world, member, body }) => new Page(boxesOf(world, member).inbox, body, briefly),
  'POST app/outbox/list': ({ world, member, body }) => new Page(boxesOf(world, member).outbox, body, briefly),
  'GET app/inbox/unread_count': ({ world, member }) => boxesOf(world, member).inbox.filter((one) => !one.receiveStatus).length,
  'GET app/outbox/junior_user_names': ({ world, member }) => juniorsOf(world, member).map(({ userName }) => userName),
  'GET app/inbox/:id': ({ world, member, params }) => {
    const found = find(boxesOf(world, member).inbox, params.id);
    // Changes the stored letter itself, so the list and the unread count follow at once.
    found.receiveStatus = 1;
    return found;
  },
  'GET app/outbox/:id': ({ world, member, params }) => find(boxesOf(world, member).outbox, params.id),
  'DELETE app/inbox/:ids': ({ world, member, params }) => remove(boxesOf(world, member).inbox, params.ids),
  'DELETE app/outbox/:ids': ({ world, member, params }) => remove(boxesOf(world, member).outbox, params.ids),
  'POST app/outbox': send,
};

interface Mail {
  boxID: number;
  /** What the other one is to the owner of the box. */
  boxType: number;
  /**
   * The other side: the sender in an inbox, the receiver in an outbox, where several names are
   * joined by commas.
   */
  userName: string;
  subject: string;
  body: string;
  createTime: string;
  receiveStatus: 0 | 1;
}

/** Newest first. */
interface Boxes {
  inbox: Mail[];
  outbox: Mail[];
}

const AGENT = 0;
const JUNIOR = 1;
const SERVICE = 2;
const HELP = '在线客服';
/**
 * In milliseconds.
 */
const ANSWER_AFTER = 4000;

const mailboxes = (): { boxes: Map<string, Boxes>; lastID: number } => ({ boxes: new Map(), lastID: 52000 });

function boxesOf(world: World, member: Member): Boxes {
  const { boxes } = world.state(mailboxes);
  if (!boxes.has(member.userName)) {
    // The empty boxes must be in the map before the past is seeded: seeding asks for the boxes
    // again and would otherwise never end.
    boxes.set(member.userName, { inbox: [], outbox: [] });
    if (member.userName === 'demo') seedPast(world, member);
  }
  return boxes.get(member.userName)!;
}

type Letter = Pick<Mail, 'boxType' | 'userName' | 'subject' | 'body'>;

function put(world: World, box: Mail[], letter: Letter, more: Partial<Mail> = {}): void {
  const boxID = ++world.state(mailboxes).lastID;
  // Goes to the front, which is what keeps boxes newest first; whoever seeds old letters must
  // therefore put the oldest in first. What is in `more` comes last and so replaces the time and
  // the unread mark.
  box.unshift({ ...letter, boxID, createTime: dayjs().format(TIME), receiveStatus: 0, ...more });
}

const briefly = ({ body, ...rest }: Mail) => rest;

const find = (box: Mail[], id: string) => box.find(({ boxID }) => String(boxID) === id) ?? refuse('邮件不存在或已删除！');

function remove(box: Mail[], ids: string): void {
  // All IDs are looked up before anything is removed: one unknown ID refuses the request and
  // leaves the box as it was.
  const gone = ids.split(',').map((id) => find(box, id));
  for (const one of gone) box.splice(box.indexOf(one), 1);
}

function send({ world, member, body: sent }: MemberCall): void {
  const boxType = number(sent, 'boxType');
  const [subject, body] = [text(sent, 'subject'), text(sent, 'body')];
  if (!subject || !body) refuse('邮件主题和内容不能为空！');
  const letter = { subject, body };
  const { inbox, outbox } = boxesOf(world, member);
  // Nobody reads these letters: they get a fixed answer a little later. The timer is unrefed so
  // that a pending answer doesn't keep the process alive.
  if (boxType === SERVICE) {
    put(world, outbox, { ...letter, boxType, userName: HELP });
    const answer = {
      boxType,
      userName: HELP,
      subject: `回复：${subject}`,
      body: `您好，${member.userName}！您的来信已经收到，我们会尽快为您处理。`,
    };
    setTimeout(() => put(world, inbox, answer), ANSWER_AFTER).unref();
    return;
  }
  // Settled before anything is stored, so a refusal leaves no letter in the outbox. Each type
  // other than SERVICE and AGENT counts as a letter to juniors, named in one text with commas
  // between them.
  const receivers =
    boxType === AGENT ? [agentOf(world, member) ?? refuse('您没有上级！')] : juniorsNamed(world, member, text(sent, 'recipient'));
  put(world, outbox, { ...letter, boxType, userName: receivers.map(({ userName }) => userName).join(',') });
  for (const receiver of receivers) {
    // The type is seen from the box's owner, so it turns round on the way: a letter to one's agent
    // has 0 in the outbox and arrives there with 1, from a junior.
    const back = boxType === AGENT ? JUNIOR : AGENT;
    put(world, boxesOf(world, receiver).inbox, { ...letter, boxType: back, userName: member.userName });
  }
}

function juniorsNamed(world: World, member: Member, names: string): Member[] {
  // Only direct matches among the member's juniors count; a single wrong name refuses the whole
  // letter.
  const juniors = new Map(juniorsOf(world, member).map((junior) => [junior.userName, junior]));
  return names.split(',').map((name) => juniors.get(name) ?? refuse(`“${name}”不是您的下级！`));
}

/** Three pages of mail from everybody, some of it unread. */
function seedPast(world: World, member: Member): void {
  const { inbox, outbox } = boxesOf(world, member);
  const receive = (time: Dayjs, letter: Letter, receiveStatus: 0 | 1 = 1) =>
    put(world, inbox, letter, { createTime: time.format(TIME), receiveStatus });
  const now = dayjs();
  // Counts down from 50 days ago to 3, oldest first as `put` needs it. That makes 48 received
  // letters, of which those of days 34 and 17 are unread, and 24 sent ones, on the odd days. Day
  // 50 falls at 11 o'clock, as 50 % 12 is 2.
  for (let day = 50; day > 2; day--) {
    const time = now.subtract(day, 'day').hour(9 + (day % 12));
    receive(time, { ...ordinary[day % ordinary.length] }, day % 17 ? 1 : 0);
    if (day % 2) put(world, outbox, { ...replies[day % replies.length] }, { createTime: time.add(20, 'minute').format(TIME) });
  }
  receive(now.subtract(1, 'day').hour(20), {
    boxType: JUNIOR,
    userName: 'wanderingcloudsoverthesouthernsea1998',
    subject: '关于上周返点的计算方式，以及本周新增的几个彩种是否也按同样的比例计算，想请您有空的时候帮忙看一下',
    body: '上周的返点比我自己算的少了 12.6 元，麻烦您帮忙核对。',
  });
  // Put in last, so it stands at the top of the inbox, unread and with a long body.
  receive(now.subtract(2, 'hour'), { boxType: AGENT, userName: member.agentName, subject: '本月团队安排', body: plan }, 0);
}

const ordinary: Letter[] = [
  { boxType: SERVICE, userName: HELP, subject: '提现已到账', body: '您好，您申请的提现已经到账，请查收。如有疑问，请随时联系我们。' },
  { boxType: JUNIOR, userName: 'anan', subject: '请问怎么绑定银行卡？', body: '我在设置里没有找到，能告诉我在哪里吗？' },
  { boxType: AGENT, userName: 'chief', subject: '周末活动提醒', body: '周末有签到活动，请通知您的团队参加。' },
  { boxType: JUNIOR, userName: 'player', subject: '谢谢', body: '昨天的问题已经解决了，谢谢您！' },
  { boxType: SERVICE, userName: HELP, subject: '银行维护通知', body: '今晚 01:00 至 05:30 部分银行维护，期间提现可能延迟到账。' },
];

const replies: Letter[] = [
  { boxType: JUNIOR, userName: 'anan', subject: '在设置里的“银行卡管理”', body: '个人中心右上角进入设置，再点“银行卡管理”。' },
  { boxType: SERVICE, userName: HELP, subject: '充值没有到账', body: '今天上午充值 500 元，还没有到账，请帮忙查一下。' },
  { boxType: AGENT, userName: 'chief', subject: '团队报表', body: '本周的报表已经看过，没有问题。' },
];

const plan = [
  '各位好：',
  '',
  ...Array.from({ length: 24 }, (_, index) => `${index + 1}. 第 ${index + 1} 天：上午核对团队报表，下午回复下级的来信，晚上查看活动进度。`),
  '',
  '辛苦了！',
].join('\n');
