import { withPrefix } from '../plays';
import { FIVE_DIGIT_PLAYS } from '../ssc/five-digit-plays';

export const KlcPlayConfig = withPrefix('klc', FIVE_DIGIT_PLAYS);
