import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ImMessage } from '../im-message/actions';

export const getImTop1MessageState = createFeatureSelector<ImMessage[]>('imTop1Message');

export const getMessageByRoomID = (roomID: string) =>
  createSelector(getImTop1MessageState, (messages) => messages.find((message) => message.roomID === roomID));
