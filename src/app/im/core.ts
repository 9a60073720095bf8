import { ImControllerEffects } from './im-controller.effects';
import { ImGroupUserEffects } from './im-group-user.effects';
import { ImGroupEffects } from './im-group.effects';
import { ImMemberEffects } from './im-member.effects';
import { ImMessageEffects } from './im-message.effects';
import { ImRoomEffects } from './im-room.effects';
import { ImTop1MessageEffects } from './im-top1-message.effects';

export { ImControllerService } from './im-controller.service';

/** An action reaches the effects of all other features first, then these in their order. */
export const imEffects = [
  ImMemberEffects,
  ImTop1MessageEffects,
  ImRoomEffects,
  ImMessageEffects,
  ImGroupUserEffects,
  ImGroupEffects,
  ImControllerEffects,
];
