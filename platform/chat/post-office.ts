import { ops, type OpName } from './frames.ts';
import type { Visitor } from './visitor.ts';

/** A message, or the notice of a change. */
export interface Letter {
  id: string;
  op: OpName;
  sender: string;
  /** A group's id, or that of a private conversation: only these have "_" in them. */
  conversation: string;
  payload: Record<string, unknown>;
}

/** A letter as one receiver has it. */
export interface Copy {
  letter: Letter;
  receiver: string;
  state: 'sent' | 'delivered' | 'consumed';
}

export const privately = (one: string, other: string): string => [one, other].sort().join('_');

/** Writes to members, and is no contact of theirs. */
export const CLERK = '10001';

export const newID = (): string => `S${Date.now().toString(36)}${Math.random().toString(36).slice(2, 10)}`;

/** Keeps every letter for every receiver until that one has stored it. */
export class PostOffice {
  /** Whoever is connected. */
  readonly visitors = new Set<Visitor>();
  /** Everything that was ever sent, in that order. */
  readonly copies: Copy[] = [];
  readonly #known = new Set<string>();
  /** By receiver and conversation, oldest first. */
  readonly #waiting = new Map<string, Map<string, Copy[]>>();

  /** The same letter sent again is the same letter. False when it was known. */
  post(letter: Letter, receivers: Iterable<string>): boolean {
    if (this.#known.has(letter.id)) return false;
    this.#known.add(letter.id);
    for (const receiver of receivers) {
      if (receiver === letter.sender) continue;
      const copy: Copy = { letter, receiver, state: 'sent' };
      this.copies.push(copy);
      this.#boxOf(receiver, letter.conversation).push(copy);
      for (const visitor of this.visitors) if (visitor.userID === receiver && visitor.push(letter)) copy.state = 'delivered';
    }
    return true;
  }

  conversations(receiver: string): string[] {
    const boxes = this.#waiting.get(receiver) ?? new Map<string, Copy[]>();
    return [...boxes].filter(([, copies]) => copies.length > 0).map(([conversation]) => conversation);
  }

  /** Newest first. */
  pull(receiver: string, conversation: string): object[] {
    return this.#boxOf(receiver, conversation)
      .toReversed()
      .map((copy) => {
        copy.state = 'delivered';
        const { id, op, sender, payload } = copy.letter;
        return { messageID: id, sender, groupID: conversation, opType: ops[op], payload: JSON.stringify(payload) };
      });
  }

  /** This letter and everything before it is stored. */
  consume(receiver: string, conversation: string, id: string): void {
    const box = this.#boxOf(receiver, conversation);
    const last = box.findIndex(({ letter }) => letter.id === id);
    for (const copy of box.splice(0, last + 1)) copy.state = 'consumed';
  }

  #boxOf(receiver: string, conversation: string): Copy[] {
    const boxes = this.#waiting.get(receiver) ?? new Map<string, Copy[]>();
    this.#waiting.set(receiver, boxes);
    const box = boxes.get(conversation) ?? [];
    boxes.set(conversation, box);
    return box;
  }
}
