import { splitCodes } from '../../core/helpers/draw-codes';
import type { OpenCode } from '../../core/issue-info';
import { familyOf } from '../../rules/families';

export interface DrawShape {
  value: string;
  /** Absent where the numbers have no shape worth a name. */
  color?: string;
}

export interface ShapedOpenCodes {
  openCodes: readonly (OpenCode & { shape?: DrawShape })[];
  /** The positions that the shapes speak of. */
  indexs?: readonly number[];
}

type Rule = (numbers: readonly string[]) => DrawShape | undefined;

const RED = '#e84132';
const YELLOW = '#dba501';
const BLUE = '#2385e6';
const LIGHT_BLUE = '#7d9ce8';

/** Keys say how often each different number occurs: "2,2,1" are two pairs and a single one. */
const byOccurrences =
  (shapes: Record<string, DrawShape>): Rule =>
  (numbers) => {
    const counts = [...new Set(numbers)].map((number) => numbers.filter((other) => other === number).length);
    return shapes[counts.sort((a, b) => b - a).join()];
  };

const fiveStar = byOccurrences({
  '5': { value: '组5', color: RED },
  '4,1': { value: '组5', color: RED },
  '3,2': { value: '组10', color: YELLOW },
  '3,1,1': { value: '组20', color: BLUE },
  '2,2,1': { value: '组30', color: LIGHT_BLUE },
  '2,1,1,1': { value: '组60', color: '#f8732d' },
  '1,1,1,1,1': { value: '组120', color: '#9b81fa' },
});

const fourStar = byOccurrences({
  '4': { value: '组4', color: RED },
  '3,1': { value: '组4', color: RED },
  '2,2': { value: '组6', color: YELLOW },
  '2,1,1': { value: '组12', color: BLUE },
  '1,1,1,1': { value: '组24', color: LIGHT_BLUE },
});

const threeStar = byOccurrences({
  '3': { value: '豹子', color: RED },
  '2,1': { value: '组三', color: YELLOW },
  '1,1,1': { value: '组六', color: BLUE },
});

const pair = byOccurrences({ '2': { value: '对子', color: RED } });

const dragonTiger: Rule = ([first, second]) => {
  if (first > second) return { value: '龙', color: RED };
  return first < second ? { value: '虎', color: YELLOW } : { value: '和', color: BLUE };
};

type Labelling = readonly [indexs: readonly number[], rule: Rule];

/** Those without a tie are named in the first family alone. */
const DRAGON_TIGER_GROUPS = ['ssclh', 'sscnewlh', 'klclh'];
const POSITIONS = 'wqbsg';

/** Dragon and tiger plays name their two positions: "qw2bglh" compares the hundreds and the units. */
const dragonTigerPlays = [...POSITIONS].flatMap((first, one) =>
  [...POSITIONS].slice(one + 1).flatMap((second) => {
    const labelling: Labelling = [[one, POSITIONS.indexOf(second)], dragonTiger];
    return DRAGON_TIGER_GROUPS.map((group) => [`${group.slice(0, 3)}qw2${first}${second}${group.slice(3)}`, labelling] as const);
  }),
);

const starGroups: readonly (readonly [id: string, labelling: Labelling])[] = [
  ['5x', [[0, 1, 2, 3, 4], fiveStar]],
  ['q4', [[0, 1, 2, 3], fourStar]],
  ['h4', [[1, 2, 3, 4], fourStar]],
  ['q3', [[0, 1, 2], threeStar]],
  ['z3', [[1, 2, 3], threeStar]],
  ['h3', [[2, 3, 4], threeStar]],
  ['q2', [[0, 1], pair]],
  ['h2', [[3, 4], pair]],
];

/** By the id of a play group or, where each play has numbers of its own, of a play. */
const labellings: ReadonlyMap<string, Labelling> = new Map([
  ...['ssc', 'klc'].flatMap((family) => starGroups.map(([id, labelling]) => [family + id, labelling] as const)),
  ...dragonTigerPlays,
]);

/** Names what the drawn numbers are for the play on screen: a triple, a pair, a dragon. */
export function shapeOpenCodes(
  lotteryGroupID: string,
  openCodes: readonly OpenCode[],
  gameGroupID: string,
  gameID: string,
): ShapedOpenCodes {
  const labelling = labellings.get(DRAGON_TIGER_GROUPS.includes(gameGroupID) ? gameID : gameGroupID);
  if (!labelling || !familyOf(lotteryGroupID).shapes) return plainOpenCodes(openCodes);
  const [indexs, rule] = labelling;
  return { openCodes: openCodes.map((draw) => ({ ...draw, shape: shapeOf(draw, indexs, rule) })), indexs };
}

export const plainOpenCodes = (openCodes: readonly OpenCode[]): ShapedOpenCodes => ({ openCodes });

function shapeOf({ openCode }: OpenCode, indexs: readonly number[], rule: Rule): DrawShape {
  const drawn = splitCodes(openCode);
  const numbers = indexs.map((index) => drawn[index]);
  return (numbers.every(Boolean) && rule(numbers)) || { value: '-' };
}
