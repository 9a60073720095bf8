import { environment } from '../../settings/settings';
import { localTexts } from '../device/local-texts';
import { DOMAIN_MODE_KEY, REAL_DOMAIN_KEY, TEST_DOMAIN_KEY } from './constants';

export enum DomainMode {
  REAL = 'REAL',
  TEST = 'TEST',
}

export function getDomainMode(): DomainMode {
  const stored = localTexts.get(DOMAIN_MODE_KEY);
  if (stored === DomainMode.REAL || stored === DomainMode.TEST) return stored;
  return environment.production ? DomainMode.REAL : DomainMode.TEST;
}

export const setDomainMode = (mode: DomainMode): void => localTexts.set(DOMAIN_MODE_KEY, mode);

/** The line last chosen in a mode. */
export const getStoredDomain = (mode = getDomainMode()): string | null =>
  localTexts.get(mode === DomainMode.REAL ? REAL_DOMAIN_KEY : TEST_DOMAIN_KEY) || null;

export const setRealDomain = (url: string): void => localTexts.set(REAL_DOMAIN_KEY, url);
export const setTestDomain = (url: string): void => localTexts.set(TEST_DOMAIN_KEY, url);
export const setStoredDomain = (url: string, mode = getDomainMode()): void =>
  (mode === DomainMode.REAL ? setRealDomain : setTestDomain)(url);
