import { createReducer, on } from '@ngrx/store';
import { IssueInfo, IssueInfoActions } from './actions';

export const issueInfoReducer = createReducer<IssueInfo | null>(
  null,
  on(IssueInfoActions.Load, IssueInfoActions.ResetIssue, () => null),
  on(IssueInfoActions.LoadSuccess, (_, { payload }) => payload),
);
