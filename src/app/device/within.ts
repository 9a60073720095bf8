export const within = <T>(limit: number, awaited: Promise<T>): Promise<T> =>
  Promise.race([awaited, new Promise<never>((_, fail) => setTimeout(fail, limit))]);

/** After a crash, a phone's database may say nothing for so long, or at all. Then the app starts without. */
export const DATABASE_TIMEOUT = 3000;
