/*
 * Tests the coin games mainly by running actions through the reducer and reading the result with
 * the selectors. It turns on the time between two coins: the old addresses must be gone as soon as
 * the next coin is asked for, while a game chosen meanwhile must be kept. The last test adds the
 * effects and a provider that fails for one coin.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { CoinGameConfig, LotteryProvider } from '../../services/lottery.provider';
import { CoinGameActions } from './actions';
import { CoinGameEffects } from './effects';
import { coinGameReducer } from './reducer';
import { getActiveCoinGame, getCoinGameBanner } from './selectors';

/**
 * The address is the game's own number, so a test can tell whose address it sees.
 */
const game = (gameID: string, imgURL: string) => ({ gameID, imgURL, odds: [{ oddsName: '大', odds: 2, walletAddress: gameID }] });
const config = { games: [game('one', 'a,b'), game('two', 'a')] } as unknown as CoinGameConfig;
/**
 * Runs the actions from the reducer's start and puts the result under its slice, since the
 * selectors take the state of the whole store.
 */
const after = (...actions: Parameters<typeof coinGameReducer>[1][]) => ({
  coinGame: actions.reduce<ReturnType<typeof coinGameReducer>>(coinGameReducer, undefined as never),
});
const loaded = [CoinGameActions.LoadSuccess(config), CoinGameActions.LoadWalletSuccess({ walletAddress: 'payout' })];
/**
 * The next coin has been asked for, and nothing has been answered yet.
 */
const next = [...loaded, CoinGameActions.Load({ coinID: 'x' }), CoinGameActions.LoadWallet({ coinID: 'x' })];

it('nothing can be transferred to while the addresses of the next coin are on their way', () => {
  expect(getActiveCoinGame(after(...loaded))?.odds[0].walletAddress).toBe('one');
  // The banner is the part of `imgURL` after the comma: `a,b` gives `b`, and `a`, which has no
  // comma, gives the empty text.
  expect([getCoinGameBanner(after(...loaded)), getCoinGameBanner(after(...loaded, CoinGameActions.SelectGame('two')))]).toEqual(['b', '']);
  // The game is still there but has no odds, and so no address to transfer to. The payout address
  // is null again.
  expect([getActiveCoinGame(after(...next))?.odds, after(...next).coinGame.walletAddress]).toEqual([[], null]);
});

/**
 * Here `two` comes first, which shows that the first of the new games counts and not the one that
 * was active before.
 */
const reversed = { ...config, games: [...config.games].reverse() };

it.each<[chosen: string | null, CoinGameConfig, shown: string]>([
  ['two', config, 'two'],
  ['gone', config, 'one'],
  [null, config, 'one'],
  [null, reversed, 'two'],
])('when the next games have come, what was chosen meanwhile (%s) stands there, else the first', (chosen, coming, shown) => {
  // The choice falls between the request and its answer. `gone` is in neither list, so the first
  // game has to take its place.
  const choices = chosen === null ? [] : [CoinGameActions.SelectGame(chosen)];
  const arrived = after(...next, ...choices, CoinGameActions.LoadSuccess(coming));
  expect(getActiveCoinGame(arrived)?.gameID).toBe(shown);
});

it('the game that was chosen while the addresses could not be had stays when they are asked for again', () => {
  // No games come between the two `Load` actions, as when a request has failed. The second one
  // must not undo the choice.
  const arrived = after(
    ...next,
    CoinGameActions.SelectGame('two'),
    CoinGameActions.Load({ coinID: 'x' }),
    CoinGameActions.LoadSuccess(config),
  );
  expect(getActiveCoinGame(arrived)?.gameID).toBe('two');
});

it('what could not be had of the next coin can be asked for again, and the payout address with it', () => {
  // Collects the coins whose payout address was asked for.
  const wallets: string[] = [];
  const answer = (items: unknown) => of({ success: true, items, errorMessage: '' });
  TestBed.configureTestingModule({
    providers: [
      provideStore({ coinGame: coinGameReducer }),
      provideEffects(CoinGameEffects),
      { provide: UtilProvider, useValue: {} },
      {
        provide: LotteryProvider,
        useValue: {
          getCoinGameList: (coinID: string) => (coinID === 'dead' ? throwError(() => new Error('lost')) : answer(config)),
          getCoinGameWalletAddress: (coinID: string) => (wallets.push(coinID), answer({ walletAddress: coinID })),
        },
      },
    ],
  });
  const states = ['one', 'dead'].map((coinID) => {
    // Only `Load` is dispatched, so an entry in `wallets` means that the effects asked for the
    // address themselves.
    TestBed.inject(Store).dispatch(CoinGameActions.Load({ coinID }));
    // `of` and `throwError` answer at once, so the outcome can be read here without waiting.
    return TestBed.inject(Loads).of('coinGame').state();
  });
  // The address was asked for with both coins, though the games of `dead` could not be had.
  expect([states, wallets]).toEqual([
    ['there', 'failed'],
    ['one', 'dead'],
  ]);
});
