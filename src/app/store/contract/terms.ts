import { DateUtil } from '../../core/helpers/date-util';
import type { ContractHist, ContractRuleRequest, ContractSummary } from '../../services/contract.provider';

interface Period {
  startTime: string;
  endTime: string;
  /** The half month's key. */
  dateType?: string;
}
type Fault = readonly [
  wrong: (rule: ContractRuleRequest, summary?: ContractSummary) => boolean,
  text: string | ((summary?: ContractSummary) => string),
];

/** What the requests of one type of contract have of their own. */
interface ContractTerms {
  /** What its history opens with. */
  period: () => Period;
  /** The history is asked for by one whole period, not by days. */
  whole?: true;
  /** What can be wrong with a condition, in the order in which it is told. */
  faults: readonly Fault[];
}

/** What tells a row of the history from all others: it has no number. */
export const periodPaid = ({ userName, createTime, statsDate, contractAmount }: ContractHist) =>
  userName ? [userName, createTime, statsDate, contractAmount].join() : undefined;

const number = (value: number | string | null | undefined) => (value === null || value === undefined ? NaN : Number(value));

/** 0 is an answer where nothing is none. */
const notNegative = (field: keyof ContractRuleRequest, text: string): Fault => [
  (rule) => !(number(rule[field]) >= 0),
  `${text}需大于等于0`,
];
const notNothing = (text: string): Fault => [({ bonusAmount }) => !number(bonusAmount), `${text}需大于0`];
const thresholds = (volume: string, loss: string, pay: string) => [
  notNegative('maxAmount', volume),
  [({ maxPlAmount }: ContractRuleRequest) => !(number(maxPlAmount) <= 0), `${loss}需小于等于0`] as const,
  notNegative('betMemberCount', '活跃人数'),
  notNothing(pay),
];

const yesterday = () => ({ startTime: DateUtil.formatSub(1), endTime: DateUtil.formatSub(1) });

const salary: ContractTerms = { period: yesterday, faults: thresholds('日量要求', '亏损要求', '工资比例') };
const inYuan: ContractTerms = {
  period: yesterday,
  faults: [
    [({ maxAmount }) => !(number(maxAmount) > 0), '活动基数需大于0'],
    notNothing('工资待遇'),
    [
      ({ bonusAmount }, summary) => !(number(bonusAmount) <= number(summary?.ratio)),
      (summary) => `输入工资待遇不可高于您的工资待遇${summary?.ratio ?? ''}`,
    ],
  ],
};
const dividend = thresholds('累计投注', '累计盈亏', '分红比例');

/** By the contract type's code; all others are salaries. */
const terms: Partial<Record<number, ContractTerms>> = {
  2: {
    period: () => {
      const dateType = DateUtil.getFirstHalfMonthKey();
      return { dateType, ...DateUtil.getSelectContractDate(dateType) };
    },
    whole: true,
    faults: dividend,
  },
  3: { period: yesterday, faults: thresholds('日量要求', '亏损要求', '日分红比例') },
  4: { period: yesterday, faults: [notNegative('maxBcAmount', '抽水要求'), ...salary.faults] },
  5: {
    ...inYuan,
    period: () => {
      const { beforeHour, nowHour } = DateUtil.formatHour();
      return { startTime: beforeHour, endTime: nowHour };
    },
  },
  7: inYuan,
  21: {
    period: () => {
      const { monthStart, monthEnd } = DateUtil.formatMonth();
      return { startTime: monthStart, endTime: monthEnd };
    },
    whole: true,
    faults: dividend,
  },
};

/** A page that was opened by its address knows its type as a text. */
export const termsOf = (type: number | string): ContractTerms => terms[Number(type)] ?? salary;

/** The first fault of a condition, or null. */
export function faultOf(type: number | string, rule: ContractRuleRequest, summary: ContractSummary | undefined): string | null {
  const fault = termsOf(type).faults.find(([wrong]) => wrong(rule, summary));
  if (!fault) return null;
  const [, text] = fault;
  return typeof text === 'string' ? text : text(summary);
}
