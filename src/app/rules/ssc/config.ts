/*
 * Puts 'ssc' before the keys of the five-digit plays, on first use.
 */
import { catalogue, withPrefix } from '../plays';
import { fiveDigitPlays } from './five-digit-plays';

export const SscPlayConfig = catalogue(() => withPrefix('ssc', fiveDigitPlays()));
