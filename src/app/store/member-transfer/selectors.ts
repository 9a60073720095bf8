import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { MemberTransferState } from './reducer';

export const getMemberTransferState = createFeatureSelector<MemberTransferState>('memberTransfer');

export const getMemberTransferQuestionOptions = createSelector(
  (state: object) => getMemberTransferState(state).questionOptions,
  (questions) => questions.map(({ id, question }) => ({ value: id, name: question })),
);
