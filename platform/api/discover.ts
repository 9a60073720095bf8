import type { Routes } from './call.ts';

const START = 12_345_678_912;

/** The jackpot grows as long as nobody wins it. */
export const discover: Routes = {
  'GET app/discover/bonus_amt': () => (START + Math.floor((Date.now() % 86_400_000) / 1000) * 7).toLocaleString('en-US'),
};
