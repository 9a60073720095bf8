import { createFeatureSelector, createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getMasterGameTypes, getSubTypePfTypes, platformSubTypes } from '../master/selectors';
import type { CasinoOrderHistState } from './reducer';

export const getCasinoOrderHistState = createFeatureSelector<CasinoOrderHistState>('casinoOrderHist');
export const getCasinoOrderHistPfType = createSelector(getCasinoOrderHistState, ({ pfType }) => pfType);

/** The kinds of games of the chosen platform, under the server's names. */
export const getCasinoOrderHistGameTypes = createSelector(
  getCasinoOrderHistPfType,
  getSubTypePfTypes,
  getMasterGameTypes,
  (pfType, platforms, types) =>
    platforms.some(({ value }) => value === pfType)
      ? platformSubTypes[pfType].flatMap((kind) => types.find(({ value }) => sameCode(value, kind)) ?? [])
      : [],
);
