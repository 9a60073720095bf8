import { ImMessage, ImMessageStatus, ImMessageType, ImOpType } from '../store/im-message/actions';
import type { MessagePayload } from './server-messages';

/** What somebody wrote. It is never a system line, whatever its sender says it is. */
export function spoken(
  { content, messageType }: MessagePayload,
  about: Pick<ImMessage, 'id' | 'roomID' | 'sender' | 'sendTime' | 'insertTime' | 'order'>,
): ImMessage {
  return { ...about, content, messageType: plainType(messageType), opType: ImOpType.NORMAL, status: ImMessageStatus.RECEIVE };
}

export const plainType = (type: ImMessageType) => (type === ImMessageType.NOTICE ? ImMessageType.TEXT : type || ImMessageType.TEXT);
