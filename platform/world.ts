import { randomBytes } from 'node:crypto';
import type { Member } from './api/members.ts';
import { seedMembers } from './api/seed-members.ts';
import { PushChannel } from './push.ts';

export type Area = 'real' | 'test';

export interface Session {
  token: string;
  member: Member;
  /** The device identifier that the login named. */
  deviceID: string;
  /** What the login still asks for. Until both are done, little more than finishing the login is allowed. */
  needsCode: boolean;
  needsPlace: boolean;
}

/** Everything the servers of one area remember. */
export class World {
  readonly members: Map<string, Member>;
  readonly sessions = new Map<string, Session>();
  readonly push = new PushChannel();
  readonly #states = new Map<unknown, unknown>();

  constructor(area: Area) {
    this.members = new Map(seedMembers(area).map((member) => [member.userName, member]));
  }

  /** What one API family remembers, seeded when it is first asked for. */
  state<State>(seed: (world: World) => State): State {
    if (!this.#states.has(seed)) this.#states.set(seed, seed(this));
    return this.#states.get(seed) as State;
  }

  begin(session: Omit<Session, 'token'>): Session {
    return this.renew({ ...session, token: '' });
  }

  /** Gives a session a new token; the old one is worthless from now on. */
  renew(session: Session): Session {
    this.sessions.delete(session.token);
    session.token = randomBytes(24).toString('hex');
    this.sessions.set(session.token, session);
    return session;
  }

  end(session: Session): void {
    this.sessions.delete(session.token);
    this.push.end(session);
  }
}
