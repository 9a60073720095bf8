import { createSelector } from '@ngrx/store';
import type { QuotaInfo } from '../../services/user.provider';
import { getAccountState } from '../slices';

export const getAccountLevelOptions = createSelector(
  (state: object) => getAccountState(state).levels,
  (levels) => levels.map(({ userType, userDesc }) => ({ value: userType, name: userDesc })),
);

/** How many accounts of the chosen level the agent may still open. */
export const getAgentQuotaLeft = createSelector(getAccountState, ({ quotaInfos, agent }) => quotaLeft(quotaInfos, agent.userType));
export const getLinkQuotaLeft = createSelector(getAccountState, ({ quotaInfos, link }) => quotaLeft(quotaInfos, link.userType));

const quotaLeft = (quotas: QuotaInfo[], type: number | null) =>
  quotas.find(({ quotaID }) => type !== null && Number(quotaID) === Number(type))?.quotaLeft ?? null;
