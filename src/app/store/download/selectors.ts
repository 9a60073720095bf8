/*
 * Gives access to the `download` slice, typed by its reducer.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { DownloadState } from './reducer';

export const getDownloadState = createFeatureSelector<DownloadState>('download');
