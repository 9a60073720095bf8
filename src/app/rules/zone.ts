/** Where a play looks at the draw. */
export interface Zone {
  /** All positions of the draw, one character each. */
  draw: string;
  /** The play's own positions among them. */
  positions: string;
  size: number;
  /** The player ticks positions, and any `size` of them are compared. */
  ticked: boolean;
}

/** The positions that the mask marks with 1. */
export function zone(draw: string, mask: string): Zone {
  const positions = [...draw].filter((_, index) => mask[index] === '1').join('');
  return { draw, positions, size: positions.length, ticked: false };
}

export const tickedZone = (draw: string, size: number): Zone => ({
  draw,
  positions: draw.slice(0, size),
  size,
  ticked: true,
});

export const list = (items: Iterable<string | number>): string => [...items].join('、');

export const places = (positions: string): string => `${list(positions)}位`;

/** What the rule compares the bet with. */
export const drawnAt = (at: Zone): string => (at.ticked ? `开奖号码的任意${at.size}个勾选位置` : `开奖号码的${places(at.positions)}`);

/** A sample bet with a draw that wins it; positions without a digit may show any. */
export function example(at: Zone, bet: string, digits: readonly number[], because = ''): string {
  const ticks = at.ticked ? `勾选${places(at.positions)}，` : '';
  const draw = [...at.draw].map((position) => digits[at.positions.indexOf(position)] ?? '*').join('');
  return `示例：${ticks}${bet}\n开奖${draw}${because && `（${because}）`}，即中奖。`;
}
