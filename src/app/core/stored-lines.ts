/*
 * Keeps the domain mode and one line for each mode in `memory`, so that changing the mode leaves
 * the other mode's line untouched.
 */
import { environment } from '../../settings/settings';
import { memory } from '../device/memory';
import { DOMAIN_MODE_KEY, REAL_DOMAIN_KEY, TEST_DOMAIN_KEY } from './constants';

export enum DomainMode {
  REAL = 'REAL',
  TEST = 'TEST',
}

export function getDomainMode(): DomainMode {
  // Anything but the two known values, nothing included, falls through to the default of the
  // build.
  const stored = memory.get<string>(DOMAIN_MODE_KEY);
  if (stored === DomainMode.REAL || stored === DomainMode.TEST) return stored;
  return environment.production ? DomainMode.REAL : DomainMode.TEST;
}

export const setDomainMode = (mode: DomainMode): void => void memory.set(DOMAIN_MODE_KEY, mode);

/** The line last chosen in a mode. */
export const getStoredDomain = (mode = getDomainMode()): string | null =>
  memory.get<string>(mode === DomainMode.REAL ? REAL_DOMAIN_KEY : TEST_DOMAIN_KEY) || null;

export const setRealDomain = (url: string): void => void memory.set(REAL_DOMAIN_KEY, url);
export const setTestDomain = (url: string): void => void memory.set(TEST_DOMAIN_KEY, url);
/**
 * The default mode is read anew at each call, so the line goes to the mode in force at that
 * moment.
 */
export const setStoredDomain = (url: string, mode = getDomainMode()): void =>
  (mode === DomainMode.REAL ? setRealDomain : setTestDomain)(url);
