import { chats, type Change } from '../chat/chats.ts';
import { Beside, text, type MemberCall, type Routes } from './call.ts';

/** Who belongs to a group. Everything else about chats goes over their socket: see `platform/chat`. */
export const groupChats: Routes = {
  'POST app/imapi/createRoom': change((call, id, payload) => call.world.state(chats).create(id, call.member, payload)),
  'POST app/imapi/joinRoom': change((call, id, payload) => call.world.state(chats).join(id, call.member, payload)),
  'POST app/imapi/leaveRoom': change((call, id, payload) => call.world.state(chats).remove(id, call.member, payload)),
};

/** The answer names the request, beside `success`. */
function change(act: (call: MemberCall, id: string, payload: Change) => void) {
  return (call: MemberCall): Beside => {
    const messageID = text(call.body, 'messageID');
    act(call, messageID, JSON.parse(text(call.body, 'payload')));
    return new Beside({ messageID });
  };
}
