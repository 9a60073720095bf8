/*
 * Builds the catalogue of plays for a draw of five digits and keeps it after the first call. The
 * star functions take a mask, turn it into a zone and return plays under short keys;
 * fiveDigitPlays then puts the number of stars and the mask before each key, so ixfs becomes
 * 3x11100ixfs. A play joins its rows, a select check that counts the bets and a rule text, so the
 * three have to change together. Plays whose positions the player ticks are built apart, in
 * tickedPositions, because their counts also depend on the ticks.
 */
import type { SelectCheck } from '../check-result';
import { countAnyCombination, countBaoDan2, countBaoDan3, countCodes, countCombination, countGroup3 } from '../checks/code-checks';
import { countGroup3DanTuo, countGroup6DanTuo } from '../checks/dan-tuo-checks';
import {
  countAnyDirect,
  countPairAndSingle,
  countRepeatAndOne,
  countRepeatAndSingles,
  countRowProduct,
  countRowProductTimes,
  countRowSum,
} from '../checks/row-checks';
import { saveBetNum, saveInputGroup, saveInputGroup2, saveInputLength, saveInputMixed } from '../checks/save-checks';
import { countAnyTemplate, countSscTemplate } from '../checks/template-checks';
import {
  countAnyInput,
  countAnyInputGroup,
  countAnyInputMixed,
  countInputDigits,
  countInputGroup,
  countInputMixed,
} from '../checks/typed-checks';
import * as texts from '../digit-texts';
import { CODES_0_18, CODES_0_27, CODES_0_9, CODES_1_17, CODES_1_26, CODES_DXDS, CODES_LH, CODES_LHH, CODES_ZHDXDS } from '../lottery-util';
import type { DigitRow, PlayCatalogue, PlayConfig } from '../play-config';
import { buttons, catalogue, danTuoRows, keyboard, positionRows, row, typed, withFlags, withPrefix } from '../plays';
import { tickedZone, zone, type Zone } from '../zone';
import { countAnyGroup3, countAnyRepeatAndOne, countAnyRepeatAndSingles } from './checks';

/**
 * One character for each position, first to last. A mask has a flag for each of them in the same
 * order, so '01111' leaves out 万 and '00011' keeps 十 and 个.
 */
const DRAW = '万千百十个';

/**
 * Gives one row of the digits 0 to 9 for each title, whether the title names a position or a kind
 * of digit.
 */
const digitRows = (...titles: string[]): DigitRow[] => titles.map((title) => row(title, CODES_0_9));

/** Groups with repeated digits: a row for each kind of digit that the sample bet holds. */
const repeated = (at: Zone, sample: Record<string, number[]>, onSelectCheck: SelectCheck): PlayConfig =>
  keyboard(digitRows(...Object.keys(sample)), onSelectCheck, texts.repeats(at, sample));

/**
 * The number in a ux key equals the orders in which its group can be drawn: the sample 1,1,2,3,4
 * of ux60 has 5! / 2! = 60. In a sample the row title tells how often its digits repeat, and the
 * list tells how many different digits come from that row. One digit can't fill both parts of a
 * bet, so ux60 on 1,2|1,3,4,5 counts 1 bet with the pair 1 and 4 with the pair 2.
 */
function fiveStar(mask: string): PlayCatalogue {
  const at = zone(DRAW, mask);
  // Shared by ixfs and ixzh. With one digit in each of the five rows ixfs counts 1 bet and ixzh
  // counts 5, because it multiplies the product by the number of positions.
  const positions = digitRows(...at.positions);
  return {
    ixfs: keyboard(positions, countRowProduct(5), texts.direct(at)),
    ixds: typed(countInputDigits(5), saveInputLength(5), texts.typedDirect(at)),
    ixzh: keyboard(positions, countRowProductTimes(5), texts.endings(at)),
    ux120: keyboard(digitRows('组120'), countCombination(5), texts.allDifferent(at)),
    ux60: repeated(at, { 二重号: [1], 单号: [2, 3, 4] }, countRepeatAndSingles(3)),
    ux30: repeated(at, { 二重号: [1, 2], 单号: [3] }, countPairAndSingle(30)),
    ux20: repeated(at, { 三重号: [1], 单号: [2, 3] }, countPairAndSingle(20)),
    ux10: repeated(at, { 三重号: [1], 二重号: [2] }, countRepeatAndOne(2)),
    ux5: repeated(at, { 四重号: [1], 单号: [2] }, countRepeatAndOne(2)),
    zhdxds: buttons([row('总和', CODES_ZHDXDS)], countCodes, texts.sumBigSmallOddEven(at)),
    '1mbdw': keyboard(digitRows('五星'), countCodes, texts.contains(at, 1)),
    '2mbdw': keyboard(digitRows('五星'), countCombination(2), texts.contains(at, 2)),
    '3mbdw': keyboard(digitRows('五星'), countCombination(3), texts.contains(at, 3)),
    '2mjc': keyboard(digitRows('五星'), countCombination(2), texts.totalOccurrences(at, 2)),
    '3mjc': keyboard(digitRows('五星'), countCombination(3), texts.totalOccurrences(at, 3)),
  };
}

