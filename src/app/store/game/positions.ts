import { SubType } from '../../rules/play-config';
import type { PositionFlag } from './actions';

const names: Record<SubType, readonly string[]> = {
  [SubType.FIVE]: ['万位', '千位', '百位', '十位', '个位'],
  [SubType.TEN]: ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'],
  [SubType.SIX]: ['一', '二', '三', '四', '五', '六'],
};

/** The positions that a play can be bet on, none of them chosen. */
export const positionFlags = (subType: SubType = SubType.FIVE): PositionFlag[] =>
  (names[subType] ?? names[SubType.FIVE]).map((name) => ({ code: 0, name }));
