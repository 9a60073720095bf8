import { withPrefix } from '../plays';
import { FIVE_DIGIT_PLAYS } from './five-digit-plays';

export const SscPlayConfig = withPrefix('ssc', FIVE_DIGIT_PLAYS);