/**
 * The name is the title of the mbdw rows and has to fit the mask, as 前四 fits '11110'. ux6 needs a
 * single row, since its two pairs are interchangeable: 1,2,3 gives the 3 bets 1122, 1133 and 2233.
 * ux12 has a row for the pair and one for the singles, and 1,2|1,3,4 counts 1 + 3 = 4.
 */
function fourStar(mask: string, name: string): PlayCatalogue {
  const at = zone(DRAW, mask);
  const positions = digitRows(...at.positions);
  return {
    ixfs: keyboard(positions, countRowProduct(4), texts.direct(at)),
    ixds: typed(countInputDigits(4), saveInputLength(4), texts.typedDirect(at)),
    ixzh: keyboard(positions, countRowProductTimes(4), texts.endings(at)),
    ux24: keyboard(digitRows('组24'), countCombination(4), texts.allDifferent(at)),
    ux12: repeated(at, { 二重号: [1], 单号: [2, 3] }, countRepeatAndSingles(2)),
    ux6: keyboard(digitRows('二重号'), countCombination(2), texts.twoPairs(at)),
    ux4: repeated(at, { 三重号: [1], 单号: [2] }, countRepeatAndOne(2)),
    '1mbdw': keyboard(digitRows(name), countCodes, texts.contains(at, 1)),
    '2mbdw': keyboard(digitRows(name), countCombination(2), texts.contains(at, 2)),
  };
}

/**
 * Sums in order run from 0 (000) to 27 (999). Group sums run from 1 to 26, because three equal
 * digits are no group bet. The second argument of countSscTemplate equals the first code of the
 * row, 0 or 1, so the two must change together. The template names spell out 'ssc', whatever
 * prefix a family puts before the keys. u3dt allows one 胆码 and u6dt two, which leaves at least one
 * digit to come from 拖码.
 */
function threeStar(mask: string, name: string): PlayCatalogue {
  const at = zone(DRAW, mask);
  // uxbd doesn't use these rows: it takes a single digit, which mutex enforces, and that digit
  // stands for many bets. The digit 7 makes 54 of them, the 55 groups of three that hold a 7 less
  // 777.
  const positions = digitRows(...at.positions);
  return {
    ixfs: keyboard(positions, countRowProduct(3), texts.direct(at)),
    ixds: typed(countInputDigits(3), saveInputLength(3), texts.typedDirect(at)),
    ixhz: keyboard([row('和值', CODES_0_27)], countSscTemplate(`ssc3x${mask}ixhz`, 0), texts.sumOf(at, '排列')),
    ixkd: keyboard(digitRows('跨度'), countSscTemplate(`ssc3x${mask}ixkd`, 0), texts.spanOf(at)),
    ixzh: keyboard(positions, countRowProductTimes(3), texts.endings(at)),
    u3fs: keyboard(digitRows('组三'), countGroup3(2), texts.pairAndOne(at)),
    u3dt: keyboard(danTuoRows(1, CODES_0_9), countGroup3DanTuo, texts.pairAndOneDanTuo(at)),
    u6fs: keyboard(digitRows('组六'), countCombination(3), texts.allDifferent(at)),
    u3ds: typed(countInputGroup(2), saveInputGroup(2), texts.typedGroup(at, '其中恰有2个相同', [1, 1, 2])),
    u6ds: typed(countInputGroup(3), saveInputGroup(3), texts.typedGroup(at, '各不相同')),
    u6dt: keyboard(danTuoRows(2, CODES_0_9), countGroup6DanTuo, texts.allDifferentDanTuo(at)),
    uxhz: keyboard([row('和值', CODES_1_26)], countSscTemplate(`ssc3x${mask}uxhz`, 1), texts.groupSumOf(at)),
    uxbd: { ...keyboard(digitRows('胆码'), countBaoDan3, texts.oneAmong(at)), mutex: true },
    uxhh: typed(countInputMixed(3), saveInputMixed(3), texts.typedGroup(at, '不能全部相同')),
    '1mbdw': keyboard(digitRows(name), countCodes, texts.contains(at, 1)),
    '2mbdw': keyboard(digitRows(name), countCombination(2), texts.contains(at, 2)),
  };
}

