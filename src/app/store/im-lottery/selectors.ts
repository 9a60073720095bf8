import { createFeatureSelector } from '@ngrx/store';
import type { ImLotteryMessage } from './actions';

export const getImLotteryState = createFeatureSelector<ImLotteryMessage[]>('imLottery');
export const getImLotteryMessage = getImLotteryState;
