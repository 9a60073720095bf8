/*
 * Reads the whole 'orderLotteryReport' slice, typed by its reducer's state.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { OrderLotteryReportState } from './reducer';

export const getOrderLotteryReportState = createFeatureSelector<OrderLotteryReportState>('orderLotteryReport');
