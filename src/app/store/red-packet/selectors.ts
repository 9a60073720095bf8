import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { RedPacketState } from './reducer';

export const getRedPacketState = createFeatureSelector<RedPacketState>('redPacket');
export const getModalRedPacket = createSelector(getRedPacketState, (state) => state.redPacket);
