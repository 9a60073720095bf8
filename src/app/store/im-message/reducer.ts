import { createReducer, on } from '@ngrx/store';
import { LoadType } from '../paged-rows';
import { ImMessage, ImMessageActions } from './actions';

/** The open chat's messages: its newest ones, and the older pages that have been read back. */
export interface ImMessageState {
  limit: number;
  /** Rows of the room before the page last asked for. */
  offset: number;
  /** How many messages the room has. */
  allLimit: number;
  loadType: LoadType;
  roomID?: string;
  /** The room has more messages than stand here. */
  enabled: boolean;
  messages: ImMessage[];
}

const LIMIT = 20;

const initial: ImMessageState = { limit: LIMIT, offset: 0, allLimit: 0, loadType: LoadType.LOAD, enabled: false, messages: [] };

export const imMessageReducer = createReducer(
  initial,
  on(ImMessageActions.LoadMessage, (state, { payload: roomID }) => ({
    ...(state.roomID === roomID ? state : initial),
    roomID,
    offset: 0,
    loadType: LoadType.LOAD,
  })),
  on(ImMessageActions.LoadMessageSuccess, (state, { payload: { messages, allLimit } }) => {
    // What was sent or received while the page was being read stays at its end.
    const newer = state.messages.filter((message) => isNewer(message, messages));
    return window(state, [...messages, ...newer].slice(-LIMIT), allLimit + newer.length);
  }),
  on(ImMessageActions.AddMessage, (state) => ({ ...state, loadType: LoadType.ADD_MESSAGE })),
  on(ImMessageActions.AddMessageSuccess, (state, { payload }) => added(state, [payload], 1)),
  on(ImMessageActions.AddMessagesSuccess, (state, { payload }) => {
    const known = new Set(state.messages.map(({ id }) => id));
    const newest = payload.slice(0, LIMIT);
    const fresh = newest.filter(({ id }) => !known.has(id) && known.add(id));
    return added(state, fresh, payload.length - (newest.length - fresh.length));
  }),
  on(ImMessageActions.UpdateMessageStatus, (state, { payload: { messageID, status } }) => {
    if (!state.messages.some(({ id }) => id === messageID)) return state;
    return { ...state, messages: state.messages.map((message) => (message.id === messageID ? { ...message, status } : message)) };
  }),
  on(ImMessageActions.AppendMessages, (state) => ({ ...state, offset: state.offset + LIMIT, loadType: LoadType.REFRESHER })),
  on(ImMessageActions.AppendMessagesSuccess, (state, { payload }) =>
    window(state, [...payload.messages, ...state.messages], payload.allLimit),
  ),
  on(ImMessageActions.Reset, () => initial),
);

function window(state: ImMessageState, messages: ImMessage[], allLimit: number): ImMessageState {
  return { ...state, messages, allLimit, enabled: messages.length !== allLimit };
}

/** What the member writes while others' messages are being stored stands behind them, as it will after the next start. */
function added(state: ImMessageState, messages: ImMessage[], count: number): ImMessageState {
  const all = [...state.messages, ...messages].sort(byPlace);
  return { ...window(state, all.slice(-LIMIT), state.allLimit + count), offset: 0 };
}

function isNewer(message: ImMessage, page: ImMessage[]): boolean {
  if (page.length === 0) return true;
  return byPlace(message, page[page.length - 1]) >= 0 && page.every(({ id }) => id !== message.id);
}

const byPlace = (a: ImMessage, b: ImMessage) => a.insertTime - b.insertTime || orderOf(a) - orderOf(b);

const orderOf = ({ order, m_order }: ImMessage) => order ?? m_order ?? 0;
