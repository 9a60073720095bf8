import { IDBFactory } from 'fake-indexeddb';

/** For specs of what members' databases keep: each test has empty ones. All others have none. */
export function useDatabase(): { close: () => void; refuse: (refuses: boolean) => void } {
  const connections: IDBDatabase[] = [];
  let refused = false;
  const close = () => connections.splice(0).forEach((connection) => connection.close());

  beforeEach(() => {
    refused = false;
    const factory = new IDBFactory();
    const open = (...asked: Parameters<IDBFactory['open']>) => {
      if (refused) throw new Error('The database is busy.');
      const request = factory.open(...asked);
      request.addEventListener('success', () => connections.push(request.result as IDBDatabase));
      return request;
    };
    vi.stubGlobal('indexedDB', { open });
  });

  afterEach(() => {
    close();
    vi.unstubAllGlobals();
  });

  return {
    /** As phones do with apps in the background. */
    close,
    refuse: (refuses) => {
      refused = refuses;
      close();
    },
  };
}
