/*
 * Describes each play of a three-digit draw by how it is selected, how its bets are counted and
 * how it is explained. Keyboard and button plays join rows of codes to a counter, while typed ones
 * have a counter and a matching check for saving. The parts of an entry must agree: the number in
 * `countRowProduct` is the number of rows, and a play with 胆码 allows one fewer of them than the
 * numbers in a bet. For the three sum plays, the last argument of `countFc3dTemplate` is the
 * lowest sum on the row: 0, 1 or 3.
 */
import { countCodes, countCombination, countGroup3 } from '../checks/code-checks';
import { countDanTuo } from '../checks/dan-tuo-checks';
import { countRowProduct } from '../checks/row-checks';
import { saveInputLength, saveInputMixed } from '../checks/save-checks';
import { countFc3dTemplate } from '../checks/template-checks';
import { countInputLength, countInputMixed } from '../checks/typed-checks';
import * as texts from '../digit-texts';
import { CODES_0_27, CODES_0_9, CODES_1_26, CODES_3_24, CODES_ALL, CODES_DX, CODES_JO } from '../lottery-util';
import { buttons, catalogue, danTuoRows, keyboard, positionRows, row, typed } from '../plays';
import { example, zone } from '../zone';

/**
 * One character for each place, in the order drawn; the masks below line up with it.
 */
const DRAW = '百十个';
/**
 * A 1 in the mask keeps the place at the same index, so this zone spans all three.
 */
const ALL = zone(DRAW, '111');
/**
 * Keeps 百 and 十, the same places as the rows of q2ixfs; text and rows must change together.
 */
const FRONT_2 = zone(DRAW, '110');
/**
 * Keeps 十 and 个, for the two h2 plays.
 */
const BACK_2 = zone(DRAW, '011');

/** The plays of a draw of three digits, keyed without the prefix that each family puts before them. */
export const threeDigitPlays = catalogue(() => ({
  q3ixfs: keyboard(positionRows('百十个', CODES_0_9), countRowProduct(3), texts.direct(ALL)),
  q3ixds: typed(countInputLength(3), saveInputLength(3), texts.typedDirect(ALL)),
  u3fs: keyboard([row('组三', CODES_0_9)], countGroup3(2), texts.pairAndOne(ALL)),
  u3dt: keyboard(danTuoRows(1, CODES_0_9), countDanTuo(2), texts.pairAndOneDanTuo(ALL)),
  u6fs: keyboard([row('组六', CODES_0_9)], countCombination(3), texts.allDifferent(ALL)),
  u6dt: keyboard(danTuoRows(2, CODES_0_9), countDanTuo(3), texts.allDifferentDanTuo(ALL)),
  uxhh: typed(countInputMixed(3), saveInputMixed(3), texts.typedGroup(ALL, '不能全部相同')),
  q2ixfs: keyboard(positionRows('百十', CODES_0_9), countRowProduct(2), texts.direct(FRONT_2)),
  q2ixds: typed(countInputLength(2), saveInputLength(2), texts.typedDirect(FRONT_2)),
  h2ixfs: keyboard(positionRows('十个', CODES_0_9), countRowProduct(2), texts.direct(BACK_2)),
  h2ixds: typed(countInputLength(2), saveInputLength(2), texts.typedDirect(BACK_2)),
  bdw: keyboard([row('号码', CODES_0_9)], countCodes, texts.contains(ALL, 1)),
  dwd1: keyboard([row('百', CODES_0_9)], countCodes, texts.singlePosition(zone(DRAW, '100'))),
  dwd2: keyboard([row('十', CODES_0_9)], countCodes, texts.singlePosition(zone(DRAW, '010'))),
  dwd3: keyboard([row('个', CODES_0_9)], countCodes, texts.singlePosition(zone(DRAW, '001'))),
  ixhz: keyboard([row('和值', CODES_0_27)], countFc3dTemplate('fc3dixhz', 0), texts.sumOf(ALL, '排列')),
  u3hz: keyboard([row('组三', CODES_1_26)], countFc3dTemplate('fc3du3hz', 1), texts.sumOf(ALL, '组合', '恰有2个数字相同', [1, 1, 2])),
  u6hz: keyboard([row('组六', CODES_3_24)], countFc3dTemplate('fc3du6hz', 3), texts.sumOf(ALL, '组合', '3个数字各不相同')),
  dxhz: buttons([row('大小', CODES_DX)], countCodes, {
    title: '把开奖号码的3个数字相加，19至27为大，0至8为小，9至18都不算。与所选相符，即中奖。',
    example: example(ALL, '选择大', [9, 8, 7], '9+8+7=24'),
  }),
  qwjo: buttons([row('奇偶', CODES_JO)], countCodes, {
    title: '开奖号码的3个数字全是奇数，选奇中奖；全是偶数，选偶中奖。',
    example: example(ALL, '选择奇', [1, 3, 5]),
  }),
  qwtlj: buttons([row('拖拉机', CODES_ALL)], countCodes, {
    title: '选择“全”。开奖号码是3个依次递增或递减的连续数字，即中奖。',
    example: example(ALL, '选择全', [1, 2, 3]),
  }),
}));
