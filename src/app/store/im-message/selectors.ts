import { createSelector, defaultMemoize } from '@ngrx/store';
import { getImMessageState } from '../slices';
import type { ImMessage } from './actions';
import { chatTimeLabel, startOfToday } from './chat-time-label';

/** A message as a chat shows it; the time stands above it unless it follows closely on the one before. */
export interface ShownMessage extends ImMessage {
  showTime: string | null;
}

const FIVE_MINUTES = 300000;

export const getAppendMessagesEnabled = createSelector(getImMessageState, (state) => state.enabled);
export const getMessagesLoadType = createSelector(getImMessageState, (state) => state.loadType);

const getMessages = createSelector(getImMessageState, (state) => state.messages);

/** Rows whose message is the same object are not drawn again, however many there are. */
const shown = new WeakMap<ImMessage, ShownMessage>();

const { memoized: withTimes } = defaultMemoize((messages: ImMessage[], _today: number) =>
  messages.map((message, index) => {
    const before = messages[index - 1];
    const close = before && Math.abs(message.insertTime - before.insertTime) <= FIVE_MINUTES;
    const showTime = close ? null : chatTimeLabel(message.sender ? message.sendTime : message.insertTime);
    const known = shown.get(message);
    if (known?.showTime === showTime) return known;
    const row: ShownMessage = { ...message, showTime };
    shown.set(message, row);
    return row;
  }),
);

/** What was written today stands there as yesterday's after midnight. A selector made by `createSelector` sees nothing but the state. */
export const getMessageList = (state: object): ShownMessage[] => withTimes(getMessages(state), startOfToday());
