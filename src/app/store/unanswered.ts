import { storeJson, storedJson } from '../core/stored-json';

const KEY = 'unanswered';
const names = () => storedJson<string[]>(KEY) ?? [];
const keep = (left: string[]) => storeJson(KEY, left);

/**
 * What was sent and has no answer yet. The device keeps it for its member: whoever starts the app anew, or logs in again,
 * would send it again unasked.
 */
export const unanswered = {
  has: (name: string) => names().includes(name),
  add: (name: string) => keep([...names(), name]),
  delete: (name: string) => keep(names().filter((each) => each !== name)),
  clear: () => keep([]),
};
