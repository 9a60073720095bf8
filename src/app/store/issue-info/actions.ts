import { createAction } from '@ngrx/store';
import type { IssueInfo } from '../../core/issue-info';
import { payload } from '../../core/payload';

export const IssueInfoActions = {
  Load: createAction('[issue-info] Load', payload<string>()),
  /** Sent for as long as there is no issue to be had: only the first failure is told. */
  LoadAgain: createAction('[issue-info] Load Again', payload<string>()),
  LoadSuccess: createAction('[issue-info] Load Success', payload<IssueInfo | null>()),
  Reload: createAction('[issue-info] Reload', payload<string>()),
  Resume: createAction('[issue-info] Resume', payload()),
  ResetIssue: createAction('[issue-info] Reset Issue', payload()),
  /** Nobody sends these two: pushed draws arrive as a load's success. */
  SocketLoad: createAction('[issue-info] Socket Load', payload()),
  SocketLoadSuccess: createAction('[issue-info] Socket Load Success', payload()),
};
