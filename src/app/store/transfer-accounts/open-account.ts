import { inject } from '@angular/core';
import type { Action, ActionCreator } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { CasinoProvider } from '../../services/casino.provider';
import { request } from '../request';

type WithPlatform = ActionCreator<string, (platform: string) => Action & { payload: string }>;

/** For `createEffect(openAccount(...))`: opens the member's account on an outside platform, once. */
export function openAccount(on: WithPlatform, done: WithPlatform) {
  const casinoProvider = inject(CasinoProvider);
  return request({
    on,
    call: ({ payload }) => casinoProvider.openCasino(payload),
    done: (_, { payload }) => done(payload),
    refused: showPrompt,
    meet: 'first',
  });
}
