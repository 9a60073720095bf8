/*
 * Builds a selector per room, which gives undefined while the room has no message.
 */
import { createSelector } from '@ngrx/store';
import { getImTop1MessageState } from '../slices';

export const getMessageByRoomID = (roomID: string) =>
  createSelector(getImTop1MessageState, (messages) => messages.find((message) => message.roomID === roomID));
