import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { ImMessage, ImMessageStatus } from '../im-message/actions';

/** The latest message of each room. */
export const ImTop1MessageActions = {
  LoadTop1MessageList: createAction('[IM-Top1-Member] Load Top1 Message List', payload()),
  LoadTop1MessageListSuccess: createAction('[IM-Top1-Member] Load Top1 Message List Success', payload<ImMessage[]>()),
  UpdateOrAddMessage: createAction('[IM-Top1-Member] Update Or Add Top1 Message By Room ID', payload<ImMessage>()),
  UpdateMessageStatus: createAction('[IM-Top1-Member] Update Message Status', payload<{ messageID: string; status: ImMessageStatus }>()),
  Reset: createAction('[IM-Top1-Member] Reset', payload()),
};
