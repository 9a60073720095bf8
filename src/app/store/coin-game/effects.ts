/*
 * Loads the games of one coin and the wallet address that belongs to it. Each Load starts two
 * independent requests: load$ asks for the games, while wallet$ turns the same payload into a
 * LoadWallet, which loadWalletAddress$ answers. The two results come back in either order, so
 * neither may count on the other being there.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { LotteryProvider } from '../../services/lottery.provider';
import { follow } from '../follow';
import { lotteryClosed } from '../lottery/actions';
import { read } from '../request';
import { CoinGameActions } from './actions';

/**
 * Spread first into both requests, so a key written after the spread wins over the one here.
 */
const common = {
  refused: lotteryClosed,
  network: 'skip',
  overlay: false,
  timeout: false,
  ownPage: true,
} as const;

@Injectable()
export class CoinGameEffects {
  private readonly lotteryProvider = inject(LotteryProvider);

  readonly load$ = createEffect(
    read({
      ...common,
      on: CoinGameActions.Load,
      call: ({ payload }) => this.lotteryProvider.getCoinGameList(payload.coinID),
      expects: {
        games: [
          { gameID: '', gameName: '', imgURL: '', gameDesc: '', odds: [{ oddsName: '', odds: Number, walletAddress: '' }] },
          'gameID',
        ],
      },
      done: (config) => CoinGameActions.LoadSuccess(config),
      fills: 'coinGame',
      // The next coin is waited for anew.
      ends: [CoinGameActions.Load],
    }),
  );

  /** Also when the games are asked for again. */
  readonly wallet$ = createEffect(follow(CoinGameActions.Load, ({ payload }) => CoinGameActions.LoadWallet(payload)));

  /**
   * Listens for LoadWallet instead of Load, so the address can also be asked for without the
   * games.
   */
  readonly loadWalletAddress$ = createEffect(
    read({
      ...common,
      on: CoinGameActions.LoadWallet,
      call: ({ payload }) => this.lotteryProvider.getCoinGameWalletAddress(payload.coinID),
      expects: { walletAddress: '' },
      done: (wallet) => CoinGameActions.LoadWalletSuccess(wallet),
      fills: 'coinWallet',
    }),
  );
}
