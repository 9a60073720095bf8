/*
 * Defines what a server line looks like and the actions that load, check and select lines. Real
 * and test lines have separate load actions, each with a local variant, and ToRealMode and
 * ToTestMode name the switch between them. Only the test lines have an action for a failed load.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/**
 * Counts from 1, so no status is falsy: ERROR is 2 and CHECKING 3.
 */
export enum DomainHealthStatus {
  SUCCESS = 1,
  ERROR,
  CHECKING,
}

/**
 * A lower number is a faster line, from 1 to 3.
 */
export enum SpeedStatus {
  FAST = 1,
  NORMAL,
  SLOW,
}

/** One server line. */
export interface DomainItem {
  domainUrl: string;
  healthStatus: DomainHealthStatus;
  /** Milliseconds of the last check, null when it failed. */
  timer?: number | null;
  /**
   * Optional, since only a successful check brings a speed.
   */
  speedStatus?: SpeedStatus;
}

/**
 * A check and both of its outcomes carry index and domainUrl together, so an outcome can be
 * matched to its line by address as well as by place.
 */
export const DomainActions = {
  LoadDomains: createAction('[domain-health] Load Domains', payload()),
  LoadRealDomains: createAction('[domain-health] Load Real Domains', payload()),
  LoadRealDomainsSuccess: createAction('[domain-health] Load Real Domains Success', payload<DomainItem[]>()),
  LoadRealLocalDomains: createAction('[domain-health] Load Real Local Domains', payload()),
  LoadTestDomains: createAction('[domain-health] Load Test Domains', payload()),
  LoadTestDomainsSuccess: createAction('[domain-health] Load Test Domains Success', payload<DomainItem[]>()),
  LoadTestDomainsFail: createAction('[domain-health] Load Test Domains Fail', payload()),
  LoadTestLocalDomains: createAction('[domain-health] Load Test Local Domains', payload()),
  OpenDomainCard: createAction('[domain-health] Open Domain Card', payload()),
  CloseDomainCard: createAction('[domain-health] Close Domain Card', payload()),
  CheckAllDomainHealth: createAction('[domain-health] Check All Domain Health', payload()),
  CheckDomainHealth: createAction('[domain-health] Check Domain Health', payload<{ index: number; domainUrl: string }>()),
  CheckDomainHealthSuccess: createAction(
    '[domain-health] Check Domain Health Success',
    payload<{ index: number; domainUrl: string; timer: number; speedStatus: SpeedStatus }>(),
  ),
  CheckDomainHealthFail: createAction('[domain-health] Check Domain Health Fail', payload<{ index: number; domainUrl: string }>()),
  SelectDomain: createAction('[domain-health] Select Domain', payload<{ domain: string; index: number }>()),
  ToRealMode: createAction('[domain-health] To Real Mode', payload()),
  ToTestMode: createAction('[domain-health] To Test Mode', payload()),
};
