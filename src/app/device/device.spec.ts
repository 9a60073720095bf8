import { readDevice } from './device';
import type { Phone } from './phone';

it('the credentials are read when the phone is ready: a shell refuses whoever asks earlier', async () => {
  let ready = false;
  const secrets = { readAll: () => (ready ? Promise.resolve({ token: 't' }) : Promise.reject(new Error('not ready'))) };
  const becomesReady = new Promise<void>((resolve) => setTimeout(resolve)).then(() => void (ready = true));
  vi.stubGlobal('phone', { ready: becomesReady, secrets } as unknown as Phone);
  expect((await readDevice()).credentials.entries).toEqual({ token: 't' });
  vi.unstubAllGlobals();
});

it('a credential store that never answers keeps nobody from the app', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('phone', { secrets: { readAll: () => new Promise(() => undefined) } } as unknown as Phone);
  const read = readDevice();
  await vi.advanceTimersByTimeAsync(10_000);
  expect((await read).credentials.entries).toEqual({});
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
