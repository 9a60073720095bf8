/*
 * Selects the `eventBet` slice: the loaded event, or null.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { EventRecord } from '../../services/event.provider';

export const getEventBetState = createFeatureSelector<EventRecord | null>('eventBet');
