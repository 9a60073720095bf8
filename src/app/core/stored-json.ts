/** What the device keeps under a name; null when there is nothing, or nothing that can be read. */
export function storedJson<T>(key: string): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}

/** What is too big to be kept goes on without: then nothing older may stay in its place. */
export function storeJson(key: string, value: unknown): void {
  try {
    localStorage.setItem(key, JSON.stringify(value));
  } catch (error) {
    localStorage.removeItem(key);
    console.warn(`No room to keep ${key}:`, error);
  }
}
