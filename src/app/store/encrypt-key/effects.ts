import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { EncryptProvider } from '../../services/encrypt.provider';
import { AppActions } from '../app/actions';
import { request } from '../request';
import { EncryptKeyActions } from './actions';

@Injectable()
export class EncryptKeyEffects {
  private readonly encryptProvider = inject(EncryptProvider);

  readonly getBanner$ = createEffect(
    request({
      on: EncryptKeyActions.Load,
      call: () => this.encryptProvider.getEncryptKey(),
      done: (key) => EncryptKeyActions.LoadSuccess(key),
      refused: () => AppActions.LoadFailAndPop(),
      // The form asks once more when it is sent.
      failed: (error) => AppActions.NoneAction(error),
      network: 'skip',
      overlay: false,
      timeout: false,
    }),
  );
}
