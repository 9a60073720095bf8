import { createSelector } from '@ngrx/store';
import { getCodeStatus, splitCodes, withSum } from '../../core/helpers/draw-codes';
import { sameCode, sum } from '../../core/helpers/numbers';
import type { OpenCode } from '../../core/issue-info';
import { familyOf } from '../../rules/families';
import { getIssueInfoState } from '../slices';

export interface RecentDraw extends OpenCode {
  /** The numbers and their sum, for families that are shown with it. */
  codes?: string[];
}

export const getIssueInfoLottery = createSelector(getIssueInfoState, (info) => info?.lottery ?? null);
export const getCurrentIssueNO = createSelector(getIssueInfoState, (info) => info?.issue?.issueNO ?? null);
export const getNextIssue = createSelector(getIssueInfoState, (info) => info?.nextIssue ?? null);
export const getNextIssueNO = createSelector(getNextIssue, (next) => next?.issueNO ?? null);

/**
 * The issue of a named lottery that is on sale; none while another one's is held. Whatever shows or sends the issue of a
 * bet reads it here: `selectSignal(getIssueOnSale)()(lotteryID)`.
 */
export const getIssueOnSale = createSelector(
  getIssueInfoState,
  (info) => (lotteryID: string | null | undefined) => (sameCode(info?.lottery.lotteryID, lotteryID) ? (info!.nextIssue ?? null) : null),
);

/** The numbers of the last draw; a sum game's sum stands behind them, with its colour class. */
export const getCurrentOpenCodes = createSelector(getIssueInfoState, (info): { codes: string[]; _status?: number } => {
  const codes = splitCodes(info?.issue?.openCode);
  return codes.length && familyOf(info!.lottery.lotteryGroupID).look === 'sum'
    ? { codes: withSum(codes), _status: getCodeStatus(sum(codes)) }
    : { codes };
});

export const getRecentOpenCodes = createSelector(getIssueInfoState, (info) =>
  (info?.openCodes ?? []).map((draw): RecentDraw => {
    const { lotteryGroupID } = info!.lottery;
    const { look, recentSum } = familyOf(lotteryGroupID);
    return { ...draw, lotteryGroupID, ...((recentSum || look === 'sum') && { codes: withSum(splitCodes(draw.openCode)) }) };
  }),
);
