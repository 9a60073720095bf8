/*
 * Checks that `serverTime` follows neither a clock that is set back nor one that stays ahead of an
 * answer. The wall clock and `performance.now` are moved separately, in minutes.
 */
import { serverTime } from './clock';

const MINUTE = 60_000;

// Other specs go on with what was told last.
afterEach(() => void serverTime(Date.now()));

// Columns: minutes on the wall clock, on the steady clock, told by an answer (null for none), and
// expected to have passed.
it.each([
  ['passes as both clocks say', 1, 1, null, 1],
  ['passes while the phone sleeps', 16, 1, null, 16],
  ['doesn’t go back with a clock that is set back', -60, 1, null, 1],
  ['doesn’t go on with a clock that is set ahead, as the next answer shows', 16, 1, 1, 1],
])('the servers’ time %s', (_, clock, steady, told, passed) => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  const before = serverTime(Date.now());
  vi.setSystemTime(Date.now() + clock * MINUTE);
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + steady * MINUTE);
  if (told) serverTime(before + told * MINUTE);
  // A precision of -2 allows just under 50 milliseconds of difference.
  expect(serverTime() - before).toBeCloseTo(passed * MINUTE, -2);
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('the servers’ time is right again with a clock that was wrong for a while, though no answer tells it', () => {
  vi.useFakeTimers();
  const before = serverTime(Date.now());
  // The shifts add up to zero, so the clock ends where it began.
  for (const set of [-60, 60, 16, -16]) {
    vi.setSystemTime(Date.now() + set * MINUTE);
    serverTime();
  }
  expect(serverTime() - before).toBe(0);
  vi.useRealTimers();
});
