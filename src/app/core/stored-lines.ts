import { environment } from '../../settings/settings';
import { DOMAIN_MODE_KEY, REAL_DOMAIN_KEY, TEST_DOMAIN_KEY } from './constants';

export enum DomainMode {
  REAL = 'REAL',
  TEST = 'TEST',
}

export function getDomainMode(): DomainMode {
  const stored = localStorage.getItem(DOMAIN_MODE_KEY);
  if (stored === DomainMode.REAL || stored === DomainMode.TEST) return stored;
  return environment.production ? DomainMode.REAL : DomainMode.TEST;
}

export const setDomainMode = (mode: DomainMode): void => localStorage.setItem(DOMAIN_MODE_KEY, mode);

const keyOf = (mode: DomainMode) => (mode === DomainMode.REAL ? REAL_DOMAIN_KEY : TEST_DOMAIN_KEY);

/** The line last chosen in a mode. */
export const getStoredDomain = (mode = getDomainMode()): string | null => localStorage.getItem(keyOf(mode)) || null;

export const setStoredDomain = (url: string, mode = getDomainMode()): void => localStorage.setItem(keyOf(mode), url);
