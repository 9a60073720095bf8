/*
 * Selects the `eventStatic` slice: the loaded event, or null.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { EventRecord } from '../../services/event.provider';

export const getEventStaticState = createFeatureSelector<EventRecord | null>('eventStatic');
