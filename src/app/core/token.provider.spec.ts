import { TestBed } from '@angular/core/testing';
import { CREDENTIALS, TokenProvider } from './token.provider';

it('a token that is still being written does not outlast its removal', async () => {
  const kept = new Map<string, string>();
  const store = {
    readAll: async () => ({}),
    write: async (key: string, value: string) => {
      await new Promise((resolve) => setTimeout(resolve, 5));
      kept.set(key, value);
    },
    remove: async (key: string) => void kept.delete(key),
  };
  TestBed.configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { store, entries: {} } }] });
  const credentials = TestBed.inject(TokenProvider);
  credentials.setToken('t0ken');
  credentials.removeToken();
  credentials.setUsername('demo');
  await vi.waitFor(() => expect([...kept.values()]).toEqual(['demo']));
});
