/*
 * Names the figures that the casino reports share, so that the member's own and the team's reports
 * stay alike.
 */
import type { CasinoReportRow } from '../../services/casino.provider';
import { Figure, plain } from '../../shared/components/figures';

/** What every row and total of a casino report tells. */
export const casinoFigures: readonly Figure<CasinoReportRow>[] = [
  ['转入：', 'inAmount'],
  ['转出：', 'outAmount'],
  ['花费：', 'betAmount'],
  ['中奖：', 'bonusAmount'],
  ['返点：', 'rebateAmount'],
  ['活动：', 'eventAmount'],
];

/**
 * Only the team report by days adds these.
 */
export const activeFigures: readonly Figure<CasinoReportRow>[] = [
  ['活跃人数：', 'auCount', plain],
  ['活跃人数(前日)：', 'prevAuCount', plain],
];

/**
 * Kept apart from the list because the screens pass the result on separately.
 */
export const casinoResult: Figure<CasinoReportRow> = ['盈亏：', 'actualPlAmount'];
