import { createAction } from '@ngrx/store';
import type { OpenCode } from '../../services/open-code.provider';
import { payload } from '../payload';

/** Which draw of a lottery was the last, and which one can be bet on. */
export interface IssueInfo {
  lottery: { lotteryID: string; lotteryGroupID: string; lotteryName: string };
  issue?: { issueNO: string; openCode: string; lotteryID: string };
  nextIssue?: { issueNO: string; countDownSeconds: number; totalSeconds: number };
  /** Newest first. */
  openCodes: OpenCode[];
}

export const IssueInfoActions = {
  Load: createAction('[issue-info] Load', payload<string>()),
  LoadSuccess: createAction('[issue-info] Load Success', payload<IssueInfo | null>()),
  Reload: createAction('[issue-info] Reload', payload<string>()),
  Resume: createAction('[issue-info] Resume', payload()),
  ResetIssue: createAction('[issue-info] Reset Issue', payload()),
  /** Nobody sends these two: pushed draws arrive as a load's success. */
  SocketLoad: createAction('[issue-info] Socket Load', payload()),
  SocketLoadSuccess: createAction('[issue-info] Socket Load Success', payload()),
};
