import { arraySameCnt, combinationMN } from '../lottery-util';
import { selectCheck, TOO_SMALL } from './select-check';
import { rowsOf } from './selection';

const SHARED_CODE = '胆码和拖码数字不能相同';

/** Every bet holds all 胆码 and is completed to `picks` codes by 拖码. */
const danTuoCheck = (picks: number, betsPerChoice: number) =>
  selectCheck((betNum) => {
    const rows = rowsOf(betNum);
    if (rows.length !== 2) return TOO_SMALL;
    const [dan, tuo] = rows;
    if (dan.length >= picks) return `胆码最多只能选${picks - 1}个`;
    if (arraySameCnt(dan, tuo) > 0) return ` ${SHARED_CODE}`;
    return combinationMN(tuo.length, picks - dan.length) * betsPerChoice;
  });

/** With two picks either code may be the one drawn twice. */
export const countDanTuo = (picks: number) => danTuoCheck(picks, picks === 2 ? 2 : 1);

/** The codes of a bet are drawn in any order, and each of them once. */
export const countDanTuoCombination = (picks: number) => danTuoCheck(picks, 1);

/** Refuses too many codes in the first filled row, even while the other row is empty. */
const groupDanTuoCheck = (maxDan: number, tooMany: string, countBets: (dan: number, tuo: number) => number) =>
  selectCheck((betNum) => {
    const rows = rowsOf(betNum);
    if (rows.length > 0 && rows[0].length > maxDan) return tooMany;
    if (rows.length !== 2) return TOO_SMALL;
    const [dan, tuo] = rows;
    return arraySameCnt(dan, tuo) > 0 ? SHARED_CODE : countBets(dan.length, tuo.length);
  });

export const countGroup3DanTuo = groupDanTuoCheck(1, '只能选择一个胆码', (dan, tuo) => 2 * tuo);

export const countGroup6DanTuo = groupDanTuoCheck(2, '最多只能选择两个个胆码', (dan, tuo) => combinationMN(tuo, 3 - dan));
