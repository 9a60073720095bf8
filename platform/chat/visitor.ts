/*
 * Turns a websocket into one member's messaging connection. Incoming frames are handled strictly
 * one after the other: the first must log in with a token, later ones are looked up in the
 * operations table and answered under the request's op plus one. Replies, letters and notices
 * leave through a single sending method, which checks the session again. Faults can strike twice,
 * under the request's name while it is handled and under the outgoing name while it is sent.
 */
import type { WebSocket } from 'ws';
import { Refusal } from '../api/call.ts';
import type { Member } from '../api/members.ts';
import { suffer, type Fault } from '../faults.ts';
import type { Session, World } from '../world.ts';
import { chats, type Chats } from './chats.ts';
import { nameOf, ops, readFrame, writeFrame, type Frame, type OpName } from './frames.ts';
import { operations } from './operations.ts';
import type { Letter } from './post-office.ts';

/**
 * Asked with names of requests and of outgoing frames alike; undefined means that nothing is
 * spoiled.
 */
type FaultOf = (name: string) => Fault | undefined;

/** One connection to the messaging socket. */
export class Visitor {
  /** Stays open, but nothing comes through any more. */
  silent = false;
  /** The lottery whose room the member is in. */
  lotteryID = '';
  readonly #world: World;
  readonly #socket: WebSocket;
  readonly #faultOf: FaultOf;
  readonly chats: Chats;
  #session: Session | undefined;
  #token = '';
  /** One request after the other: their order is that of the conversation. */
  #last: Promise<void> = Promise.resolve();

  constructor(world: World, socket: WebSocket, faultOf: FaultOf) {
    this.#world = world;
    this.#socket = socket;
    this.#faultOf = faultOf;
    this.chats = world.state(chats);
    socket.on('message', (data) => {
      const frame = readFrame(data as Buffer);
      if (!frame) return this.close();
      // The catch keeps the chain resolved: after a failure the frames still queued reach #take,
      // which drops them because the socket is no longer open.
      this.#last = this.#last.then(() => this.#take(frame)).catch(() => this.close());
    });
    socket.on('close', () => this.chats.leave(this));
  }

  get world(): World {
    return this.#world;
  }

  get member(): Member {
    if (!this.#session) throw new Error('Nobody is logged in here');
    return this.#session.member;
  }

  get userID(): string {
    return this.member.userID;
  }

  /** False when it can't be delivered now. */
  push({ id, op, sender, payload }: Letter): boolean {
    // True means handed to the socket or to a delay timer, not that the client has read it; the
    // post office marks the copy as delivered on this.
    return this.say(op, { messageID: id, userID: sender, payload: JSON.stringify(payload) });
  }

  say(op: OpName, body: object): boolean {
    return this.#send(ops[op], op, JSON.stringify(body));
  }

  /** The connection is lost without a farewell. */
  cut(): void {
    // Drops the connection without a closing handshake; the close event still follows, so the
    // chats are told that the visitor has left.
    this.#socket.terminate();
  }

  close(): void {
    this.#socket.close();
  }

  async #take({ op, body }: Frame): Promise<void> {
    // What a connection still held is lost with it.
    if (this.#socket.readyState !== this.#socket.OPEN) return;
    if (!this.#session) return op === ops.OpAuth ? this.#enter(body) : this.close();
    const name = nameOf(op);
    // A second login on the same connection ends it, as does an op without a name.
    if (!name || name === 'OpAuth' || !this.#isValid()) return this.close();
    // Answered before the body is parsed, so a heartbeat may come without one.
    if (name === 'OpHeartbeat') return void this.#send(op + 1, 'OpHeartbeatReply');
    const { messageID, payload } = JSON.parse(body);
    // The payload is JSON inside JSON, and a missing one becomes an empty object. Malformed text
    // throws and so closes the connection instead of being refused.
    const request = { messageID: String(messageID), payload: payload ? JSON.parse(payload) : {} };
    const refusal = { messageID, success: false };
    const act = async () => {
      try {
        // A known op without an entry in the table does nothing and is answered with success.
        return operations[name]?.(this, request) ?? {};
      } catch (error) {
        if (error instanceof Refusal) return refusal;
        throw error;
      }
    };
    const answer = await suffer<object>(this.#faultOf(name), act, {
      status: () => refusal,
      refusal: () => refusal,
    });
    // The answer is spread last, so the `success: false` of a refusal replaces the true before it.
    if (answer === 'cut') this.cut();
    else if (answer !== 'silent') this.#send(op + 1, `${name}Reply`, JSON.stringify({ messageID, success: true, ...answer }));
  }

  /** Only with the token of a login that is complete. */
  #enter(token: string): void {
    const session = this.#world.sessions.get(token);
    if (!session || session.needsCode || session.needsPlace) return this.close();
    // Session and token must be set before the reply, because #send closes a connection whose
    // session doesn't hold. The chats come last, so that the client hears of its login before
    // anything they push.
    this.#session = session;
    this.#token = token;
    this.#send(ops.OpAuth + 1, 'OpAuthReply');
    this.chats.enter(this);
  }

  #isValid(): boolean {
    // Compares the object itself: a session that was removed, or replaced under the same token, no
    // longer counts.
    return this.#world.sessions.get(this.#token) === this.#session;
  }

  #send(op: number, name: string, body?: string): boolean {
    if (this.silent || this.#socket.readyState !== this.#socket.OPEN) return false;
    if (!this.#isValid()) {
      this.close();
      return false;
    }
    const fault = this.#faultOf(name);
    if (fault?.lost === 'cut') this.cut();
    // A connection keeps its order: what comes after something lost can't arrive either.
    if (fault?.lost === 'silent') this.silent = true;
    if (fault?.lost) return false;
    // Without a body the frame gets an empty list, even when doubled; otherwise "twice" puts the
    // same body into one frame two times.
    const bodies = body === undefined ? [] : fault?.twice ? [body, body] : [body];
    const send = () => this.#socket.send(writeFrame(op, bodies));
    // The timer is unreferenced so that a pending delay doesn't keep the process running.
    if (fault?.delay) setTimeout(send, fault.delay).unref();
    else send();
    return true;
  }
}
