/*
 * Describes the race of six cars by its codes, sums and checks, and lets racingPlays turn that
 * into a catalogue on the first call.
 */
import { countPk6Template } from '../checks/template-checks';
import { CODES_1_6, CODES_3_11, CODES_6_15 } from '../lottery-util';
import { countAnyInputPk6, countAnyPk6Template, countInputPk6, saveInputPk6 } from '../pk10/checks';
import { racingPlays, type Race } from '../pk10/racing-plays';
import { SubType } from '../play-config';
import { catalogue, withPrefix } from '../plays';

const SIX_CARS: Race = {
  prefix: 'pk6',
  cars: CODES_1_6,
  sumsOf2: CODES_3_11,
  sumsOf3: CODES_6_15,
  subType: SubType.SIX,
  countSum: countPk6Template,
  countAnySum: countAnyPk6Template,
  countInput: countInputPk6,
  countAnyInput: countAnyInputPk6,
  saveInput: saveInputPk6,
};

/**
 * The key q2hz becomes pk6q2hz, the same name that racingPlays hands to countSum, so both take the
 * prefix from SIX_CARS.
 */
export const Pk6PlayConfig = catalogue(() => withPrefix(SIX_CARS.prefix, racingPlays(SIX_CARS)));
