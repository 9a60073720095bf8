import { build } from 'esbuild';

export const ONE_MILLISECOND = 1;

/** A module of the client with everything that it imports, ready to run here. */
export async function loadModule<T>(path: string): Promise<T> {
  const entryPoint = new URL(`../src/app/${path}`, import.meta.url).pathname;
  const { outputFiles } = await build({ entryPoints: [entryPoint], bundle: true, format: 'esm', write: false });
  return await import(`data:text/javascript,${encodeURIComponent(outputFiles[0].text)}`);
}

export function median(run: () => unknown, runs = 31): number {
  const times = Array.from({ length: runs }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[runs >> 1];
}
