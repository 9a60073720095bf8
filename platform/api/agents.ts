/*
 * Serves what agents do for the members below them: opening accounts and links, setting rebates,
 * moving quotas and money, and reading the team's figures. Handlers reserved to agents pass the
 * member through agent(), which refuses type 0, and those that name a junior look that one up with
 * juniorNamed. A registration link lives in two states under one linkID: regLinks holds the rows
 * of the list, referrals the limits and the count of uses. Checks come before changes, as refuse
 * ends the request.
 */
import dayjs from 'dayjs';
import { checkCashPassword } from './account.ts';
import { move, rounded, type Entry } from './book.ts';
import { Page, number, refuse, text, type MemberCall, type Routes } from './call.ts';
import { TIME, createMember, userTypes, type Member, type UserType } from './members.ts';
import { daysOf } from './queries.ts';
import { quotasOf, takeQuota } from './quotas.ts';
import { referrals } from './registration.ts';
import { mainEntries, sums } from './reports.ts';
import { secret } from './secrets.ts';
import { juniorNamed, juniorsOf, membersMeant, teamOf } from './tree.ts';
import type { World } from '../world.ts';

/** What an agent does for the team: accounts, links, rebates, quotas, and money. */
export const agents: Routes = {
  'GET app/agent/level': ({ member }) => levelsOf(agent(member)),
  'POST app/agent': openAccount,
  'GET app/agent/team/detail': ({ world, member }) => {
    const team = teamOf(world, agent(member));
    const agentCount = team.filter(({ userType }) => userType > 0).length;
    // Adding up fractions leaves tiny errors in the last digits, hence the rounding of the total.
    const balanceAmount = rounded(team.reduce((total, each) => total + each.balanceAmount, 0));
    return { teamCount: team.length, agentCount, memberCount: team.length - agentCount, balanceAmount };
  },
  'POST app/agent/team/stats': (call) => sums(teamEntries(call)),
  'POST app/agent/team/chart': teamChart,
  'POST app/agent/rebate/upgrade': raiseRebate,
  'PUT app/agent/quota': moveQuotas,
  'GET app/quota/:userName': ({ world, member, params }) => {
    // Members may ask for their own quotas without being agents; only for another name is the
    // right checked.
    const asked = params.userName === member.userName ? member : juniorNamed(world, agent(member), params.userName);
    const [own, theirs] = [quotasOf(world, member), quotasOf(world, asked)];
    // Some ids come as texts, as from the real servers.
    return levelsOf(member).map(({ userType, userDesc }, index) => ({
      quotaID: index % 2 ? String(userType) : userType,
      rebateLevel: userDesc,
      quotaLeft: own[userType],
      subQuotaLeft: theirs[userType],
    }));
  },
  'POST app/mem/list': memberList,
  'GET app/mem/:userID': ({ world, member, params }) =>
    shown([member, ...teamOf(world, member)].find(({ userID }) => userID === params.userID) ?? refuse('该用户不是您的下级！')),
  'POST app/reglink': createLink,
  'DELETE app/reglink/:linkID': ({ world, member, params }) => {
    const links = world.state(regLinks);
    // The owner is compared as well, so an agent who gives the number of someone else's link is
    // told that there is none.
    const index = links.findIndex(({ linkID, agentName }) => linkID === params.linkID && agentName === member.userName);
    if (index < 0) refuse('链接不存在！');
    // It keeps its number: a new link would get that of another one.
    world.state(referrals).get(links[index].linkID)!.expires = 0;
    links.splice(index, 1);
  },
  'POST app/reglink/list': ({ world, member, body, origin }) =>
    new Page(
      world
        .state(regLinks)
        .filter(({ agentName }) => agentName === member.userName)
        .map((link) => ({ ...link, regLink: addressOf(origin, link.linkID), useCnt: usesOf(world, link.linkID) })),
      body,
    ),
  'POST app/dw/transfer': transfer,
};

/**
 * Hands the member back, so that the check can stand right where the member is used.
 */
const agent = (member: Member) => (member.userType > 0 ? member : refuse('您没有代理权限！'));

const shown = ({ userID, userName, lastLoginTime, rebate, userType, balanceAmount }: Member) => ({
  userID,
  userName,
  lastLoginTime,
  rebate,
  userDesc: userTypes[userType],
  balanceAmount,
});

/** Not in the order of their types: the client may not count on it. */
const levelsOf = ({ userType, rebate }: Member) =>
  ([1, 0, 2, 3] as UserType[])
    .filter((type) => type <= userType)
    .map((type) => ({ userType: type, userDesc: userTypes[type], userRebate: type < 2 ? rebate : Math.max(rebate - 0.5, 0) }));

