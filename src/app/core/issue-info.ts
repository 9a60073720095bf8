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
