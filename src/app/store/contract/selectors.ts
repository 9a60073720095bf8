/*
 * Derives views of the contract slice. The summary's ratio feeds both the scaled maximum and the
 * range, so the two limits move together when a new summary arrives.
 */
import { createSelector } from '@ngrx/store';
import { times } from '../../core/helpers/numbers';
import { getContractState } from '../slices';

export const getContractContractSummary = createSelector(getContractState, ({ contractSummary }) => contractSummary);
export const getContractGameTypes = createSelector(getContractState, ({ gameTypes }) => gameTypes);
/** The most that can be passed on, in whole units. */
export const getContractMaxRatioByScale = (scale: number) =>
  createSelector(getContractContractSummary, (summary) => Math.floor(times(summary?.ratio, scale)));
/**
 * Without a chosen game type, or before a summary is there, maxRatio is 0.
 */
export const getContractRatioRange = createSelector(getContractState, ({ contract, contractSummary }) => ({
  step: 0.0001,
  maxRatio: contract.gameType ? Number(contractSummary?.ratio ?? 0) : 0,
}));
