/*
 * Selects the `eventSignDetail` slice, the current check-in status.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { CheckinStatus } from '../../services/event.provider';

export const getEventSignDetailState = createFeatureSelector<CheckinStatus>('eventSignDetail');
