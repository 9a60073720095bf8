import type { World } from '../world.ts';
import { chats, type Chats } from './chats.ts';
import { CLERK, newID } from './post-office.ts';
import type { Visitor } from './visitor.ts';

const MINUTE = 60000;
const TWO_YEARS = 730 * 24 * 60 * MINUTE;

/** What a developer can do to the chats: in both areas, like all controls. */
export class ChatControl {
  readonly #worlds: World[];

  constructor(worlds: World[]) {
    this.#worlds = worlds;
  }

  /** `from` is a user name or "clerk", `to` a user name or a group's id. Many messages are spread over two years. */
  write(from: string, to: string, text: string, count = 1): void {
    this.#each((chats, world) => {
      const idOf = (userName: string) => (userName === 'clerk' ? CLERK : (world.members.get(userName)?.userID ?? userName));
      const group = chats.groups.get(to);
      for (let left = count; left > 0; left--) {
        const content = count > 1 ? `${text} ${count - left + 1}` : text;
        const more = { id: newID(), sendTime: Date.now() - ((left - 1) / count) * TWO_YEARS };
        if (group) chats.writeToGroup(idOf(from), group, content, more);
        else chats.write(idOf(from), idOf(to), content, more);
      }
    });
  }

  /** A member's connections break off, fall silent without closing, or speak again. */
  connection(userName: string, what: 'cut' | 'silent' | 'speak'): void {
    this.#each((chats) => {
      for (const visitor of [...chats.post.visitors].filter(({ member }: Visitor) => member.userName === userName)) {
        if (what === 'cut') visitor.cut();
        else visitor.silent = what === 'silent';
      }
    });
  }

  /** Each message and notice with what became of it, newest first. */
  letters(limit = 500): { from: string; to: string; text: string; id: string; state: string }[] {
    return this.#worlds.flatMap((world) => {
      const known = world.state(chats);
      const nameOf = (userID: string) => known.member(userID)?.userName ?? 'clerk';
      return known.post.copies
        .slice(-limit)
        .reverse()
        .map(({ letter: { id, op, sender, payload }, receiver, state }) => ({
          from: nameOf(sender),
          to: nameOf(receiver),
          text: String(payload.content ?? op),
          id,
          state,
        }));
    });
  }

  #each(act: (chats: Chats, world: World) => void): void {
    for (const world of this.#worlds) act(world.state(chats), world);
  }
}
