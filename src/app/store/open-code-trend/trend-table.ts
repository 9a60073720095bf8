export enum TrendType {
  /** Hits and omissions of each code at one position. */
  SINGLE_UNIT = 0,
  /** Dragon, tiger or tie of two positions. */
  LHH = 1,
  /** Hits and omissions of each code over several positions. */
  HMFB = 2,
}

export interface TrendCell {
  /** What was drawn; in a cell without a hit, for how many draws it has been missing. */
  code: string;
  isTarget: boolean;
  /** How many of the table's positions show the code, where there are several. */
  num?: number;
}

export interface TrendRow {
  subIssueNO: string | null;
  openCode: string | null;
  trends: TrendCell[];
}

export interface TrendTable {
  type: TrendType;
  /** Oldest draw first; below the draws stand four rows of statistics. */
  trands: TrendRow[];
  color: string;
  /** The two positions that an `LHH` table compares. */
  ranges?: readonly number[];
}

export const STATISTICS = ['出现次数', '平均遗漏', '最大遗漏', '最大连值'] as const;
