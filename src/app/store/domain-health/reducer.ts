import { type Action, createReducer, on } from '@ngrx/store';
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

/** Made with the store: when this code is loaded, the device may still be bringing back what it keeps. */
const initial = (): DomainHealthState => ({ domains: [], target: null, showPage: false, start: true, mode: getDomainMode() });

export const domainHealthReducer = (state = initial(), action: Action) => reduce(state, action);

const reduce = createReducer<DomainHealthState>(
  null!,
  on(DomainActions.LoadRealDomainsSuccess, DomainActions.LoadTestDomainsSuccess, (state, { payload }) => ({
    ...state,
    domains: payload,
    target: state.target ?? firstTarget(payload, state.mode),
  })),
  // Speeds of earlier would be gone under the finger as soon as the new list is there.
  on(DomainActions.OpenDomainCard, (state) => ({ ...state, domains: unmeasured(state), showPage: true, start: false })),
  on(DomainActions.CloseDomainCard, (state) => ({ ...state, showPage: false, start: false })),
  on(DomainActions.CheckAllDomainHealth, (state) => ({ ...state, domains: unmeasured(state) })),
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

const unmeasured = ({ domains }: DomainHealthState): DomainItem[] =>
  domains.map((line) => ({ ...line, healthStatus: DomainHealthStatus.CHECKING }));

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
