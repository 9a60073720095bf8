/*
 * Answers each Load with a request for the latest draws and passes them on as LoadSuccess, with
 * which the reducer replaces its whole list.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { latestCodesShape } from '../../core/issue-info';
import { OpenCodeProvider } from '../../services/open-code.provider';
import { read } from '../request';
import { OpenCodeListActions } from './actions';
@Injectable()
export class OpenCodeListEffects {
  private readonly openCodeProvider = inject(OpenCodeProvider);

  readonly loadOpenCodeList$ = createEffect(
    read({
      on: OpenCodeListActions.Load,
      fills: 'openCodeList',
      ownPage: true,
      expects: latestCodesShape,
      // Takes nothing from the action or the store, so a repeated Load asks the same question
      // again.
      call: () => this.openCodeProvider.getOpenCodeList(),
      done: (draws) => OpenCodeListActions.LoadSuccess(draws),
    }),
  );
}
