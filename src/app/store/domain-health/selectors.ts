/*
 * Reads target, mode and lines from the slice; `active` is worked out from the target here and
 * isn't kept in the state.
 */
import { createSelector } from '@ngrx/store';
import { getDomainHealthState } from '../slices';

export const getDomainHealthTarget = createSelector(getDomainHealthState, (state) => state.target);
export const getDomainHealthMode = createSelector(getDomainHealthState, (state) => state.mode);
export const getDomainHealthDomains = createSelector(getDomainHealthState, ({ domains, target }) =>
  domains.map((line) => ({ ...line, active: line.domainUrl === target })),
);
