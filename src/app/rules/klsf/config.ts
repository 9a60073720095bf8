/*
 * Builds the catalogue of plays on eight drawn numbers, each chosen from 01 to 20. A mask of eight
 * flags says which positions a play looks at, and drawnAt turns it into a zone that feeds the rule
 * text and, for plays on fixed positions, the row titles. Small builders cover the plays that
 * differ only in mask or number of picks, each joining rows, a bet count and a text. The prefixes
 * nest: ixfs becomes q3ixfs and then klsfq3ixfs.
 */
import { countCodes, countCombination } from '../checks/code-checks';
import { countDanTuoCombination } from '../checks/dan-tuo-checks';
import { countRowProductDistinct } from '../checks/row-checks';
import { singlePosition } from '../digit-texts';
import { CODES_01_20 } from '../lottery-util';
import * as texts from '../number-texts';
import type { DigitRow, PlayCatalogue, PlayConfig } from '../play-config';
import { catalogue, danTuoRows, keyboard, positionRows, row, withPrefix } from '../plays';
import { example, places, zone, type DrawStyle } from '../zone';

const DRAW = '一二三四五六七八';

const EIGHT_NUMBERS: DrawStyle = {
  numbers: CODES_01_20,
  // All eight positions are named as one run instead of being listed, and any smaller set goes
  // through places.
  places: (positions) => (positions === DRAW ? '第一至八位' : `第${places(positions)}`),
};

const drawnAt = (mask: string) => zone(DRAW, mask, EIGHT_NUMBERS);

const ANYWHERE = drawnAt('11111111');
/**
 * Ticks the third and fourth positions. It serves only the examples of the q2 plays, whose rule
 * accepts any two neighbouring positions.
 */
const TWO_ADJACENT = drawnAt('00110000');

const numbers = (title: string): DigitRow[] => [row(title, CODES_01_20)];

/**
 * The mask should tick one position, since there is a single row and each chosen number counts as
 * one bet.
 */
function onePosition(mask: string): PlayConfig {
  const at = drawnAt(mask);
  return keyboard(numbers(at.positions), countCodes, singlePosition(at));
}

/**
 * Both plays look at the same three positions. ixfs has a row for each position and drops
 * combinations that repeat a number, while uxfs has one row, titled with name, and counts groups
 * of three. The keys stay short because the caller adds the group's prefix.
 */
function threePositions(mask: string, name: string): PlayCatalogue {
  const at = drawnAt(mask);
  return {
    ixfs: keyboard(positionRows(at.positions, CODES_01_20), countRowProductDistinct(3), texts.inOrder(at)),
    uxfs: keyboard(numbers(name), countCombination(3), texts.inAnyOrder(at)),
  };
}

/**
 * The same picks goes to the count and to the text, so the two can't disagree about the size of a
 * bet.
 */
const anywhere = (picks: number, name: string): PlayConfig =>
  keyboard(numbers(name), countCombination(picks), texts.inAnyOrder(ANYWHERE, picks));

/**
 * At least one number of a bet has to come from the second row, so the first gets a limit of picks
 * - 1: four for dt5z5.
 */
const danTuoAnywhere = (picks: number): PlayConfig =>
  keyboard(danTuoRows(picks - 1, CODES_01_20), countDanTuoCombination(picks), texts.danTuoInAnyOrder(ANYWHERE, picks));

/** The plays of a draw of eight different numbers. */
export const KlsfPlayConfig = catalogue(() =>
  withPrefix('klsf', {
    dwd1x: onePosition('10000000'),
    dwd2x: onePosition('01000000'),
    dwd3x: onePosition('00100000'),
    dwd4x: onePosition('00010000'),
    dwd5x: onePosition('00001000'),
    dwd6x: onePosition('00000100'),
    dwd7x: onePosition('00000010'),
    dwd8x: onePosition('00000001'),
    q2ixfs: keyboard(positionRows('一二', CODES_01_20), countRowProductDistinct(2), {
      title: '在“一”和“二”各选至少1个号码，每注的2个号码不同。它们按此顺序出现在开奖号码的任意相邻两位，即中奖。',
      example: example(TWO_ADJACENT, '一选01、二选02', ['01', '02']),
    }),
    q2uxfs: keyboard(numbers('二连'), countCombination(2), {
      title: '选择至少2个号码，每2个号码1注。它们出现在开奖号码的任意相邻两位，顺序不限，即中奖。',
      example: example(TWO_ADJACENT, '选择01、02', ['02', '01']),
    }),
    ...withPrefix('q3', threePositions('11100000', '前三')),
    ...withPrefix('h3', threePositions('00000111', '后三')),
    dt2z2: danTuoAnywhere(2),
    dt3z3: danTuoAnywhere(3),
    dt4z4: danTuoAnywhere(4),
    dt5z5: danTuoAnywhere(5),
    rx1z1: anywhere(1, '一中一'),
    rx2z2: anywhere(2, '二中二'),
    rx3z3: anywhere(3, '三中三'),
    rx4z4: anywhere(4, '四中四'),
    rx5z5: anywhere(5, '五中五'),
  }),
);
