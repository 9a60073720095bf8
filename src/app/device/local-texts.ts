/** What the browser refuses to keep, or has no room for: it holds until the next reload. */
export const untilReload = new Map<string, unknown>();

export function holdUntilReload(key: string, value: unknown, error: unknown): void {
  untilReload.set(key, value);
  console.warn(`Kept until the next reload only: ${key}.`, error);
}

/** Small texts that outlive the app's run and are read at once. Some browsers have no storage, or throw when it is touched. */
export const localTexts = {
  get(key: string): string | null {
    const held = untilReload.get(key);
    return typeof held === 'string' ? held : attempt((storage) => storage.getItem(key));
  },
  set(key: string, text: string): void {
    untilReload.delete(key);
    try {
      localStorage.setItem(key, text);
    } catch (error) {
      // Nothing older may stay in its place.
      localTexts.remove(key);
      holdUntilReload(key, text, error);
    }
  },
  remove(key: string): void {
    untilReload.delete(key);
    attempt((storage) => storage.removeItem(key));
  },
  keys: () => [...untilReload.keys(), ...(attempt(Object.keys) ?? [])],
};

function attempt<T>(act: (storage: Storage) => T): T | null {
  try {
    return act(localStorage);
  } catch {
    return null;
  }
}
