/** What the device keeps under a name; null when there is nothing, or nothing that can be read. */
export function storedJson<T>(key: string): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}
