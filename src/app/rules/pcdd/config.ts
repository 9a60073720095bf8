/*
 * Offers all the shared three-digit plays under the prefix pcdd.
 */
import { threeDigitPlays } from '../dp3d/three-digit-plays';
import { catalogue, withPrefix } from '../plays';

export const PcddPlayConfig = catalogue(() => withPrefix('pcdd', threeDigitPlays()));
