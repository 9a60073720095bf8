import type { CoinGameConfig } from '../../services/lottery.provider';
import { CoinGameActions } from './actions';
import { coinGameReducer } from './reducer';
import { getActiveCoinGame, getCoinGameBanner } from './selectors';

it('no address of the last coin is shown while those of the next are on their way', () => {
  const game = (gameID: string, imgURL: string) => ({ gameID, imgURL, odds: [{ oddsName: '大', odds: 2, walletAddress: gameID }] });
  const config = { games: [game('one', 'a,b'), game('two', 'a')] } as unknown as CoinGameConfig;
  const after = (...actions: Parameters<typeof coinGameReducer>[1][]) => ({
    coinGame: actions.reduce<ReturnType<typeof coinGameReducer>>(coinGameReducer, undefined as never),
  });
  const loaded = [CoinGameActions.LoadSuccess(config), CoinGameActions.LoadWalletSuccess({ walletAddress: 'payout' })];

  expect(getActiveCoinGame(after(...loaded))?.odds[0].walletAddress).toBe('one');
  expect([getCoinGameBanner(after(...loaded)), getCoinGameBanner(after(...loaded, CoinGameActions.SelectGame('two')))]).toEqual(['b', '']);
  const next = after(...loaded, CoinGameActions.Load({ coinID: 'x' }), CoinGameActions.LoadWallet({ coinID: 'x' }));
  expect([getActiveCoinGame(next)?.odds, next.coinGame.walletAddress]).toEqual([[{ oddsName: '大', odds: 2, walletAddress: '' }], null]);
});
