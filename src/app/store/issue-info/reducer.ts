/*
 * Load empties the slice at once, while LoadAgain leaves it as it is until an answer comes.
 */
import { createReducer, on } from '@ngrx/store';
import type { IssueInfo } from '../../core/issue-info';
import { IssueInfoActions } from './actions';

export const issueInfoReducer = createReducer<IssueInfo | null>(
  null,
  on(IssueInfoActions.Load, IssueInfoActions.ResetIssue, () => null),
  on(IssueInfoActions.LoadSuccess, (_, { payload }) => payload),
);
