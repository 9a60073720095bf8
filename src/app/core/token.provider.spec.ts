import { TestBed } from '@angular/core/testing';
import { CREDENTIALS, TokenProvider } from './token.provider';

describe('the credential store', () => {
  const kept = new Map<string, string>();
  let readable: boolean;
  let credentials: TokenProvider;

  beforeEach(() => {
    kept.clear();
    readable = true;
    const store = {
      readAll: async () => (readable ? Object.fromEntries(kept) : {}),
      write: async (key: string, value: string) => {
        await new Promise((resolve) => setTimeout(resolve, 5));
        kept.set(key, value);
      },
      remove: async (key: string) => void kept.delete(key),
    };
    TestBed.configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { store, entries: {} } }] });
    credentials = TestBed.inject(TokenProvider);
  });

  it('a token that is still being written does not outlast its removal', async () => {
    credentials.setToken('t0ken');
    credentials.removeToken();
    credentials.setUsername('demo');
    await vi.waitFor(() => expect([...kept.values()]).toEqual(['demo']));
  });

  it('a token that can no longer be read is removed all the same', async () => {
    credentials.setToken('t0ken');
    await vi.waitFor(() => expect(kept.size).toBe(1));
    readable = false;
    credentials.removeToken();
    await vi.waitFor(() => expect(kept.size).toBe(0));
  });

  it('a session that ends leaves the token of a later login in another window', async () => {
    credentials.setToken('old');
    await vi.waitFor(() => expect(kept.size).toBe(1));
    const [key] = kept.keys();
    kept.set(key, 'new');
    credentials.removeToken();
    credentials.setUsername('demo');
    await vi.waitFor(() => expect([...kept.values()]).toEqual(['new', 'demo']));
  });
});
