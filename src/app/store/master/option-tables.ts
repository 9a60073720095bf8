/** A segment of a bar. */
export interface Segment {
  displayName: string;
  /**
   * The position in the bar, so putting a name in between renumbers those behind it.
   */
  code: number;
}

/** Segments numbered from 0. */
const tabs = (...names: string[]): Segment[] => names.map((displayName, code) => ({ displayName, code }));

/**
 * Gives 我的契约 the code 0, 契约工资 1 and 工资明细 2.
 */
export const salaryContractTabs = tabs('我的契约', '契约工资', '工资明细');
export const dividendContractTabs = tabs('我的契约', '契约分红', '分红明细');
export const dailyDividendContractTabs = tabs('我的契约', '契约日分红', '日分红明细');
export const returnSalaryContractTabs = tabs('我的契约', '返奖抽水工资', '抽水工资明细');
export const privateReturnContractTabs = tabs('我的契约', '私返工资', '私返工资明细');
export const hourSalaryContractTabs = tabs('我的契约', '时工资', '时工资明细');
export const rechargeSalaryContractTabs = tabs('我的契约', '充值工资', '充值工资明细');
export const monthDividendContractTabs = tabs('我的契约', '月分红', '月分红明细');

/**
 * Each unit is a tenth of the one before it, counted in 元.
 */
export const moneyUnits = [
  { unit: 1, name: '元' },
  { unit: 0.1, name: '角' },
  { unit: 0.01, name: '分' },
  { unit: 0.001, name: '厘' },
];

/**
 * Here `code` is the amount itself and not a position.
 */
export const quickAmounts = [50, 100, 500, 1000, 5000, 10000].map((code) => ({ code, check: false }));
