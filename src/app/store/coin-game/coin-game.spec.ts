import type { CoinGameConfig } from '../../services/lottery.provider';
import { CoinGameActions } from './actions';
import { coinGameReducer } from './reducer';
import { getActiveCoinGame, getCoinGameBanner } from './selectors';

const game = (gameID: string, imgURL: string) => ({ gameID, imgURL, odds: [{ oddsName: '大', odds: 2, walletAddress: gameID }] });
const config = { games: [game('one', 'a,b'), game('two', 'a')] } as unknown as CoinGameConfig;
const after = (...actions: Parameters<typeof coinGameReducer>[1][]) => ({
  coinGame: actions.reduce<ReturnType<typeof coinGameReducer>>(coinGameReducer, undefined as never),
});
const loaded = [CoinGameActions.LoadSuccess(config), CoinGameActions.LoadWalletSuccess({ walletAddress: 'payout' })];
const next = [...loaded, CoinGameActions.Load({ coinID: 'x' }), CoinGameActions.LoadWallet({ coinID: 'x' })];

it('nothing can be transferred to while the addresses of the next coin are on their way', () => {
  expect(getActiveCoinGame(after(...loaded))?.odds[0].walletAddress).toBe('one');
  expect([getCoinGameBanner(after(...loaded)), getCoinGameBanner(after(...loaded, CoinGameActions.SelectGame('two')))]).toEqual(['b', '']);
  expect([getActiveCoinGame(after(...next))?.odds, after(...next).coinGame.walletAddress]).toEqual([[], null]);
});

it.each([
  ['two', 'two'],
  ['gone', 'one'],
])('what was chosen meanwhile (%s) stands there when they have come: %s', (chosen, shown) => {
  const arrived = after(...next, CoinGameActions.SelectGame(chosen), CoinGameActions.LoadSuccess(config));
  expect(getActiveCoinGame(arrived)?.gameID).toBe(shown);
});