/**
 * Works like threeStar with two positions: sums in order run from 0 to 18, and group sums from 1
 * to 17, because 00 and 99 are pairs. uxbd on 7 makes 9 bets, one with each other digit. dxds has
 * a row of buttons for each position and multiplies them, so 大,单|小 counts 2 * 1 = 2.
 */
function twoStar(mask: string, name: string): PlayCatalogue {
  const at = zone(DRAW, mask);
  const positions = digitRows(...at.positions);
  return {
    ixfs: keyboard(positions, countRowProduct(2), texts.direct(at)),
    ixds: typed(countInputDigits(2), saveInputLength(2), texts.typedDirect(at)),
    ixhz: keyboard([row('和值', CODES_0_18)], countSscTemplate(`ssc2x${mask}ixhz`, 0), texts.sumOf(at, '排列')),
    ixkd: keyboard(digitRows('跨度'), countSscTemplate(`ssc2x${mask}ixkd`, 0), texts.spanOf(at)),
    uxfs: keyboard(digitRows(`${name}组选`), countCombination(2), texts.allDifferent(at)),
    uxds: typed(countInputMixed(2), saveInputGroup2(2), texts.typedGroup(at, '各不相同')),
    uxhz: keyboard([row('组选和值', CODES_1_17)], countSscTemplate(`ssc2x${mask}uxhz`, 1), texts.groupSumOf(at)),
    uxbd: { ...keyboard(digitRows('胆码'), countBaoDan2, texts.oneAmong(at)), mutex: true },
    dxds: buttons(positionRows(at.positions, CODES_DXDS), countRowProduct(2), texts.bigSmallOddEven(at)),
  };
}

/** Compares the digits of two positions. */
function dragonTiger(letters: string, mask: string): PlayCatalogue {
  // The letters follow the mask: w, q, b, s and g stand for 万, 千, 百, 十 and 个, so 'wb' goes with
  // '10100'. The lh play offers the tie as a choice of its own, while newlh has no such button and
  // its text says that a tie cancels the bet.
  const at = zone(DRAW, mask);
  return {
    [`qw2${letters}lh`]: buttons([row(at.positions, CODES_LHH)], countCodes, texts.dragonTiger(at, '选和中奖')),
    [`qw2${letters}newlh`]: buttons([row(at.positions, CODES_LH)], countCodes, texts.dragonTiger(at, '注单取消')),
  };
}

