const STEPS = 10;

const count = (steps: number, step: number, end: () => void): unknown =>
  setTimeout(() => (steps > 1 ? count(steps - 1, step, end) : end()), step);

/** The time is counted in steps: what arrives while a slow phone is too busy to hear it isn't late. */
export const within = <T>(limit: number, awaited: Promise<T>): Promise<T> =>
  Promise.race([awaited, new Promise<never>((_, fail) => count(STEPS, limit / STEPS, fail))]);
