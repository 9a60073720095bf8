import type { CheckInput } from '../check-result';

/** One bet costs 1 and pays 2 unless a test says otherwise. */
export const checkInput = (betNum: string, changes: Partial<CheckInput> = {}): CheckInput => ({
  gameConfig: { minBonus: 2, minMode: 10 },
  betNum,
  subID: '',
  multiCount: 1,
  mode: 10,
  unit: 1,
  ...changes,
});
