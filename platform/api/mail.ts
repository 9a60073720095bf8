import type { Routes } from './call.ts';

export const mail: Routes = {
  'GET app/inbox/unread_count': ({ world, member }) => world.state(unreadMails).get(member.userName) ?? 0,
};

const unreadMails = () => new Map([['demo', 3]]);
