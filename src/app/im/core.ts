import { ImControllerEffects } from './im-controller.effects';
import { ImGroupUserEffects } from './im-group-user.effects';
import { ImGroupEffects } from './im-group.effects';
import { ImMemberEffects } from './im-member.effects';
import { ImMessageEffects } from './im-message.effects';
import { ImRoomEffects } from './im-room.effects';
import { ImTop1MessageEffects } from './im-top1-message.effects';

export { ImControllerService } from './im-controller.service';

/** In the order in which they see an action, after those of all other features. */
export const imEffects = [
  ImMemberEffects,
  ImTop1MessageEffects,
  ImRoomEffects,
  ImMessageEffects,
  ImGroupUserEffects,
  ImGroupEffects,
  ImControllerEffects,
];
