/*
 * Connects the trend actions to the shared loader of newest draws. Both effects come from one
 * `newestDraws` object and so share its settings.
 */
import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showPrompt } from '../../core/app-actions';
import { newestDraws } from '../open-code-detail/newest-draws';
import { OpenCodeTrendActions } from './actions';

@Injectable()
export class OpenCodeTrendEffects {
  private readonly newest = newestDraws({
    fills: 'openCodeTrend',
    load: OpenCodeTrendActions.Load,
    refresh: OpenCodeTrendActions.Refresh,
    ends: [OpenCodeTrendActions.RevertPage],
    pageSize: ({ pageSize }) => pageSize,
    // Sends the query along, because the reducer picks the tables by the family of the draws that
    // arrived.
    done: (openCodes, query) => OpenCodeTrendActions.LoadSuccess({ openCodes, ...query }),
    refused: showPrompt,
  });

  readonly loadOpenCode$ = createEffect(this.newest.load);
  readonly refOpenCode$ = createEffect(this.newest.refresh);
}
