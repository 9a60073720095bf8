/*
 * Drives `TokenProvider` against a make-believe device, the map `kept`, whose writes take 5 ms and
 * whose reading can be switched off by `readable`. The setters aren't awaited, so the tests wait
 * with `stored()`, `waitFor` or faked time before they look at what the device holds.
 */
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
      // An unreadable device looks like an empty one and throws nothing, so a removal can't rely
      // on finding the token first.
      readAll: async () => (readable ? Object.fromEntries(kept) : {}),
      write: async (key: string, value: string) => {
        // Without this delay a removal that doesn't wait for the write would go unnoticed: here it
        // would delete first, and the token would be set after it.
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
    // An empty map would also fit the moment before the first write; the name shows that writing
    // has taken place.
    await vi.waitFor(() => expect([...kept.values()]).toEqual(['demo']));
  });

  it('a token that can no longer be read is removed all the same', async () => {
    credentials.setToken('t0ken');
    await vi.waitFor(() => expect(kept.size).toBe(1));
    readable = false;
    credentials.removeToken();
    await vi.waitFor(() => expect(kept.size).toBe(0));
  });

  it('what was typed outlives a restart, unless somebody has logged in in another window since', async () => {
    credentials.setTyped('demo', 'a123456');
    await credentials.keepTyped();
    expect([...kept.values()]).toEqual(['demo', 'a123456']);
    credentials.setToken('player’s');
    credentials.setUsername('player');
    await credentials.stored();
    credentials.setTyped('demo', 'a123456');
    await credentials.keepTyped();
    expect([...kept.values()]).toContain('player');
  });

  it('of a login that waits for a code the name alone is kept, and not beside the login that takes its place meanwhile', async () => {
    credentials.setTyped('guard', 'a123456');
    await credentials.keepTyped('name');
    expect([...kept.values()]).toEqual(['guard']);
    const keeping = credentials.keepTyped('name');
    credentials.setToken('player’s');
    credentials.setUsername('player');
    await keeping;
    // A map leaves a key in its place when its value changes: `player` stands where `guard` stood,
    // before the token that came later.
    expect([...kept.values()]).toEqual(['player', 'player’s']);
  });

  it('whoever logs out takes every login off the device, though it can’t be read', async () => {
    credentials.setToken('old');
    await credentials.stored();
    // Another window's login is played by changing the map directly, which the provider isn't told
    // of.
    kept.set([...kept.keys()][0], 'new');
    readable = false;
    credentials.removeToken('every');
    await credentials.stored();
    expect(kept.size).toBe(0);
  });

  it('whoever logs out leaves no password to the next one, though the app ends before the device has answered', async () => {
    const { store } = TestBed.inject(CREDENTIALS);
    // The entry goes at once but the promise never settles, so a password removal that waited for
    // the token's would never start.
    vi.spyOn(store, 'remove').mockImplementation((key) => new Promise(() => void kept.delete(key)));
    credentials.setToken('t0ken');
    credentials.setPwd('a123456');
    await credentials.stored();
    credentials.removeToken('every');
    credentials.removePwd('every');
    expect(credentials.remembered()).toEqual({ username: null, password: null, token: null });
    // A single microtask turn is granted: both removals must have reached the device by then.
    await Promise.resolve();
    expect(kept.size).toBe(0);
  });

  it('a step that the device never ends holds up no other for good', async () => {
    // Time is faked before the first step, so that a timer the provider sets for it is moved on by
    // the 10 seconds below.
    vi.useFakeTimers();
    const { store } = TestBed.inject(CREDENTIALS);
    vi.spyOn(store, 'write').mockReturnValueOnce(new Promise(() => undefined));
    // The write that hangs stores nothing, so this entry is the one the removal has to take away.
    kept.set('token', 'old');
    vi.spyOn(console, 'error').mockReturnValue();
    credentials.setToken('new');
    credentials.removeToken('every');
    await vi.advanceTimersByTimeAsync(10_000);
    vi.useRealTimers();
    expect(kept.size).toBe(0);
  });

  it('a session that ends by itself leaves the token of a later login in another window', async () => {
    credentials.setToken('old');
    await vi.waitFor(() => expect(kept.size).toBe(1));
    const [key] = kept.keys();
    // The device no longer holds the `old` that this session wrote, which is why the plain removal
    // must spare it, unlike one with `every`.
    kept.set(key, 'new');
    credentials.removeToken();
    credentials.setUsername('demo');
    await vi.waitFor(() => expect([...kept.values()]).toEqual(['new', 'demo']));
  });
});
