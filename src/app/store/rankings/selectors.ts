/*
 * Splits each ranking board into the first three places and the rest. The two helpers serve both
 * boards, and each selector recomputes when its own board is replaced.
 */
import { createSelector } from '@ngrx/store';
import type { RankingBoard } from '../../services/order.provider';
import { getRankingsState } from '../slices';

export const getRankingsBonusRanking = createSelector(getRankingsState, (state) => state.bonusRanking);
export const getRankingsBetRanking = createSelector(getRankingsState, (state) => state.betRanking);

export const getBonusRankingPodium = createSelector(getRankingsBonusRanking, podiumOf);
export const getBetRankingPodium = createSelector(getRankingsBetRanking, podiumOf);
export const getBonusRankingOthers = createSelector(getRankingsBonusRanking, othersOf);
export const getBetRankingOthers = createSelector(getRankingsBetRanking, othersOf);

/** The winner stands in the middle. */
function podiumOf({ rankings: [first, second, third] }: RankingBoard) {
  // Missing places stay as gaps: a single entry A gives [undefined, A, undefined], so the view
  // must cope with undefined.
  return [second, first, third];
}

function othersOf({ rankings }: RankingBoard) {
  // With three entries or fewer this is an empty array.
  return rankings.slice(3);
}
