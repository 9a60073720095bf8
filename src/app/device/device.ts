import { phoneInBrowser } from '../../settings/settings';
import { browserSecrets } from './browser-secrets';
import { atStart, memory } from './memory';
import type { Phone, SecretStore } from './phone';
import { within } from './within';

/** The credential store with its entries already read: they are needed before the first request and the first page. */
export interface Credentials {
  store: SecretStore;
  entries: Record<string, string>;
}

interface Device {
  phone: Phone | null;
  credentials: Credentials;
}

/** A phone that never says that it is ready, or what it keeps, keeps nobody from logging in. An old one takes its time. */
const PATIENCE = 12_000;

export async function readDevice(): Promise<Device> {
  // Local storage may have been cleared, or not written before the app was killed.
  const refreshed = window.phone && memory.refresh(atStart());
  // Meanwhile other windows may have kept something, and a phone may have closed the database.
  document.addEventListener('visibilitychange', () => document.hidden || void memory.refresh());
  const phone = window.phone ?? (await playedPhone());
  await within(PATIENCE, Promise.resolve(phone?.ready)).catch(() => undefined);
  const store = phone?.secrets ?? browserSecrets();
  const entries = await within(PATIENCE, store.readAll()).catch(() => ({}));
  await refreshed;
  return { phone, credentials: { store, entries } };
}

async function playedPhone(): Promise<Phone | null> {
  const played = phoneInBrowser && new URLSearchParams(location.search).get('phone');
  if (played !== 'android' && played !== 'ios') return null;
  return (await import('./played-phone')).playedPhone(played);
}

/** Starts with this module, the first of all: the device answers while the browser still reads the rest of the code. */
export const device = readDevice();
