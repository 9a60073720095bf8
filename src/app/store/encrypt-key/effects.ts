/*
 * Fetches the key for forms with passwords and puts it into the state, where `secretChange` reads
 * it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { prepareRsa } from '../../core/helpers/rsa';
import { EncryptProvider } from '../../services/encrypt.provider';
import { read, unnoticed } from '../request';
import { EncryptKeyActions } from './actions';

@Injectable()
export class EncryptKeyEffects {
  private readonly encryptProvider = inject(EncryptProvider);

  /** When it gets lost, the form asks once more as it is sent. */
  readonly getBanner$ = createEffect(
    read({
      ...unnoticed,
      on: EncryptKeyActions.Load,
      call: () => {
        // Called before the request goes out; nothing here waits for it.
        prepareRsa();
        return this.encryptProvider.getEncryptKey();
      },
      done: (key) => EncryptKeyActions.LoadSuccess(key),
      // No LoadSuccess follows a refusal, so a key already held stays in use.
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );
}
