/*
 * Describes in tables what sets one contract page apart from another: tabs, rule page, wording,
 * period control and the rows of figures. A figure is a label, then a field name or a function
 * that reads the row, then the function that writes the value. Similar kinds are built by
 * spreading one another, so a change to `salary` or `privateReturn` can reach further pages.
 * `kindOf` picks the kind by page, and by type only where one page serves two; it asserts that the
 * page has an entry in `kinds`, so a new contract page needs one.
 */
import type { PageName } from '../../core/nav/page-table';
import { formatMoney, formatNumber, sameCode, times } from '../../core/helpers/numbers';
import { type Figure, plain } from '../../shared/components/figures';
import * as OptionTables from '../../store/master/option-tables';
import type { ContractHist, ContractRule, JuniorContract } from '../../services/contract.provider';

/**
 * Figures may be numbers or text, or be absent, and the helpers below accept all of these.
 */
type Value = number | string | null | undefined;

/** How the period of a history is chosen. */
export type PeriodControl = 'hours' | 'days' | 'halfMonth' | 'month';

/** All that one of the contract pages has of its own. */
export interface ContractKind {
  tabs: readonly OptionTables.Segment[];
  rulePage: PageName;
  /** The rule page is told the type too. */
  tellsType?: true;
  /** Stands before the agent's own share. */
  share: string;
  /**
   * Writes the agent's own ratio after `share`: the kinds here use either a percentage of a
   * fraction or an amount in yuan.
   */
  writeShare: (ratio: Value) => string;
  /** What the contract pays. */
  word: string;
  period: PeriodControl;
  /** A condition set from above (its time stands above it), one of a junior's, and what came of it in a period. */
  own: readonly Figure<ContractRule>[];
  /**
   * Has the same labels as `own` in each kind, but the order and the way of writing may differ: in
   * `salary`, `betMemberCount` is written by `plain` above and by `number` here.
   */
  junior: readonly Figure<ContractRule>[];
  /**
   * Reads what was reached and not what was asked, so the same label stands over another field:
   * 活跃人数 is `betMemberCount` in a condition and `auCount` here.
   */
  hist: readonly Figure<ContractHist>[];
  /** The time beside a name in the history. */
  time?: 'statsDate';
  /** Signed once, a contract gets no further condition here. */
  once?: true;
  /** Contracts whose conditions aren't set here. */
  fixed?: (junior: JuniorContract) => boolean;
}

/**
 * Zero counts as known. A plain truth test would drop it, and a ratio of 0 would show nothing
 * instead of a percentage.
 */
const known = (value: Value) => value !== null && value !== undefined && value !== '';
/**
 * No decimals are forced and at most three are kept. The contract page uses it as well.
 */
export const number = (value: Value) => formatNumber(value, 0, 3);
const inYuan = (value: Value) => `${plain(value)}元`;
const money = (value: Value) => `${formatMoney(value)}元`;
/**
 * Takes a fraction: 0.015 becomes 1.5 and is written as 1.50%, with exactly two decimals. An
 * unknown ratio gives an empty text, without a lone percent sign.
 */
const percent = (ratio: Value) => (known(ratio) ? `${formatNumber(times(ratio, 100), 2, 2)}%` : '');

/**
 * Holds just the two fields `bonus` reads, all optional, so that one function fits the rows of
 * conditions and those of the history.
 */
interface Bonus {
  bonusType?: Value;
  bonusAmount?: Value;
}

/** A share of the volume, or an amount. */
function bonus({ bonusType, bonusAmount }: Bonus): string {
  // The amount is tested first, so a row without one stays blank whatever its type. Type 2 means a
  // fraction: 0.00125 is shown as 0.125%. Type 1 is an amount, written as it is, and any other
  // type gives an empty text.
  if (!known(bonusAmount)) return '';
  // The code may be a number or a text by its type, hence `sameCode` and not `===`.
  if (sameCode(bonusType, 2)) return `${number(times(bonusAmount, 100))}%`;
  return sameCode(bonusType, 1) ? plain(bonusAmount) : '';
}

/**
 * Its `own` rows are used again by `privateReturn`, and through that by ReturnDividendPage: a row
 * added there appears on all three pages.
 */
const salary: ContractKind = {
  tabs: OptionTables.salaryContractTabs,
  rulePage: 'SalaryRulePage',
  share: '您的契约工资比例: ',
  writeShare: percent,
  word: '工资',
  period: 'days',
  own: [
    ['工资比例：', bonus, plain],
    ['日量要求：', 'maxAmount', plain],
    ['活跃人数：', 'betMemberCount', plain],
    ['亏损要求：', 'maxPlAmount', plain],
  ],
  junior: [
    ['工资比例：', bonus, plain],
    ['日量要求：', 'maxAmount', plain],
    ['活跃人数：', 'betMemberCount', number],
    ['亏损要求：', 'maxPlAmount', number],
  ],
  hist: [
    ['代购额：', 'betAmount', money],
    ['契约比例：', bonus, plain],
  ],
};

/**
 * Stands for DrawDividendPage and is the base of ReturnDividendPage, which appends a 抽水要求 row to
 * each of the three lists. Rows added here come before that one.
 */
const privateReturn: ContractKind = {
  tabs: OptionTables.privateReturnContractTabs,
  rulePage: 'DrawDividendRulePage',
  share: '您的工资比例: ',
  writeShare: percent,
  word: '工资',
  period: 'days',
  own: salary.own,
  junior: [
    ['工资比例：', bonus, plain],
    ['日量要求：', 'maxAmount', plain],
    ['亏损要求：', 'maxPlAmount', number],
    ['活跃人数：', 'betMemberCount', number],
  ],
  hist: [
    ['日量要求：', 'betAmount', money],
    ['工资比例：', bonus, plain],
    ['亏损要求：', 'plAmount', formatMoney],
    ['活跃人数：', 'auCount', plain],
  ],
};

