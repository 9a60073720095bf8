/*
 * Runs `packed` against a stubbed Worker under fake time, to tell when it packs the text itself
 * from when it waits for the worker's answer.
 */
import { packed } from './packing';

/** What the worker sends, at which second. */
const workers: [string, [number, string | null][], string][] = [
  ['whose code never comes is not waited for', [], 'here'],
  [
    'that is busy for long is waited for',
    [
      [2, null],
      [60, 'there'],
    ],
    'there',
  ],
];

for (const [kind, sends, expected] of workers) {
  it(`a worker ${kind}`, async () => {
    vi.useFakeTimers();
    vi.stubGlobal(
      'Worker',
      class {
        onmessage?: (message: { data: string | null }) => void;
        postMessage = () => sends.forEach(([second, data]) => setTimeout(() => this.onmessage!({ data }), 1000 * second));
        terminate = () => undefined;
      },
    );
    const results: string[] = [];
    // These 2000 characters are over the 500 that "hex" packs at once, so the worker is asked.
    packed('hex', () => 'here', '1,'.repeat(1000)).subscribe((text) => results.push(text));
    // Runs past both the 3 seconds that the worker's code is given and the answer at second 60.
    await vi.advanceTimersByTimeAsync(100_000);
    expect(results).toEqual([expected]);
    vi.useRealTimers();
  });
}
