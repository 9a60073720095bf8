import type { Area } from '../world.ts';

/** Where a member's money is paid out to. */
export interface Card {
  memberCardID: string;
  bankNO: string;
  bankName: string;
  cardNO: string;
  /** 1: a wallet that is paid in a digital currency. */
  isCoin: 0 | 1;
}

export interface Question {
  id: string;
  question: string;
  answer: string;
}

export interface Member {
  userName: string;
  password: string;
  /** Empty until the member binds one. */
  cashPassword: string;
  nickname: string;
  /** Empty until bound. All cards must be in this name. */
  bankAccountName: string;
  /** 0: a player; above 0: an agent. */
  userType: number;
  rebate: number;
  balanceAmount: number;
  coinAmount: number;
  /** May use the test area. */
  test: boolean;
  gaSwitch: 0 | 1;
  /** An authenticator is bound. */
  authenticator: boolean;
  /** Logs in from somewhere new each time. */
  travels: boolean;
  cards: Card[];
  questions: Question[];
}

export const PASSWORD = 'a123456';
export const CASH_PASSWORD = '888888';

/** Play money: whoever sees this balance is in the test area. */
const TEST_BALANCE = 100000;

export function createMember(userName: string, password: string, more: Partial<Member> = {}): Member {
  return {
    userName,
    password,
    cashPassword: '',
    nickname: '',
    bankAccountName: '',
    userType: 0,
    rebate: 7.5,
    balanceAmount: 0,
    coinAmount: 0,
    test: false,
    gaSwitch: 0,
    authenticator: false,
    travels: false,
    cards: [],
    questions: [],
    ...more,
  };
}

export function seedMembers(area: Area): Member[] {
  const members = [
    createMember('demo', PASSWORD, {
      cashPassword: CASH_PASSWORD,
      nickname: '锦鲤小队长',
      bankAccountName: '陈嘉明',
      userType: 2,
      rebate: 8,
      balanceAmount: 12345.678,
      coinAmount: 12.5,
      test: true,
      cards: [
        card('1001', 'ICBC', '中国工商银行', '6222021001116245702'),
        card('1002', 'USDT', 'USDT-TRC20', 'TQn9Y2khEsLJW1ChVWFMSMeRDow5KcbLSE', 1),
        card('1003', 'CZCB', '浙江稠州商业银行', '6230910199012345671'),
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
      cashPassword: CASH_PASSWORD,
      nickname: '晚风',
      bankAccountName: '林晓雯',
      balanceAmount: 500,
      cards: [card('2001', 'CCB', '中国建设银行', '6217001210012345678')],
    }),
    createMember('bind', PASSWORD, { nickname: '先绑后玩', balanceAmount: 300, gaSwitch: 1 }),
    createMember('guard', PASSWORD, { nickname: '双重保险', balanceAmount: 8800, gaSwitch: 1, authenticator: true }),
    createMember('moved', PASSWORD, {
      cashPassword: CASH_PASSWORD,
      nickname: '四海为家',
      bankAccountName: '王小明',
      balanceAmount: 1200.5,
      travels: true,
      cards: [card('5001', 'BOC', '中国银行', '6216610100012345678')],
    }),
    createMember('fresh', PASSWORD),
  ];
  if (area === 'test') for (const member of members) member.balanceAmount = TEST_BALANCE;
  return members;
}

function card(memberCardID: string, bankNO: string, bankName: string, cardNO: string, isCoin: 0 | 1 = 0): Card {
  return { memberCardID, bankNO, bankName, cardNO, isCoin };
}