/**
 * Pays an amount in yuan and not a share, so its rows read `bonusAmount` directly and pass by
 * `bonus` with its types. `tellsType` is needed because TimeSalaryPage also serves type 7, and
 * both open the same rule page.
 */
const hourSalary: ContractKind = {
  tabs: OptionTables.hourSalaryContractTabs,
  rulePage: 'TimeSalaryRulePage',
  tellsType: true,
  share: '您的工资待遇: ',
  writeShare: inYuan,
  word: '工资',
  period: 'hours',
  own: [
    ['工资待遇：', 'bonusAmount', inYuan],
    ['工资基数：', 'maxAmount', plain],
  ],
  junior: [
    ['工资待遇：', 'bonusAmount', (amount: Value) => `${number(amount)}元`],
    ['工资基数：', 'maxAmount', plain],
  ],
  hist: [
    ['工资基数：', 'betAmount', plain],
    ['工资待遇：', 'bonusAmount', inYuan],
  ],
  once: true,
};

/**
 * Differs from the hourly kind in tabs and period alone. `rulePage`, `tellsType` and `once` are
 * carried over, and the type sent along is what makes the rule page choose entry 7 of `ruleKinds`
 * with its own title and defaults.
 */
const rechargeSalary: ContractKind = { ...hourSalary, tabs: OptionTables.rechargeSalaryContractTabs, period: 'days' };

/** Each type of contract also needs its conditions (`ruleKinds`) and what its requests ask (`store/contract/terms.ts`). */
const kinds: Partial<Record<PageName, ContractKind>> = {
  SalaryPage: salary,
  TimeSalaryPage: hourSalary,
  DrawDividendPage: privateReturn,
  ReturnDividendPage: {
    ...privateReturn,
    tabs: OptionTables.returnSalaryContractTabs,
    rulePage: 'ReturnDividendRulePage',
    own: [...privateReturn.own, ['抽水要求：', 'maxBcAmount', plain]],
    junior: [...privateReturn.junior, ['抽水要求：', 'maxBcAmount', plain]],
    hist: [...privateReturn.hist, ['抽水要求：', 'bcAmount', plain]],
  },
  DividendPage: {
    tabs: OptionTables.dividendContractTabs,
    rulePage: 'DividendRulePage',
    share: '您的契约分红比例: ',
    writeShare: percent,
    word: '分红',
    period: 'halfMonth',
    own: [
      ['分红比例：', bonus, plain],
      ['累计投注：', 'maxAmount', plain],
      ['累计盈亏：', 'maxPlAmount', plain],
      ['活跃人数：', 'betMemberCount', plain],
    ],
    junior: [
      ['分红比例：', bonus, plain],
      ['累计投注：', 'maxAmount', plain],
      ['累计盈亏：', 'maxPlAmount', plain],
      ['活跃人数：', 'betMemberCount', plain],
    ],
    hist: [
      ['累计投注：', 'betAmount', money],
      ['分红比例：', bonus, plain],
      ['累计盈亏：', 'plAmount', formatMoney],
      ['活跃人数：', 'auCount', plain],
    ],
    time: 'statsDate',
  },
  DailyDividendPage: {
    tabs: OptionTables.dailyDividendContractTabs,
    rulePage: 'DailyDividendRulePage',
    share: '您的契约日分红比例: ',
    writeShare: percent,
    word: '日分红',
    period: 'days',
    own: [
      ['日分红比例：', bonus, plain],
      ['日量要求：', 'maxAmount', plain],
      ['亏损要求：', 'maxPlAmount', plain],
      ['活跃人数：', 'betMemberCount', plain],
      ['投注/充值：', 'depositMultiCount', plain],
    ],
    junior: [
      ['日分红比例：', bonus, plain],
      ['日量要求：', 'maxAmount', plain],
      ['亏损要求：', 'maxPlAmount', number],
      ['活跃人数：', 'betMemberCount', number],
      ['投注/充值：', 'depositMultiCount', plain],
    ],
    hist: [
      ['日量要求：', 'betAmount', money],
      ['日分红比例：', bonus, plain],
      ['亏损要求：', 'plAmount', formatMoney],
      ['活跃人数：', 'auCount', plain],
      ['投注/充值：', 'dmCount', plain],
    ],
  },
  MoonDividendPage: {
    tabs: OptionTables.monthDividendContractTabs,
    rulePage: 'MoonDividendRulePage',
    share: '您的契约月分红比例: ',
    writeShare: percent,
    word: '月分红',
    period: 'month',
    own: [
      ['月分红比例：', bonus, plain],
      ['累计投注：', 'maxAmount', plain],
      ['累计盈亏：', 'maxPlAmount', plain],
      ['活跃人数：', 'betMemberCount', plain],
    ],
    junior: [
      ['月分红比例：', bonus, plain],
      ['累计投注：', 'maxAmount', plain],
      ['累计盈亏：', 'maxPlAmount', number],
      ['活跃人数：', 'betMemberCount', number],
    ],
    hist: [
      ['累计投注：', 'betAmount', money],
      ['月分红比例：', bonus, plain],
      ['累计盈亏：', 'plAmount', formatMoney],
      ['活跃人数：', 'auCount', plain],
    ],
    // Decided for each junior's contract, so one list can hold fixed and open ones. Kinds without
    // this function fix none.
    fixed: ({ gameType }) => gameType === 'LOTTERY',
  },
};

/** An address may bring any type of contract to any of the pages, which shows it in its own words. */
export const kindOf = (page: PageName, type: number | string): ContractKind =>
  page === 'TimeSalaryPage' && Number(type) === 7 ? rechargeSalary : kinds[page]!;
