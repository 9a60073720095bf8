import { createReducer, on } from '@ngrx/store';
import { DomainMode, getDomainMode, getStoredDomain } from '../../core/stored-lines';
import { DomainActions, DomainHealthStatus, DomainItem } from './actions';

export interface DomainHealthState {
  domains: DomainItem[];
  /** The chosen line; null while there is none yet. */
  target: string | null;
  showPage: boolean;
  /** The card has been neither opened nor closed since the app started. */
  start: boolean;
  mode: DomainMode;
}

const initial: DomainHealthState = { domains: [], target: null, showPage: false, start: true, mode: getDomainMode() };

export const domainHealthReducer = createReducer(
  initial,
  on(DomainActions.LoadRealDomainsSuccess, DomainActions.LoadTestDomainsSuccess, (state, { payload }) => ({
    ...state,
    domains: payload,
    target: state.target ?? firstTarget(payload, state.mode),
  })),
  on(DomainActions.OpenDomainCard, (state) => ({ ...state, showPage: true, start: false })),
  on(DomainActions.CloseDomainCard, (state) => ({ ...state, showPage: false, start: false })),
  on(DomainActions.CheckAllDomainHealth, (state) => ({
    ...state,
    domains: state.domains.map((line) => ({ ...line, healthStatus: DomainHealthStatus.CHECKING })),
  })),
  on(DomainActions.CheckDomainHealthSuccess, (state, { payload: { timer, speedStatus, ...line } }) =>
    withLine(state, line, { timer, speedStatus, healthStatus: DomainHealthStatus.SUCCESS }),
  ),
  on(DomainActions.CheckDomainHealthFail, (state, { payload }) =>
    withLine(state, payload, { timer: null, healthStatus: DomainHealthStatus.ERROR }),
  ),
  on(DomainActions.SelectDomain, (state, { payload }) => ({ ...state, target: payload.domain })),
  // The old line must not serve the new mode: real money would be bet in the belief that it is a test.
  on(DomainActions.ToRealMode, (state) => ({ ...state, mode: DomainMode.REAL, target: null })),
  on(DomainActions.ToTestMode, (state) => ({ ...state, mode: DomainMode.TEST, target: null })),
);

/** The line chosen last time, while it is still listed. */
function firstTarget(lines: DomainItem[], mode: DomainMode): string | null {
  const stored = getStoredDomain(mode);
  return lines.some((line) => line.domainUrl === stored) ? stored : (lines[0]?.domainUrl ?? null);
}

/** A late result of an earlier list must not mark another line. */
function withLine(
  state: DomainHealthState,
  { index, domainUrl }: { index: number; domainUrl: string },
  change: Partial<DomainItem>,
): DomainHealthState {
  if (state.domains[index]?.domainUrl !== domainUrl) return state;
  return { ...state, domains: state.domains.map((line, at) => (at === index ? { ...line, ...change } : line)) };
}
