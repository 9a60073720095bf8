/*
 * Answers Load by asking the user service for the download addresses of both platforms.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { UserProvider } from '../../services/user.provider';
import { read, unnoticed } from '../request';
import { DownloadActions } from './actions';

@Injectable()
export class DownloadEffects {
  private readonly userProvider = inject(UserProvider);

  readonly load$ = createEffect(
    read({
      ...unnoticed,
      on: DownloadActions.Load,
      call: () => this.userProvider.getDownload(),
      expects: { android: String, iphone: String },
      // The reducer merges these into its slice, so the shape above must keep the names of
      // DownloadState.
      done: (addresses) => DownloadActions.LoadSuccess(addresses),
    }),
  );
}
