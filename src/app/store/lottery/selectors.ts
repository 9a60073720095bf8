/*
 * Derives from the lottery state what pages show. Most lists build on the enabled groups, in which
 * closed lotteries are left out and the others carry an `isChecked` taken from the chosen IDs. The
 * options for filters, and the names looked up in them, start from the raw catalogue instead, so
 * closed lotteries keep their names there.
 */
import { createSelector } from '@ngrx/store';
import { ALL_LOTTERY_NAME, ALL_LOTTERY_VALUE } from '../../core/constants';
import { sameCode } from '../../core/helpers/numbers';
import { getLotteryState } from '../slices';
import type { CheckableLottery } from './actions';
import { openLotteries } from './reducer';

const getLotteryGroups = createSelector(getLotteryState, (state) => state.lotteryGroups);
export const getLotteryMyLotteryIds = createSelector(getLotteryState, (state) => state.myLotteryIds);

/** Groups with an open lottery, and these lotteries. */
export const getEnabledLotteryGroups = createSelector(getLotteryGroups, getLotteryMyLotteryIds, (groups, chosen) =>
  groups
    .map((group) => ({
      ...group,
      lotteries: openLotteries([group]).map((lottery): CheckableLottery => ({ ...lottery, isChecked: chosen.includes(lottery.lotteryID) })),
    }))
    .filter(({ lotteries }) => lotteries.length > 0),
);

export type EnabledLotteryGroup = ReturnType<typeof getEnabledLotteryGroups>[number];

/**
 * Goes by the platform code of the group, not by the `casinoPfCode` of its lotteries.
 */
export const getLotteryGroupsExceptVr = createSelector(getEnabledLotteryGroups, (groups) => groups.filter(({ pfCode }) => pfCode !== 'VR'));

/**
 * Walks the chosen IDs rather than the catalogue, which keeps the order of choosing. An ID whose
 * lottery has closed or vanished yields nothing.
 */
export const getMyLotteries = createSelector(getLotteryGroups, getLotteryMyLotteryIds, (groups, chosen) =>
  chosen.flatMap((id) => openLotteries(groups).filter(({ lotteryID }) => lotteryID === id)),
);

/** For filters; closed lotteries have a history too. */
export const getLotteryOptions = createSelector(getLotteryGroups, (groups) => [
  { name: ALL_LOTTERY_NAME, value: ALL_LOTTERY_VALUE },
  ...groups.flatMap(({ lotteries }) => lotteries.map(({ lotteryName, lotteryID }) => ({ name: lotteryName, value: lotteryID }))),
]);

/** As the catalogue calls a lottery, a closed one too. Before it is there, as whoever has opened the page did. */
export const getLotteryName = createSelector(
  getLotteryOptions,
  (options) =>
    (id: string | null, known = '') =>
      options.find(({ value }) => sameCode(value, id))?.name ?? known,
);

/**
 * Makes a new selector with its own memory at each call, so keep the result instead of calling it
 * again for every read. Gives undefined for closed or unknown lotteries.
 */
export const getLotteryByID = (id: string) =>
  createSelector(getEnabledLotteryGroups, (groups) =>
    groups.flatMap(({ lotteries }) => lotteries).find(({ lotteryID }) => sameCode(lotteryID, id)),
  );
