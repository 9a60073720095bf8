import type { Shape } from './door';

/** One draw of one lottery. */
export interface OpenCode {
  issueNO: string;
  /** The drawn numbers joined by ",". */
  openCode: string;
  lotteryID: string;
  lotteryName: string;
  lotteryGroupID: string;
  imgURL: string;
}

/** Which draw of a lottery was the last, and which one can be bet on. */
export interface IssueInfo {
  lottery: { lotteryID: string; lotteryGroupID: string; lotteryName: string };
  issue?: { issueNO: string; openCode: string; lotteryID: string };
  nextIssue?: { issueNO: string; countDownSeconds: number; totalSeconds: number };
  /** Newest first. */
  openCodes: OpenCode[];
}

const drawFields = { openCode: '', lotteryName: '', lotteryGroupID: '' } as const;

export const openCodesShape: Shape<OpenCode[]> = [{ issueNO: '', lotteryID: '', ...drawFields }, 'issueNO'];

/** One row for each lottery, also for one without a draw. */
export const latestCodesShape: Shape<OpenCode[]> = [{ lotteryID: '', issueNO: '', ...drawFields }, 'lotteryID'];

export const issueInfoShape: Shape<IssueInfo> = {
  lottery: { lotteryID: '', lotteryGroupID: '', lotteryName: '' },
  issue: () => ({ issueNO: '', openCode: '', lotteryID: '' }),
  nextIssue: () => ({ issueNO: '', countDownSeconds: 0, totalSeconds: 0 }),
  openCodes: openCodesShape,
};
