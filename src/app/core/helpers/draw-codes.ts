import { sum } from './numbers';

/** The drawn numbers as texts; none for a draw without them. */
export const splitCodes = (openCode: string | null | undefined): string[] => (openCode ? openCode.split(',') : []);

/** The drawn numbers, and their sum behind them. */
export const withSum = (codes: readonly string[]): string[] => (codes.length ? [...codes, String(sum(codes))] : []);

const GREY_SUMS = [0, 13, 14, 27];

/** The colour class of a sum game's sum: grey 0, red 1, green 2, blue 3. */
export const getCodeStatus = (total: number): number => (GREY_SUMS.includes(total) || !Number.isFinite(total) ? 0 : 1 + (total % 3));
