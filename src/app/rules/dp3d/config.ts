import { withPrefix } from '../plays';
import { THREE_DIGIT_PLAYS } from './three-digit-plays';

export const Fc3dPlayConfig = withPrefix('fc3d', THREE_DIGIT_PLAYS);
