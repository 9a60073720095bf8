/*
 * Keeps the latest messages in one array, where a newer message takes over the place of its room's
 * old one.
 */
import { createReducer, on } from '@ngrx/store';
import type { ImMessage } from '../im-message/actions';
import { ImTop1MessageActions } from './actions';

const initial: ImMessage[] = [];

/**
 * On equal insertTime the incoming message wins: with 100 stored, 99 is dropped while 100 or 101
 * replaces it. A status change for an id no longer held alters no message.
 */
export const imTop1MessageReducer = createReducer(
  initial,
  on(ImTop1MessageActions.LoadTop1MessageListSuccess, (_, { payload }) => payload),
  // What came before the member's last words may be stored after them.
  on(ImTop1MessageActions.UpdateOrAddMessage, (messages, { payload }) =>
    messages.some(({ roomID }) => roomID === payload.roomID)
      ? messages.map((message) => (message.roomID !== payload.roomID || message.insertTime > payload.insertTime ? message : payload))
      : [...messages, payload],
  ),
  on(ImTop1MessageActions.UpdateMessageStatus, (messages, { payload: { messageID, status } }) =>
    messages.map((message) => (message.id === messageID ? { ...message, status } : message)),
  ),
  on(ImTop1MessageActions.Reset, () => initial),
);
