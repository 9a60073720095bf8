import { countCodes, countCombination } from '../checks/code-checks';
import { countDanTuoCombination } from '../checks/dan-tuo-checks';
import { countRowProductDistinct, countRowSum } from '../checks/row-checks';
import { singlePosition } from '../digit-texts';
import { CODES_01_11, CODES_03_09, CODES_DDS } from '../lottery-util';
import * as texts from '../number-texts';
import type { DigitRow, PlayCatalogue, PlayConfig } from '../play-config';
import { buttons, catalogue, danTuoRows, keyboard, positionRows, row, typed, withPrefix } from '../plays';
import { example, places, zone, type Zone } from '../zone';
import { countInputSyxwDirect, countInputSyxwGroup, saveInputSyxwDirect, saveInputSyxwGroup } from './checks';

const drawnAt = (mask: string): Zone => zone('万千百十个', mask, { numbers: CODES_01_11, places });
const ALL = drawnAt('11111');

const numbers = (title: string): DigitRow[] => [row(title, CODES_01_11)];

/** Blanks between the numbers of a bet are dropped once a semicolon ends it. */
const typedBet = (picks: number): texts.TypedBet => ({
  instruction: `每注输入${picks}个${picks > 1 ? '不同的' : ''}两位数号码，以分号结尾`,
  sample: `${CODES_01_11.slice(0, picks).join(' ')};`,
});

/** As many numbers as the marked positions. */
function atPositions(mask: string, name: string): PlayCatalogue {
  const at = drawnAt(mask);
  const picks = at.size;
  const digits = 2 * picks;
  return {
    mixfs: keyboard(positionRows(at.positions, CODES_01_11), countRowProductDistinct(picks), texts.inOrder(at)),
    mixds: typed(countInputSyxwDirect(digits), saveInputSyxwDirect(digits), texts.typedInOrder(at, typedBet(picks))),
    muxfs: keyboard(numbers(name), countCombination(picks), texts.inAnyOrder(at)),
    muxdt: keyboard(danTuoRows(picks - 1, CODES_01_11), countDanTuoCombination(picks), texts.danTuoInAnyOrder(at)),
  };
}

const oneAmong = (mask: string, name: string): PlayConfig => keyboard(numbers(name), countCodes, texts.inAnyOrder(drawnAt(mask), 1));

/** Numbers drawn at any position; more than five have to hold all that are drawn. */
function anywhere(picks: number): PlayCatalogue {
  const hits = Math.min(picks, ALL.size);
  const digits = 2 * picks;
  const key = `${picks}z${hits}`;
  return {
    [`rxfs${key}`]: keyboard(
      numbers(`${picks}中${hits}`),
      picks === 1 ? countCodes : countCombination(picks),
      texts.inAnyOrder(ALL, picks),
    ),
    [`rxds${key}`]: typed(countInputSyxwGroup(digits), saveInputSyxwGroup(digits), texts.typedInAnyOrder(ALL, picks, typedBet(picks))),
    ...(picks > 1 && {
      [`rxdt${key}`]: keyboard(
        danTuoRows(picks - 1, CODES_01_11, ['胆', '拖']),
        countDanTuoCombination(picks),
        texts.danTuoInAnyOrder(ALL, picks),
      ),
    }),
  };
}

/** The plays of a draw of five different numbers from 01 to 11. */
export const SyxwPlayConfig = catalogue(() =>
  withPrefix('syxw', {
    ...withPrefix('q3', atPositions('11100', '前三')),
    ...withPrefix('z3', atPositions('01110', '中三')),
    ...withPrefix('h3', atPositions('00111', '后三')),
    ...withPrefix('q2', atPositions('11000', '前二')),
    ...withPrefix('h2', atPositions('00011', '后二')),
    q3bdw: oneAmong('11100', '前三'),
    z3bdw: oneAmong('01110', '中三'),
    h3bdw: oneAmong('00111', '后三'),
    '1xdwd': keyboard(positionRows(ALL.positions, CODES_01_11), countRowSum(1), singlePosition(ALL)),
    qwds: buttons([row('单双', CODES_DDS)], countCodes, {
      title: '选择5个开奖号码中单数和双数各有几个，每种1注。与开奖号码相符，即中奖。',
      example: example(ALL, '选择3单2双', CODES_01_11.slice(0, 5)),
    }),
    qwzs: keyboard([row('中数', CODES_03_09)], countCodes, {
      title: '选择中数，每个号码1注。5个开奖号码从小到大排列，正中间的一个与所选号码相同，即中奖。',
      example: example(ALL, '选择03', CODES_01_11.slice(0, 5).toReversed()),
    }),
    ...anywhere(1),
    ...anywhere(2),
    ...anywhere(3),
    ...anywhere(4),
    ...anywhere(5),
    ...anywhere(6),
    ...anywhere(7),
    ...anywhere(8),
  }),
);
