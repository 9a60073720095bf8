/*
 * Puts together the plays of a ten-car race. TEN_CARS hands the codes, sum ranges and checks to
 * racingPlays, which builds the main part of the catalogue from them. The entries added here bet
 * on the cars at the first or last five places, or compare the cars at two mirrored places.
 */
import { countCodes } from '../checks/code-checks';
import { countPk10Template } from '../checks/template-checks';
import { dragonTiger } from '../digit-texts';
import { CODES_01_10, CODES_3_19, CODES_6_27, CODES_LH } from '../lottery-util';
import { SubType, type PlayConfig } from '../play-config';
import { buttons, catalogue, row, withPrefix } from '../plays';
import { countAnyInputPk10, countAnyPk10Template, countInputPk10, saveInputPk10 } from './checks';
import { numberedPlaces } from './race-texts';
import { carsAtPlaces, racingPlays, type Race } from './racing-plays';

/**
 * Ten different cars give sums from 1+2 = 3 to 9+10 = 19 for two and from 1+2+3 = 6 to 8+9+10 = 27
 * for three.
 */
const TEN_CARS: Race = {
  prefix: 'pk10',
  cars: CODES_01_10,
  sumsOf2: CODES_3_19,
  sumsOf3: CODES_6_27,
  subType: SubType.TEN,
  countSum: countPk10Template,
  countAnySum: countAnyPk10Template,
  countInput: countInputPk10,
  countAnyInput: countAnyInputPk10,
  saveInput: saveInputPk10,
};

/** Compares the cars at two places. */
function dragonOrTiger(mask: string): PlayConfig {
  // The mask has to tick two places. For 0100000010 the row is titled 二V九.
  const at = numberedPlaces(CODES_01_10, mask);
  return buttons([row([...at.positions].join('V'), CODES_LH)], countCodes, dragonTiger(at));
}

/**
 * The entries after the spread would replace any of the same key from racingPlays.
 */
export const Pk10PlayConfig = catalogue(() =>
  withPrefix(TEN_CARS.prefix, {
    ...racingPlays(TEN_CARS),
    dwd0: carsAtPlaces(CODES_01_10, '1111100000'),
    dwd1: carsAtPlaces(CODES_01_10, '0000011111'),
    '1xlh': dragonOrTiger('1000000001'),
    '2xlh': dragonOrTiger('0100000010'),
    '3xlh': dragonOrTiger('0010000100'),
    '4xlh': dragonOrTiger('0001001000'),
    '5xlh': dragonOrTiger('0000110000'),
  }),
);
