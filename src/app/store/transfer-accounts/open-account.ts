import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { CasinoAccess, CasinoProvider } from '../../services/casino.provider';
import { LotteryActions } from '../lottery/actions';
import { Trigger, Triggered, change, orAsk } from '../request';

interface OpenAccountOptions<C extends Trigger> {
  on: C;
  /** The platform's code. */
  platform: (action: Triggered<C>) => string;
  /** Only `success` tells that it is open: not every answer brings an address. */
  done: (account: CasinoAccess | null, action: Triggered<C>) => Action;
  /** Brings the platforms anew: they tell what became of it when no answer came. */
  look: (action: Triggered<C>) => Action;
}

/** For `createEffect(openAccount({...}))`: opens the member's account on an outside platform, once. */
export function openAccount<const C extends Trigger>({ on, platform, done, look }: OpenAccountOptions<C>) {
  const casinoProvider = inject(CasinoProvider);
  return change<C, CasinoAccess | null, Triggered<C>>({
    on,
    sends: (action) => action,
    call: (action) => casinoProvider.openCasino(platform(action)),
    done,
    // It may be open already, and the lotteries of the platform know the way in.
    refused: (message) => [LotteryActions.Load(), showPrompt(message)],
    failed: orAsk(look, LotteryActions.Load()),
  });
}
