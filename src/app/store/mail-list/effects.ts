import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { BoxProvider } from '../../services/box.provider';
import { LoginActions } from '../login/actions';
import { ProfileActions } from '../profile/actions';
import { request } from '../request';
import { MailListActions } from './actions';

@Injectable()
export class MailListEffects {
  private readonly boxProvider = inject(BoxProvider);

  readonly loadNoneRead$ = createEffect(
    request({
      on: ProfileActions.Load,
      call: () => this.boxProvider.noneReadCount(),
      done: (count) => MailListActions.LoadNoneReadSuccess(count),
      refused: () => AppActions.NoneAction(null),
      overlay: false,
      timeout: false,
      ends: [LoginActions.LoginSuccess],
    }),
  );
}
