import type { CasinoGame } from '../../services/casino.provider';
import { CasionListActions as A } from './actions';
import { casionListReducer } from './reducer';

const games = (...ids: string[]) => ids.map((gameID) => ({ gameID, enableStatus: 1 }) as CasinoGame);

it('the games of a platform are shown once, though new ones came on top, and those without a number all the same', () => {
  const answers = [
    A.LoadSuccess({ casionList: games('a', 'b', ''), totalPage: 2 }),
    A.AppendListSuccess({ casionList: games('b', '', 'c'), totalPage: 2 }),
  ];
  const { casionList } = answers.reduce(casionListReducer, undefined as never);
  expect(casionList.map(({ gameID }) => gameID)).toEqual(['a', 'b', '', '', 'c']);
});
