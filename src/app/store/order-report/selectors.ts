/*
 * Reads the 'orderReport' slice, the name given in the table description.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { OrderReportState } from './reducer';

export const getOrderReportState = createFeatureSelector<OrderReportState>('orderReport');
