/*
 * Asks for the download addresses and carries them to the reducer; the payload is partial, so an
 * address left out keeps its value.
 */
import { createAction } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { payload } from '../../core/payload';
import type { DownloadState } from './reducer';

export const DownloadActions = {
  Load: createAction('[download] Load', payload()),
  LoadSuccess: createAction('[download] Load Success', payload<Partial<DownloadState>>()),
};

export const noDownloadAddress = () => showPrompt('获取下载地址出错,请稍后再试!');
