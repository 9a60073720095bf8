import { createSelector } from '@ngrx/store';
import { gameFactory } from '../../rules/game-factory';
import { getActiveGame, getGameLottery } from './selectors';

/** The rules of the play that is shown; null for one that they don't know. Apart from the other selectors: the rules are large. */
export const getGameContext = createSelector(getGameLottery, getActiveGame, (lottery, play) =>
  lottery && play ? gameFactory.getContext(lottery.lotteryGroupID, play.gameID) : null,
);