/**
 * One letter and 5 to 19 more characters make the 6 to 20 of the message; capitals are allowed.
 */
const names = /^[a-z][a-z0-9]{5,19}$/i;

function openAccount({ world, member, body, origin }: MemberCall): string {
  // Only levels up to the agent's own type are found. Each brings its highest rebate: an agent
  // with 7.5 may give 7.5 to types 0 and 1 but 7 to types 2 and 3, and never less than 0 is
  // offered.
  const level = levelsOf(agent(member)).find(({ userType }) => userType === number(body, 'userType')) ?? refuse('开户类别错误！');
  const userName = text(body, 'userName');
  const password = text(body, 'userPwd');
  const rebate = Number(text(body, 'rebate'));
  if (!names.test(userName)) refuse('用户名为6-20位字母或数字，字母开头！');
  if (world.members.has(userName)) refuse('用户名已存在！');
  if (!/^[a-z]\d{6}$/.test(password)) refuse('密码格式错误！');
  // Written as a negation so that a text that is no number is refused too: NaN fails both
  // comparisons.
  if (!(rebate >= 0 && rebate <= level.userRebate)) refuse('返点超出范围！');
  // Stands after the checks, so a refused name, password or rebate costs no quota, and before the
  // account is made, so there is none without a quota.
  takeQuota(world, member, level.userType);
  world.members.set(userName, createMember(userName, password, { agentName: member.userName, userType: level.userType, rebate }));
  return [userName, password, `${origin}/`].join('&');
}

interface RegLink {
  linkID: string;
  agentName: string;
  userDesc: string;
  createTime: string;
  rebate: number;
  totalCnt: number;
  expireTime: string;
}

const addressOf = (origin: string, linkID: string) => `${origin}/#/link-reg/${linkID}`;
/**
 * A link that referrals doesn't know counts as unused.
 */
const usesOf = (world: World, linkID: string) => world.state(referrals).get(linkID)?.uses ?? 0;

function createLink({ world, member, body, origin }: MemberCall): string {
  const level = levelsOf(agent(member)).find(({ userType }) => userType === number(body, 'userType')) ?? refuse('开户类别错误！');
  const rebate = Number(text(body, 'rebate'));
  if (!(rebate >= 0 && rebate <= level.userRebate)) refuse('返点超出范围！');
  const link = newLink(world, member, level.userType, rebate, number(body, 'totalCnt'), number(body, 'validDays'));
  // New links go to the front, so the list begins with the latest.
  world.state(regLinks).unshift(link);
  return addressOf(origin, link.linkID);
}

/**
 * Enters the link in referrals and returns its row for regLinks; storing the row is left to the
 * caller.
 */
function newLink(
  world: World,
  { userName: agentName }: Member,
  userType: UserType,
  rebate: number,
  totalCnt: number,
  days: number,
): RegLink {
  const known = world.state(referrals);
  // The number comes from the count of known referrals: with 45 of them the next is 880045. This
  // holds only as long as no entry is ever removed from that map.
  const linkID = String(880000 + known.size);
  // A validity of -1 gives a link without end, shown as 永久; 30 gives now plus 2592000000 ms.
  const expires = days < 0 ? Infinity : Date.now() + days * 86400000;
  known.set(linkID, { agentName, userType, rebate, uses: 0, totalCnt, expires });
  return {
    linkID,
    agentName,
    userDesc: userTypes[userType],
    createTime: dayjs().format(TIME),
    rebate,
    totalCnt,
    expireTime: expires === Infinity ? '永久' : dayjs(expires).format(TIME),
  };
}

/** Three pages of them; one is used up, one has expired. */
function regLinks(world: World): RegLink[] {
  const demo = world.members.get('demo')!;
  return Array.from({ length: 45 }, (_, index) => {
    // Index 4, for instance, makes a link for type 0 with a rebate of 0.4, 100 uses and no end.
    const link = newLink(world, demo, index % 3 ? 0 : 1, (index % 80) / 10, index % 5 ? 100 : 3, index === 7 ? -0.5 : index % 4 ? 30 : -1);
    // Index 5 is a multiple of 5, so its link allows 3 uses, and all of them are taken.
    if (index === 5) world.state(referrals).get(link.linkID)!.uses = 3;
    return link;
  });
}

