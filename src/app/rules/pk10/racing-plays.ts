/*
 * Builds the plays of a car race from one Race, which holds the codes and checks that differ with
 * the number of cars. racingPlays is the entry: it lays out the plays on the first places, on
 * single places and on sums, then adds the plays with ticked places. The helpers return small
 * catalogues that are spread into one object, so of two equal keys the later play would win. Keys
 * come back without the prefix, and the caller has to add the same race.prefix that already stands
 * in the names given to countSum and countAnySum.
 */
import type { SaveCheck, SelectCheck } from '../check-result';
import { countCodes } from '../checks/code-checks';
import { countRowProductDistinct, countRowSum } from '../checks/row-checks';
import { singlePosition, sumOf } from '../digit-texts';
import { CODES_DS, CODES_DX, type Codes } from '../lottery-util';
import { inOrder, typedInOrder } from '../number-texts';
import type { PlayCatalogue, PlayConfig, SubType } from '../play-config';
import { buttons, keyboard, positionRows, row, typed, withFlags, withPrefix } from '../plays';
import { countAnyDistinct } from './checks';
import { sides, tickedPlaces, titledPlaces, typedCars } from './race-texts';

export interface Race {
  /** Begins the play keys. */
  prefix: string;
  /**
   * Must be in ascending order and hold numeric text, because big and small are cut by index and
   * odd and even are told by value.
   */
  cars: Codes;
  sumsOf2: Codes;
  sumsOf3: Codes;
  /** The places that the check boxes offer. */
  subType: SubType;
  /**
   * The offset equals the lowest sum of that many different cars: 3 for two (1 + 2) and 6 for
   * three (1 + 2 + 3).
   */
  countSum(gameID: string, offset: number): SelectCheck;
  countAnySum(gameID: string, offset: number): SelectCheck;
  countInput(k: number): SelectCheck;
  countAnyInput(k: number): SelectCheck;
  saveInput(k: number): SaveCheck;
}

/** One car at one of the marked places. */
export function carsAtPlaces(cars: Codes, mask: string): PlayConfig {
  const at = titledPlaces(cars, mask);
  return keyboard(positionRows(at.positions, cars), countRowSum(1), singlePosition(at));
}

function firstPlaces({ cars, countInput, saveInput }: Race, k: number): PlayCatalogue {
  // With k = 3 the mask is '111', which gives a row for each of the first three places and the
  // keys q3ixfs and q3ixds.
  const at = titledPlaces(cars, '1'.repeat(k));
  return {
    [`q${k}ixfs`]: keyboard(positionRows(at.positions, cars), countRowProductDistinct(k), inOrder(at)),
    [`q${k}ixds`]: typed(countInput(k), saveInput(k), typedInOrder(at, typedCars(at))),
  };
}

function sidesOfPlace({ cars }: Race, mask: string): PlayCatalogue {
  const at = titledPlaces(cars, mask);
  // Six cars split after the third, so 小 gets the first three and 大 the last three. These lists go
  // into the rule text; the count works on the ticked buttons alone.
  const half = cars.length / 2;
  const bigSmall = { 大: cars.slice(half), 小: cars.slice(0, half) };
  const oddEven = { 单: cars.filter((car) => Number(car) % 2 === 1), 双: cars.filter((car) => Number(car) % 2 === 0) };
  return {
    xdx: buttons([row(at.positions, CODES_DX)], countCodes, sides(at, bigSmall)),
    xds: buttons([row(at.positions, CODES_DS)], countCodes, sides(at, oddEven)),
  };
}

/** Plays whose places the player ticks; every k of them make bets of their own. */
function anyPlaces({ cars, countAnyInput, saveInput }: Race, titles: readonly string[]): PlayCatalogue {
  // The rows stand for picks, not for places, so the number of titles sets both k and the keys:
  // two titles give r2ixfs and r2ixds.
  const k = titles.length;
  const at = tickedPlaces(cars, k);
  const rows = titles.map((title) => row(title, cars));
  const quotedTitles = titles.map((title) => `“${title}”`);
  return {
    [`r${k}ixfs`]: keyboard(rows, countAnyDistinct(k), inOrder(at, quotedTitles)),
    [`r${k}ixds`]: typed(countAnyInput(k), saveInput(k), typedInOrder(at, typedCars(at))),
  };
}

/** The plays that races of any size share, keyed without their prefix. */
export function racingPlays(race: Race): PlayCatalogue {
  const { prefix, cars, sumsOf2, sumsOf3, subType, countSum, countAnySum } = race;
  return {
    q1ixfs: keyboard([row('冠', cars)], countCodes, singlePosition(titledPlaces(cars, '1'))),
    ...firstPlaces(race, 2),
    ...firstPlaces(race, 3),
    ...firstPlaces(race, 4),
    ...firstPlaces(race, 5),
    dwd: carsAtPlaces(cars, '1'.repeat(cars.length)),
    ...withPrefix('1', sidesOfPlace(race, '100')),
    ...withPrefix('2', sidesOfPlace(race, '010')),
    ...withPrefix('3', sidesOfPlace(race, '001')),
    q2hz: keyboard([row('冠亚', sumsOf2)], countSum(`${prefix}q2hz`, 3), sumOf(titledPlaces(cars, '11'), '组合')),
    q3hz: keyboard([row('冠亚季', sumsOf3)], countSum(`${prefix}q3hz`, 6), sumOf(titledPlaces(cars, '111'), '组合')),
    ...withFlags(
      { check: true, subType },
      {
        ...anyPlaces(race, ['选一', '选二']),
        ...anyPlaces(race, ['选一', '选二', '选三']),
        r2hz: keyboard([row('和值', sumsOf2)], countAnySum(`${prefix}r2hz`, 3), sumOf(tickedPlaces(cars, 2), '组合')),
        r3hz: keyboard([row('和值', sumsOf3)], countAnySum(`${prefix}r3hz`, 6), sumOf(tickedPlaces(cars, 3), '组合')),
      },
    ),
  };
}
