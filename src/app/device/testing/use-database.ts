import { IDBFactory } from 'fake-indexeddb';

/** For specs of what members' databases keep: each test has empty ones. All others have none. */
export function useDatabase() {
  const connections: IDBDatabase[] = [];
  let refused = false;
  let silent = false;
  const unanswered: { onerror?: () => void }[] = [];
  const close = () => connections.splice(0).forEach((connection) => connection.close());

  beforeEach(() => {
    refused = silent = false;
    const factory = new IDBFactory();
    const open = (...asked: Parameters<IDBFactory['open']>) => {
      if (refused) throw new Error('The database is busy.');
      if (silent) return unanswered[unanswered.push({}) - 1];
      const request = factory.open(...asked);
      request.addEventListener('success', () => connections.push(request.result as IDBDatabase));
      return request;
    };
    vi.stubGlobal('indexedDB', { open });
  });

  afterEach(() => {
    close();
    // Whoever still waits would keep the next test waiting.
    unanswered.splice(0).forEach((request) => request.onerror?.());
    vi.unstubAllGlobals();
  });

  return {
    /** As phones do with apps in the background. */
    close,
    refuse: (refuses: boolean) => {
      refused = refuses;
      close();
    },
    /** Until a new start, which opens it anew. */
    silence: () => {
      silent = true;
      close();
    },
  };
}
