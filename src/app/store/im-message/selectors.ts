import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ImMessage } from './actions';
import { chatTimeLabel } from './chat-time-label';
import type { ImMessageState } from './reducer';

/** A message as a chat shows it; the time stands above it unless it follows closely on the one before. */
export interface ShownMessage extends ImMessage {
  showTime: string | null;
}

const FIVE_MINUTES = 300000;

export const getImMessageState = createFeatureSelector<ImMessageState>('imMessage');
export const getAppendMessagesEnabled = createSelector(getImMessageState, (state) => state.enabled);
export const getMessagesLoadType = createSelector(getImMessageState, (state) => state.loadType);

const getMessages = createSelector(getImMessageState, (state) => state.messages);

export const getMessageList = createSelector(getMessages, (messages) =>
  messages.map((message, index): ShownMessage => {
    const before = messages[index - 1];
    const close = before && Math.abs(message.insertTime - before.insertTime) <= FIVE_MINUTES;
    return { ...message, showTime: close ? null : chatTimeLabel(message.sender ? message.sendTime : message.insertTime) };
  }),
);
