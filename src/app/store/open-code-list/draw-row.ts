import { getCodeStatus, splitCodes, withSum } from '../../core/helpers/draw-codes';
import { sum } from '../../core/helpers/numbers';
import type { OpenCode } from '../../core/issue-info';
import { familyOf } from '../../rules/families';

/** A draw as the lists show it. */
export interface DrawRow extends OpenCode {
  /** The drawn numbers; in sum games the sum follows them. */
  codes: string[];
  /** The sum of a sum game, else 0. */
  addCodes: number;
  /** The colour of the sum. */
  codeStatus: number;
}

export function toDrawRow<D extends Pick<OpenCode, 'lotteryGroupID' | 'openCode'>>(draw: D): D & Omit<DrawRow, keyof OpenCode> {
  const codes = splitCodes(draw.openCode);
  if (familyOf(draw.lotteryGroupID).look !== 'sum') return { ...draw, codes, addCodes: 0, codeStatus: 0 };
  const addCodes = sum(codes);
  return { ...draw, codes: withSum(codes), addCodes, codeStatus: getCodeStatus(addCodes) };
}
