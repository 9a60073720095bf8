/*
 * Gives the last opened packet, or null while one is being opened.
 */
import { createSelector } from '@ngrx/store';
import { getRedPacketState } from '../slices';

export const getModalRedPacket = createSelector(getRedPacketState, (state) => state.redPacket);
