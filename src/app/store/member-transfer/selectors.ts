/*
 * Turns the loaded security questions into value and name pairs to choose from.
 */
import { createSelector } from '@ngrx/store';
import { getMemberTransferState } from '../slices';

export const getMemberTransferQuestionOptions = createSelector(
  (state: object) => getMemberTransferState(state).questionOptions,
  (questions) => questions.map(({ id, question }) => ({ value: id, name: question })),
);
