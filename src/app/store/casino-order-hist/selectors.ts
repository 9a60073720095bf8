/*
 * Derives the chosen platform and its kinds of games from the history and the master data. The
 * kinds keep the order of `platformSubTypes`, and one that the master data lacks is left out,
 * since `flatMap` drops the empty array. A platform that isn't in the master list gives no kinds.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getMasterGameTypes, getSubTypePfTypes, platformSubTypes } from '../master/selectors';
import { getCasinoOrderHistState } from '../slices';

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