function raiseRebate({ world, member, body }: MemberCall): void {
  const junior = juniorNamed(world, agent(member), text(body, 'userName'));
  const rebate = number(body, 'rebate');
  // The new rebate may equal either bound but never falls: with 8 for the agent and 7 for the
  // junior, 7 to 8 is accepted.
  if (rebate > member.rebate || rebate < junior.rebate) refuse('返点超出范围！');
  junior.rebate = rebate;
}

/**
 * Works in two rounds: each line is checked and turned into a function, and only when all have
 * passed are these run. A refusal at the last line therefore leaves the first ones unmoved as
 * well.
 */
function moveQuotas({ world, member, body }: MemberCall): void {
  const lines = Array.isArray(body) ? body : refuse('参数错误！');
  const own = quotasOf(world, agent(member));
  const moves = lines.map((line) => {
    const theirs = quotasOf(world, juniorNamed(world, member, text(line, 'userName')));
    // The id may come back as text, since the list of quotas sends some of them so.
    const type = Number(line.quotaID) as UserType;
    const offset = number(line, 'quotaOffset');
    // A positive offset gives to the junior, a negative one takes back. With 3 of one's own and 2
    // of the junior's, -2 to 3 is allowed; a count below zero is treated as none.
    if (offset > Math.max(own[type], 0) || -offset > Math.max(theirs[type], 0)) refuse('配额不足！');
    return () => {
      own[type] -= offset;
      theirs[type] += offset;
    };
  });
  for (const act of moves) act();
}

function memberList({ world, member, body }: MemberCall): Page {
  const { userName, juniorName } = body as { userName?: string | null; juniorName?: string };
  const above = juniorName ? juniorNamed(world, agent(member), juniorName) : agent(member);
  // A searched name goes through the agent's whole team and matches in any part, whatever junior
  // is given beside it. Without one, the list shows the juniors of the chosen member, or the
  // agent's own.
  const found = userName ? teamOf(world, member).filter((each) => each.userName.includes(userName)) : juniorsOf(world, above);
  return new Page(found.map(shown), body);
}

function transfer({ world, member, body }: MemberCall): void {
  const junior = juniorNamed(world, agent(member), text(body, 'userName'));
  const amount = number(body, 'requestAmount');
  checkCashPassword(member, secret(world, body, 'cashPwd'));
  const question = member.questions.find(({ id }) => id === text(body, 'pwdQuestion'));
  if (!question || question.answer !== secret(world, body, 'pwdAnswer')) refuse('密保答案错误！');
  // Zero, negative amounts and NaN fail the first test; an amount with more digits than rounded
  // keeps fails the second.
  if (!(amount > 0) || rounded(amount) !== amount) refuse('金额错误！');
  const reference = `T${Date.now()}`;
  // The agent's side comes first: should it be refused, the junior has received nothing. Both
  // movements carry the same reference, which ties them together.
  move(world, member, { type: '下级充值', amount: -amount, reference });
  move(world, junior, { type: '充值', amount, reference });
}

/** Like the total of the team report: the agent's own movements are among them. */
function teamEntries({ world, member, body }: MemberCall): Entry[] {
  // A set, because each entry of the chosen days is looked up in it.
  const team = new Set(membersMeant(world, agent(member), 5));
  return mainEntries(world, daysOf(body)).filter((entry) => team.has(entry.member));
}

/**
 * Builds five rows of figures, four of money and one of new accounts, each with one value per day
 * in the order of the dates.
 */
function teamChart(call: MemberCall): unknown {
  const { from, to } = daysOf(call.body);
  // The end is not included: from the 1st to the 4th at midnight gives three days.
  const days = Array.from({ length: dayjs(to).diff(from, 'day') }, (_, index) => dayjs(from).add(index, 'day').format('YYYY-MM-DD'));
  const dayOf = (time: number | string) => dayjs(time).format('YYYY-MM-DD');
  const entries = Map.groupBy(teamEntries(call), ({ time }) => dayOf(time));
  const opened = Map.groupBy(teamOf(call.world, call.member), ({ createTime }) => dayOf(createTime));
  // A day without entries still gets its sums, from an empty list, so no row has a gap.
  const figures = days.map((day) => sums(entries.get(day) ?? []));
  // Turns the figures around, from one object per day to one list per field, as the chart wants a
  // row for each.
  const series = ['depositAmount', 'withdrawAmount', 'actualBetAmount', 'rebateAmount'].map((field) => figures.map((each) => each[field]));
  const accounts = days.map((day) => opened.get(day)?.length ?? 0);
  return { date: days.map((day) => day.slice(5)), data: [...series, accounts].map((data) => ({ data })) };
}
