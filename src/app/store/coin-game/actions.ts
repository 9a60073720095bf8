import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CoinGameConfig } from '../../services/lottery.provider';

/** Games that are played by transferring coins. */
export const CoinGameActions = {
  Load: createAction('[coin-game] Load', payload<{ coinID: string }>()),
  LoadSuccess: createAction('[coin-game] Load Success', payload<CoinGameConfig>()),
  LoadWallet: createAction('[coin-game] Load Wallet', payload<{ coinID: string }>()),
  LoadWalletSuccess: createAction('[coin-game] Load Wallet Success', payload<{ walletAddress: string }>()),
  SelectGame: createAction('[coin-game] Select Game', payload<string>()),
};
