/*
 * Offers all the shared five-digit plays under the prefix klc.
 */
import { catalogue, withPrefix } from '../plays';
import { fiveDigitPlays } from '../ssc/five-digit-plays';

export const KlcPlayConfig = catalogue(() => withPrefix('klc', fiveDigitPlays()));
