import { createSelector } from '@ngrx/store';
import { getOpenCodeTrendState } from '../slices';

export const getOpenCodeTrendTrendConfigs = createSelector(getOpenCodeTrendState, ({ trendConfigs }) => trendConfigs);

/** The option whose table is shown; none when the lottery's family has no table of that number. */
export const getActiveTrendOption = createSelector(getOpenCodeTrendState, ({ trendConfigs, trendType }) =>
  trendConfigs
    .flatMap(({ name: groupName, items }) => items.map((option) => ({ ...option, groupName })))
    .find(({ code }) => code === trendType),
);
