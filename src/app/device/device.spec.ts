import { readDevice } from './device';
import type { Phone } from './phone';

it.each([
  ['9 seconds after the start', 9000, { token: 't' }],
  ['never', Infinity, {}],
])('the credentials of a phone that is ready %s: a shell refuses whoever asks earlier', async (_, time, entries) => {
  vi.useFakeTimers();
  const ready = new Promise<void>((resolve) => time < Infinity && setTimeout(resolve, time));
  let isReady = false;
  void ready.then(() => (isReady = true));
  const readAll = () => (isReady ? Promise.resolve({ token: 't' }) : Promise.reject(new Error('not ready')));
  vi.stubGlobal('phone', { ready, secrets: { readAll } } as unknown as Phone);
  const read = readDevice();
  await vi.advanceTimersByTimeAsync(13_000);
  expect((await read).credentials.entries).toEqual(entries);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('a credential store that never answers keeps nobody from the app', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('phone', { secrets: { readAll: () => new Promise(() => undefined) } } as unknown as Phone);
  const read = readDevice();
  await vi.advanceTimersByTimeAsync(13_000);
  expect((await read).credentials.entries).toEqual({});
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
