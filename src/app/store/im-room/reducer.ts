/*
 * Keeps the rooms as one array that is replaced, not mutated: a loaded list takes its place, a
 * created room goes in front, and a changed count copies only its own room.
 */
import { createReducer, on } from '@ngrx/store';
import { ImRoom, ImRoomActions } from './actions';

const initial: ImRoom[] = [];

/**
 * An id that matches no room leaves each room object as it was.
 */
const counted = (rooms: ImRoom[], roomID: string, count: (unread: number) => number) =>
  rooms.map((room) => (room.id === roomID ? { ...room, unread: count(room.unread) } : room));

export const roomReducer = createReducer(
  initial,
  on(ImRoomActions.LoadRoomListSuccess, (_, { payload }) => payload),
  on(ImRoomActions.CreateRoomSuccess, (rooms, { payload }) => [payload, ...rooms]),
  on(ImRoomActions.RemoveRoom, (rooms, { payload }) => rooms.filter(({ id }) => id !== payload)),
  on(ImRoomActions.AddUnread, (rooms, { payload: { roomID, num } }) => counted(rooms, roomID, (unread) => unread + num)),
  on(ImRoomActions.ClearUnread, (rooms, { payload }) => counted(rooms, payload, () => 0)),
  on(ImRoomActions.Reset, () => initial),
);