/** Plays whose positions the player ticks; every four, three or two of them make bets of their own. */
function tickedPositions(): PlayCatalogue {
  // The last argument of countAnyCombination and countAnyTemplate is the number of positions in
  // one bet and has to match the zone. 4rux6 takes 2 digits on 4 positions: 6,7,8 makes 3 groups,
  // and five ticks allow 5 sets of four, so 15 bets. The sum plays borrow the template of a fixed
  // zone, since the number of draws with a given sum is the same on any positions.
  const any4 = tickedZone(DRAW, 4);
  const any3 = tickedZone(DRAW, 3);
  const any2 = tickedZone(DRAW, 2);
  // No subType is set, so the boxes fall back to FIVE. The plays 4rixfs, 3rixfs and 2rixfs stay
  // outside this group, because their rows already name the positions and need no boxes.
  return withFlags(
    { check: true },
    {
      '4rixds': typed(countAnyInput(4), saveBetNum, texts.typedDirect(any4)),
      '4rux24': keyboard(digitRows('组24'), countAnyCombination(4, 4), texts.allDifferent(any4)),
      '4rux12': repeated(any4, { 二重号: [1], 单号: [2, 3] }, countAnyRepeatAndSingles(2)),
      '4rux6': keyboard(digitRows('组6'), countAnyCombination(2, 4), texts.twoPairs(any4)),
      '4rux4': repeated(any4, { 三重号: [1], 单号: [2] }, countAnyRepeatAndOne(2)),
      '3rixds': typed(countAnyInput(3), saveBetNum, texts.typedDirect(any3)),
      '3rixhz': keyboard([row('和值', CODES_0_27)], countAnyTemplate('ssc3x00111ixhz', 0, 3), texts.sumOf(any3, '排列')),
      '3ru3fs': keyboard(digitRows('组三'), countAnyGroup3(3), texts.pairAndOne(any3)),
      '3ru6fs': keyboard(digitRows('组六'), countAnyCombination(3, 3), texts.allDifferent(any3)),
      '3ruxhh': typed(countAnyInputMixed(3), saveInputMixed(3), texts.typedGroup(any3, '不能全部相同')),
      '3ruxhz': keyboard([row('和值', CODES_1_26)], countAnyTemplate('ssc3x00111uxhz', 1, 3), texts.groupSumOf(any3)),
      '2rixds': typed(countAnyInput(2), saveBetNum, texts.typedDirect(any2)),
      '2rixhz': keyboard([row('和值', CODES_0_18)], countAnyTemplate('ssc2x11000ixhz', 0, 2), texts.sumOf(any2, '排列')),
      '2ruxfs': keyboard(digitRows('任二组'), countAnyCombination(2, 2), texts.allDifferent(any2)),
      '2ruxds': typed(countAnyInputGroup(2), saveInputGroup2(2), texts.typedGroup(any2, '各不相同')),
      '2ruxhz': keyboard([row('和值', CODES_1_17)], countAnyTemplate('ssc2x00011uxhz', 1, 2), texts.groupSumOf(any2)),
    },
  );
}

/**
 * The whole draw, for 1xdwd and for the four plays that count how often a digit occurs.
 */
const ALL = zone(DRAW, '11111');

/** The plays of a draw of five digits, keyed without the prefix that each family puts before them. */
export const fiveDigitPlays = catalogue(() => ({
  ...withPrefix('5x11111', fiveStar('11111')),
  ...withPrefix('4x11110', fourStar('11110', '前四')),
  ...withPrefix('4x01111', fourStar('01111', '后四')),
  ...withPrefix('3x11100', threeStar('11100', '前三')),
  ...withPrefix('3x01110', threeStar('01110', '中三')),
  ...withPrefix('3x00111', threeStar('00111', '后三')),
  ...withPrefix('2x11000', twoStar('11000', '前二')),
  ...withPrefix('2x00011', twoStar('00011', '后二')),
  '1xdwd': keyboard(digitRows(...DRAW), countRowSum(1), texts.singlePosition(ALL)),
  qw1yffs: keyboard(digitRows('一帆风顺'), countCodes, texts.occurrences(ALL, 1)),
  qw2hscs: keyboard(digitRows('好事成双'), countCodes, texts.occurrences(ALL, 2)),
  qw3sxbx: keyboard(digitRows('三星报喜'), countCodes, texts.occurrences(ALL, 3)),
  qw4sjfc: keyboard(digitRows('四季发财'), countCodes, texts.occurrences(ALL, 4)),
  ...dragonTiger('wq', '11000'),
  ...dragonTiger('wb', '10100'),
  ...dragonTiger('ws', '10010'),
  ...dragonTiger('wg', '10001'),
  ...dragonTiger('qb', '01100'),
  ...dragonTiger('qs', '01010'),
  ...dragonTiger('qg', '01001'),
  ...dragonTiger('bs', '00110'),
  ...dragonTiger('bg', '00101'),
  ...dragonTiger('sg', '00011'),
  '4rixfs': keyboard(digitRows(...DRAW), countAnyDirect(4), texts.directAnywhere(zone(DRAW, '11110'))),
  '3rixfs': keyboard(digitRows(...DRAW), countAnyDirect(3), texts.directAnywhere(zone(DRAW, '11100'))),
  '2rixfs': keyboard(digitRows(...DRAW), countAnyDirect(2), texts.directAnywhere(zone(DRAW, '11000'))),
  ...tickedPositions(),
}));
