import type { SaveCheck, SelectCheck } from '../check-result';
import { orderedNumbers } from '../checks/number-entries';
import { countRowProductDistinct } from '../checks/row-checks';
import { saveBetNum } from '../checks/save-checks';
import { entriesOf, positionSets } from '../checks/selection';
import { countPk10Template, countPk6Template } from '../checks/template-checks';
import { countKept } from '../checks/typed-checks';
import { distinct, type KeepEntries } from '../checks/typed-entries';

/** The bets and their amount at one set of places, once for every k ticked places. */
const atTickedPlaces =
  (k: number, check: SelectCheck): SelectCheck =>
  (input) => {
    const sets = positionSets(input, k);
    const result = check(input);
    return { ...result, betCount: result.betCount * sets, betAmount: result.betAmount * sets };
  };

export const countAnyDistinct = (k: number) => atTickedPlaces(k, countRowProductDistinct(k));

/** The play key says after its "r" how many places are added up. */
const countAnySum =
  (countSum: typeof countPk10Template): typeof countPk10Template =>
  (gameID, offset) =>
    atTickedPlaces(Number(/r(\d)/.exec(gameID)![1]), countSum(gameID, offset));

export const countAnyPk10Template = countAnySum(countPk10Template);
export const countAnyPk6Template = countAnySum(countPk6Template);

/** The typed bets of k different cars; the same cars in another order are another bet. */
type TypedCars = (k: number) => KeepEntries;

const pk10Cars: TypedCars = (k) => (betNum) => orderedNumbers(k, 10)(betNum.replace(/\s/g, ''));

export const isOneDigitNumbers = (entry: string, k: number): boolean =>
  entry.length === k && /^[1-6]+$/.test(entry) && new Set(entry).size === k;

/** Six cars need one digit each, and players may write a zero before it. */
const pk6Cars: TypedCars = (k) => (betNum) =>
  distinct(entriesOf(betNum.replace(/[\s0]/g, ''))).filter((entry) => isOneDigitNumbers(entry, k));

const countTyped = (cars: TypedCars) => (k: number) => countKept(cars(k));
const countTypedAnywhere = (cars: TypedCars) => (k: number) => atTickedPlaces(k, countKept(cars(k)));
const saveTyped =
  (cars: TypedCars) =>
  (k: number): SaveCheck =>
  ({ betNum }) =>
    saveBetNum({ betNum: cars(k)(betNum ?? '').join(',') });

export const countInputPk10 = countTyped(pk10Cars);
export const countAnyInputPk10 = countTypedAnywhere(pk10Cars);
export const saveInputPk10 = saveTyped(pk10Cars);

export const countInputPk6 = countTyped(pk6Cars);
export const countAnyInputPk6 = countTypedAnywhere(pk6Cars);
export const saveInputPk6 = saveTyped(pk6Cars);
