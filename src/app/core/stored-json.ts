import { localTexts } from '../device/local-texts';

/** What the device keeps under a name; null when there is nothing, or nothing that can be read. */
export function storedJson<T>(key: string): T | null {
  try {
    return JSON.parse(localTexts.get(key) ?? 'null');
  } catch {
    return null;
  }
}

export const storeJson = (key: string, value: unknown): void => localTexts.set(key, JSON.stringify(value));
