/*
 * Runs the reducer of the games over made-up pages to check that closed games are left out, that a
 * game on two pages is shown once, and that games without a number are kept.
 */
import type { CasinoGame } from '../../services/casino.provider';
import { CasionListActions as A } from './actions';
import { casionListReducer } from './reducer';

/** Those in brackets are closed. */
const games = (...ids: string[]) => ids.map((gameID) => ({ gameID, enableStatus: gameID.startsWith('(') ? 0 : 1 }) as CasinoGame);

it('the open games of a platform are shown once, though new ones came on top, and those without a number all the same', () => {
  const answers = [
    A.LoadSuccess({ casionList: games('a', '(x)', 'b', ''), totalPage: 2 }),
    A.AppendListSuccess({ casionList: games('b', '', '(y)', 'c'), totalPage: 2 }),
  ];
  const shown = answers.reduce(casionListReducer, undefined as never);
  // A refresh replaces the list: of the three games that come only `c` is open, so it alone is
  // left.
  const refreshed = casionListReducer(shown, A.RefresherSuccess({ casionList: games('(y)', 'c', '(z)'), totalPage: 1 }));
  expect([shown, refreshed].map(({ casionList }) => casionList.map(({ gameID }) => gameID))).toEqual([['a', 'b', '', '', 'c'], ['c']]);
});
