/*
 * Offers the three-digit plays under keys that begin with fc3d.
 */
import { catalogue, withPrefix } from '../plays';
import { threeDigitPlays } from './three-digit-plays';

export const Fc3dPlayConfig = catalogue(() => withPrefix('fc3d', threeDigitPlays()));
