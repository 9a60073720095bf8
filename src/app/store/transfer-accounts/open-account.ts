import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { CasinoAccess, CasinoProvider, accessShape } from '../../services/casino.provider';
import { Trigger, Triggered, request } from '../request';

interface OpenAccountOptions<C extends Trigger> {
  on: C;
  /** The platform's code. */
  platform: (action: Triggered<C>) => string;
  done: (account: CasinoAccess, action: Triggered<C>) => Action;
}

/** For `createEffect(openAccount({...}))`: opens the member's account on an outside platform, once. */
export function openAccount<const C extends Trigger>({ on, platform, done }: OpenAccountOptions<C>) {
  const casinoProvider = inject(CasinoProvider);
  return request<C, CasinoAccess>({
    on,
    call: (action) => casinoProvider.openCasino(platform(action)),
    expects: accessShape,
    done,
    refused: showPrompt,
    meet: 'first',
  });
}
