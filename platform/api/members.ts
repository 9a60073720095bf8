import { createHash } from 'node:crypto';
import dayjs from 'dayjs';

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
  userID: string;
  userName: string;
  /** The member above; empty for those without one. `tree.ts` knows who is below whom. */
  agentName: string;
  password: string;
  /** Empty until the member binds one. */
  cashPassword: string;
  nickname: string;
  /** The address of a picture, or nothing. */
  avatar: string;
  /** Empty until bound. All cards must be in this name. */
  bankAccountName: string;
  /** 0: a player; above 0: an agent. */
  userType: UserType;
  /** In percent of what is bet. */
  rebate: number;
  /** Only the book of money changes it: see `book.ts`. */
  readonly balanceAmount: number;
  /** By casino platform; one without a wallet has no account. The book's, too. */
  readonly wallets: Readonly<Record<string, number>>;
  coinAmount: number;
  /** How much of the balance must be bet before it can be paid out. */
  toBeBet: number;
  createTime: string;
  /** Empty for those who never came. */
  lastLoginTime: string;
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

export const userTypes = { 0: '会员', 1: '代理', 2: '总代理', 3: '股东' };
export type UserType = keyof typeof userTypes;

export const TIME = 'YYYY-MM-DD HH:mm:ss';
export const PASSWORD = 'a123456';
export const CASH_PASSWORD = '888888';

export function createMember(userName: string, password: string, more: Partial<Member> = {}): Member {
  return {
    userID: idOf(userName),
    userName,
    agentName: '',
    password,
    cashPassword: '',
    nickname: '',
    avatar: '',
    bankAccountName: '',
    userType: 0,
    rebate: 7.5,
    balanceAmount: 0,
    wallets: {},
    coinAmount: 0,
    toBeBet: 0,
    createTime: more.createTime ?? dayjs().format(TIME),
    lastLoginTime: '',
    test: false,
    gaSwitch: 0,
    authenticator: false,
    travels: false,
    cards: [],
    questions: [],
    ...more,
  };
}

/** The lowest prize mode, and the highest that a member may choose. */
export const MIN_MODE = 1800;
export function modeOf({ rebate }: Member): number {
  return Math.round(MIN_MODE + rebate * 20);
}

function idOf(userName: string): string {
  return String(parseInt(createHash('md5').update(userName).digest('hex').slice(0, 10), 16));
}
