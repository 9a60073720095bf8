/*
 * Builds the members with whom an area starts: a few written by hand, each for a certain
 * situation, and many made up by a seeded generator. They form a tree through agentName alone, so
 * a junior's agentName has to match the userName of a member in the same list. The helper junior
 * fills in what people below an agent have in common, and juniors calls it with random details.
 * Each call of seedMembers builds the list anew, and the area decides only about the balances.
 */
import dayjs from 'dayjs';
import { portraits } from '../../art/portraits.ts';
import type { Area } from '../world.ts';
import { CASH_PASSWORD, createMember, PASSWORD, TIME, type Card, type Member } from './members.ts';
import { seeded } from './numbers.ts';

/** Play money: whoever sees this balance is in the test area. */
const TEST_BALANCE = 100000;

/** Without a host: chats come by a socket, which doesn't know by what address the app has reached us. */
const portrait = (name: keyof typeof portraits): string => `outside/portrait/${name}`;
const everyPortrait = (Object.keys(portraits) as (keyof typeof portraits)[]).map(portrait);

/**
 * "chief" stands above "demo", below whom there are three levels. "crowd" has more juniors than fit any screen,
 * "fresh" knows nobody.
 */
export function seedMembers(area: Area): Member[] {
  // Some are there for one path through the login: "bind" has to set up an authenticator, "guard"
  // already has one and is asked for a code, and "moved" fails the location check until a card
  // number and its account name are given. "demo" gets 45 direct juniors: "player", eight written
  // out in team, and 36 made up.
  const members = [
    createMember('chief', PASSWORD, {
      cashPassword: CASH_PASSWORD,
      nickname: '老周',
      avatar: portrait('boss'),
      createTime: LONG_AGO,
      lastLoginTime: EARLIER,
      bankAccountName: '周建国',
      userType: 3,
      rebate: 8.5,
      balanceAmount: 654321.5,
    }),
    createMember('demo', PASSWORD, {
      agentName: 'chief',
      avatar: portrait('leader'),
      createTime: LONG_AGO,
      lastLoginTime: EARLIER,
      cashPassword: CASH_PASSWORD,
      nickname: '锦鲤小队长',
      bankAccountName: '陈嘉明',
      userType: 2,
      rebate: 8,
      balanceAmount: 12345.678,
      wallets: { AG: 123456.78, SEXY: 0, OG: 88 },
      coinAmount: 268.5,
      test: true,
      cards: [
        card('1001', 'ICBC', '中国工商银行', '6222021001116245702'),
        card('1002', 'USDT', 'USDT-TRC20', 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE', 1),
        card('1003', 'SPDB', '上海浦东发展银行', '6230910199012345671'),
        card('1004', 'ALIPAY', '支付宝', 'jiaming88@mail.cn'),
        card('1005', 'ICBC', '中国工商银行', '6212261001098765432'),
      ],
      questions: [
        { id: '1', question: '您的出生地是?', answer: '成都' },
        { id: '2', question: '您的小学校名是?', answer: '实验小学' },
        { id: '3', question: '您最喜欢的运动是?', answer: '羽毛球' },
      ],
    }),
    createMember('player', PASSWORD, {
      agentName: 'demo',
      avatar: portrait('singer'),
      createTime: LONG_AGO,
      lastLoginTime: EARLIER,
      cashPassword: CASH_PASSWORD,
      nickname: '晚风',
      bankAccountName: '林晓雯',
      balanceAmount: 500,
      toBeBet: 120,
      wallets: { VR: 88 },
      cards: [card('2001', 'CCB', '中国建设银行', '6217001210012345678')],
    }),
    createMember('bind', PASSWORD, { agentName: 'chief', nickname: '先绑后玩', balanceAmount: 300, gaSwitch: 1 }),
    createMember('guard', PASSWORD, { agentName: 'chief', nickname: '双重保险', balanceAmount: 8800, gaSwitch: 1, authenticator: true }),
    createMember('moved', PASSWORD, {
      agentName: 'chief',
      cashPassword: CASH_PASSWORD,
      nickname: '四海为家',
      bankAccountName: '王小明',
      balanceAmount: 1200.5,
      travels: true,
      cards: [card('5001', 'BOC', '中国银行', '6216610100012345678')],
    }),
    createMember('fresh', PASSWORD),
    createMember('crowd', PASSWORD, { agentName: 'chief', nickname: '人山人海', userType: 1, balanceAmount: 5000 }),
    ...team(),
    ...juniors('crowd', 2000),
  ];
  // Only the main balance is replaced, by spreading each member into a new object; wallets, coins
  // and cards stay as they are above.
  return area === 'test' ? members.map((member) => ({ ...member, balanceAmount: TEST_BALANCE })) : members;
}

const ago = (minutes: number) => dayjs().subtract(minutes, 'minutes').format(TIME);

/**
 * Both are worked out once, when the module loads, so they don't move while the program runs:
 * 300000 minutes are a good 208 days, 200 are 3 hours 20 minutes.
 */
const LONG_AGO = ago(300000);
const EARLIER = ago(200);

/**
 * What is in `more` comes last and wins over the defaults. A login whose length is a multiple of
 * four, such as "anan", gets no wallet here, because spreading the number 0 adds nothing.
 */
const junior = (agentName: string, userName: string, nickname: string, more: Partial<Member> = {}) =>
  createMember(userName, PASSWORD, {
    agentName,
    nickname,
    cashPassword: CASH_PASSWORD,
    rebate: 7,
    balanceAmount: 1000,
    // Most have played there.
    ...(userName.length % 4 && { wallets: { AG: 0 } }),
    createTime: LONG_AGO,
    lastLoginTime: EARLIER,
    ...more,
  });

/** Below "demo", who has juniors for three pages: on each further level somebody has them for two. */
const team = () => [
  junior('demo', 'Apple88', '苹果姐姐', { avatar: portrait('sister'), userType: 1, rebate: 7.8, balanceAmount: 223456.789 }),
  junior('demo', 'anan', '安安', { avatar: portrait('student'), rebate: 7.25 }),
  junior('demo', 'Zhang2020', '张三丰', { avatar: portrait('master'), userType: 1, rebate: 7.5 }),
  junior('demo', 'zoe', '', { avatar: portrait('cook') }),
  junior('demo', '7star', '七星连珠', { avatar: portrait('runner'), balanceAmount: 77.7 }),
  junior('demo', '小龙女', '古墓派传人', { avatar: portrait('dreamer') }),
  junior('demo', 'wanderingcloudsoverthesouthernsea1998', '云卷云舒看尽南海潮起潮落的老船长和他的一只猫', { avatar: portrait('captain') }),
  junior('demo', 'quiet', '', { avatar: '', cashPassword: '', balanceAmount: 0, lastLoginTime: '' }),
  ...juniors('demo', 36),
  junior('Apple88', 'brook', '小溪', { avatar: portrait('painter'), userType: 1, rebate: 7.5 }),
  ...juniors('Apple88', 23),
  ...juniors('brook', 22),
  ...juniors('Zhang2020', 3),
];

/** Any number of people who are nobody in particular. */
function juniors(agentName: string, count: number): Member[] {
  // Seeded by the agent's name, so the same agent gets the same random choices again. They are
  // drawn in the order in which the code below asks for them: a new pick in between changes
  // everybody after it.
  const random = seeded(agentName);
  const pick = (from: string | string[]) => from[Math.floor(random() * from.length)];
  const syllables = 'an bo chen dan fei gao hua jia kai lin mei ning qi rui shan tao wei xin yan zhi'.split(' ');
  // From 3 minutes to almost 35 days ago, counted from this call. ago ignores the index that map
  // also passes.
  const logins = [3, 90, 1500, 4000, 50000].map(ago);
  // The highest rebate in the team. Up to 19 tenths are taken off below, which gives 5.1 to 7
  // under "brook" and 5.5 to 7.4 elsewhere.
  const rebate = agentName === 'brook' ? 7 : 7.4;
  return Array.from({ length: count }, (_, index) => {
    // The index keeps logins under one agent apart: the third under "demo" ends in 42, the length
    // of "demo" and then index 2.
    const name = pick(syllables) + pick(syllables) + agentName.length + index;
    // The first and every third login after it start with a capital, so lists hold names of both
    // kinds.
    return junior(
      agentName,
      index % 3 ? name : name[0].toUpperCase() + name.slice(1),
      `${pick('小大老阿')}${pick('鱼虎熊猫鹿鹰马牛')}${index + 1}`,
      {
        avatar: pick(everyPortrait),
        rebate: Math.round(rebate * 10 - Math.floor(random() * 20)) / 10,
        balanceAmount: Math.floor(random() * 300000) / 100,
        lastLoginTime: pick(logins),
      },
    );
  });
}

function card(memberCardID: string, bankNO: string, bankName: string, cardNO: string, isCoin: 0 | 1 = 0): Card {
  return { memberCardID, bankNO, bankName, cardNO, isCoin };
}
