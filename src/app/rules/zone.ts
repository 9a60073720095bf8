import { CODES_0_9, type Codes } from './lottery-util';

export const list = (items: Iterable<string | number>): string => [...items].join('、');

export const places = (positions: string): string => `${list(positions)}位`;

/** How the rules write a draw's numbers and name its positions. */
export interface DrawStyle {
  /** Those of sample bets come first. */
  numbers: Codes;
  places(positions: string): string;
}

const DIGITS: DrawStyle = { numbers: CODES_0_9.slice(1), places };

/** Where a play looks at the draw. */
export interface Zone extends DrawStyle {
  /** All positions of the draw, one character each. */
  draw: string;
  /** The play's own positions among them. */
  positions: string;
  size: number;
  /** The player ticks positions, and any `size` of them are compared. */
  ticked: boolean;
}

/** The positions that the mask marks with 1. */
export function zone(draw: string, mask: string, style = DIGITS): Zone {
  const positions = [...draw].filter((_, index) => mask[index] === '1').join('');
  return { ...style, draw, positions, size: positions.length, ticked: false };
}

export const tickedZone = (draw: string, size: number, style = DIGITS): Zone => ({
  ...style,
  draw,
  positions: draw.slice(0, size),
  size,
  ticked: true,
});

/** Plays with position boxes begin by ticking them. */
export const rule = (at: Zone, title: string): string =>
  at.ticked ? `勾选至少${at.size}个位置（每${at.size}个位置分别计注），${title}` : title;

/** How 胆码 and 拖码 make bets of so many numbers. */
export const danTuoBets = (picks: number): string =>
  `选择${picks > 2 ? `1至${picks - 1}` : 1}个胆码，再选拖码；每注${picks}个号码，包含全部胆码，其余是拖码`;

/** What the rule compares the bet with. */
export const drawnAt = (at: Zone): string => (at.ticked ? `开奖号码的任意${at.size}个勾选位置` : `开奖号码的${at.places(at.positions)}`);

/** A sample bet with a draw that wins it; positions without a number may show any. */
export function example(at: Zone, bet: string, numbers: readonly (string | number)[], because = ''): string {
  const ticks = at.ticked ? `勾选${at.places(at.positions)}，` : '';
  const gap = at.numbers[0].length > 1 ? ' ' : '';
  const draw = [...at.draw].map((position) => numbers[at.positions.indexOf(position)] ?? '*').join(gap);
  return `示例：${ticks}${bet}\n开奖${draw}${because && `（${because}）`}，即中奖。`;
}
