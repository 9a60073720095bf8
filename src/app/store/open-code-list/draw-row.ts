import type { OpenCode } from '../../services/open-code.provider';

/** A draw as the lists show it. */
export interface DrawRow extends OpenCode {
  /** The drawn numbers; in sum games the sum follows them. */
  codes: string[];
  /** The sum of a sum game, else 0. */
  addCodes: number;
  /** The colour of the sum. */
  codeStatus: number;
}

export function toDrawRow(draw: OpenCode): DrawRow {
  const codes = draw.openCode ? draw.openCode.split(',') : [];
  const hasSum = draw.lotteryGroupID === 'pcdd' && codes.length > 0;
  const addCodes = hasSum ? codes.reduce((sum, code) => sum + Number(code), 0) : 0;
  return { ...draw, codes: hasSum ? [...codes, String(addCodes)] : codes, addCodes, codeStatus: getCodeStatus(addCodes) };
}

const GREY_SUMS = [0, 13, 14, 27];

/** The colour class of a sum: 0 grey, 1 red, 2 green, 3 blue. */
export function getCodeStatus(sum: number): number {
  return GREY_SUMS.includes(sum) || !Number.isFinite(sum) ? 0 : (sum % 3) + 1;
}
