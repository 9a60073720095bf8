import { createReducer, on } from '@ngrx/store';
import { DownloadActions } from './actions';

/** Where the installed app is to be had. */
export interface DownloadState {
  android: string;
  iphone: string;
}

export const downloadReducer = createReducer<DownloadState>(
  { android: '', iphone: '' },
  on(DownloadActions.LoadSuccess, (state, { payload }) => ({ ...state, ...payload })),
);
