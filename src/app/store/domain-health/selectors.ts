import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { DomainHealthState } from './reducer';

export const getDomainHealthState = createFeatureSelector<DomainHealthState>('domainHealth');
export const getDomainHealthTarget = createSelector(getDomainHealthState, (state) => state.target);
export const getDomainHealthMode = createSelector(getDomainHealthState, (state) => state.mode);
export const getDomainHealthDomains = createSelector(getDomainHealthState, ({ domains, target }) =>
  domains.map((line) => ({ ...line, active: line.domainUrl === target })),
);
