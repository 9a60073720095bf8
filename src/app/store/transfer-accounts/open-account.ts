import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { CasinoAccess, CasinoProvider } from '../../services/casino.provider';
import { LotteryActions } from '../lottery/actions';
import { Trigger, Triggered, change } from '../request';

interface OpenAccountOptions<C extends Trigger> {
  on: C;
  /** The platform's code. */
  platform: (action: Triggered<C>) => string;
  /** Only `success` tells that it is open: not every answer brings an address. */
  done: (account: CasinoAccess | null, action: Triggered<C>) => Action;
  /** The platforms of its page. */
  shows: (action: Triggered<C>) => Action;
}

/** For `createEffect(openAccount({...}))`: opens the member's account on an outside platform, once. */
export function openAccount<const C extends Trigger>({ on, platform, done, shows }: OpenAccountOptions<C>) {
  const casinoProvider = inject(CasinoProvider);
  return change<C, CasinoAccess | null, Triggered<C>>({
    on,
    sends: (action) => action,
    call: (action) => casinoProvider.openCasino(platform(action)),
    done,
    refused: showPrompt,
    // It may be open already, and the lotteries of the platform know the way in.
    shows: (action) => [shows(action), LotteryActions.Load()],
  });
}
