import { THREE_DIGIT_PLAYS } from '../dp3d/three-digit-plays';
import { withPrefix } from '../plays';

export const PcddPlayConfig = withPrefix('pcdd', THREE_DIGIT_PLAYS);
