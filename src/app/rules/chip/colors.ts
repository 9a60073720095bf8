/*
 * Finds the color of a chip from its play and code. The mark6 tables are built once on loading,
 * and the type of the play decides whether the number table is read; pcdd codes go by the class of
 * their sum.
 */
import { getCodeStatus } from '../../core/helpers/draw-codes';
import { FdKeyboardType } from './fd-game';
import { MARK6_CHIPS } from './menus';

const RED = '#9c2716';
const BLUE = '#132143';
const GREEN = '#435a31';
const TAIL = '#53b4fa';

const withColor = (color: string, numbers: string): [string, string][] => numbers.split(' ').map((number) => [number, color]);

const NUMBER_COLORS: ReadonlyMap<string, string> = new Map([
  ...withColor(RED, '01 02 07 08 12 13 18 19 23 24 29 30 34 35 40 45 46'),
  ...withColor(BLUE, '03 04 09 10 14 15 20 25 26 31 36 37 41 42 47 48'),
  ...withColor(GREEN, '05 06 11 16 17 21 22 27 28 32 33 38 39 43 44 49'),
]);

const SIDE_COLORS: ReadonlyMap<string, string> = new Map([
  ...withColor(RED, '红大 红小 红单 红双 红合单 红合双'),
  ...withColor(BLUE, '蓝大 蓝小 蓝单 蓝双 蓝合单 蓝合双'),
  ...withColor(GREEN, '绿大 绿小 绿单 绿双 绿合单 绿合双'),
]);

/**
 * For these plays the code itself is the number to color.
 */
const NUMBER_PLAYS = new Set(
  MARK6_CHIPS.flatMap(({ games }) => games)
    .filter(({ type }) => type === FdKeyboardType.NORMAL)
    .map(({ value }) => value),
);

/**
 * Keys have two digits, so '5' is looked up as '05'.
 */
export const getMark6NumberColor = (number: string): string | undefined => NUMBER_COLORS.get(number.padStart(2, '0'));

export function getMark6Color(playID: string, code: string): string | undefined {
  if (NUMBER_PLAYS.has(playID)) return getMark6NumberColor(code);
  // Undefined means that the code has no color of its own.
  return SIDE_COLORS.get(code) ?? (playID === 'weishu' ? TAIL : undefined);
}

/** By the class of a sum. */
export const SUM_COLORS = ['#cbcaca', '#d26969', '#95ca80', '#6293de'];

/**
 * The status is an index, so SUM_COLORS must keep the order of getCodeStatus.
 */
export const getPcddColor = (code: string): string => SUM_COLORS[getCodeStatus(Number(code))];
