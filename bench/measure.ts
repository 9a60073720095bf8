import { build } from 'esbuild';

/** The value may be at most `limit` times its yardstick. */
export interface BenchRow {
  name: string;
  value: number;
  yardstick: number;
  limit: number;
}

export const ONE_MILLISECOND = 1;

/** A module of the client with everything that it imports, ready to run here. */
export async function loadModule<T>(path: string): Promise<T> {
  const entryPoint = new URL(`../src/app/${path}`, import.meta.url).pathname;
  const { outputFiles } = await build({ entryPoints: [entryPoint], bundle: true, format: 'esm', write: false });
  return await import(`data:text/javascript,${encodeURIComponent(outputFiles[0].text)}`);
}

export const median = (times: readonly number[]): number => times.toSorted((a, b) => a - b)[times.length >> 1];

/** Of so many runs, in milliseconds. */
export function medianTime(run: () => unknown, runs = 31): number {
  const times = Array.from({ length: runs }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return median(times);
}
