/*
 * Ties each open push socket to the session it came with and writes JSON messages to it, all
 * through one method that the silent switch can mute. Sockets leave the map by their own close
 * event.
 */
import type { WebSocket } from 'ws';
import type { Session } from './world.ts';

export interface PushMessage {
  type: 'ISSUE_UPDATE' | 'WIN_NOTIFY' | 'REWARD_COUNT' | 'CHECK';
  message?: unknown;
}

const INVALID_TOKEN = 4999;

/** The push socket's end on the server. */
export class PushChannel {
  /** Sockets stay open, but nothing comes through them. */
  silent = false;
  readonly #sockets = new Map<WebSocket, Session>();

  connect(socket: WebSocket, session: Session | undefined): void {
    if (!session) return socket.close(INVALID_TOKEN);
    this.#sockets.set(socket, session);
    socket.on('close', () => this.#sockets.delete(socket));
    socket.on('message', (data) => {
      if (String(data) === 'ping') this.#say(socket, { type: 'CHECK' });
    });
  }

  /** To everybody, or to one member. */
  send(message: PushMessage, userName?: string): void {
    for (const [socket, session] of this.#sockets) {
      if (!userName || session.member.userName === userName) this.#say(socket, message);
    }
  }

  end(session: Session): void {
    // Compares objects, not tokens: renewing a session changes the token inside the same object,
    // so its sockets are still found here.
    for (const [socket, owner] of this.#sockets) if (owner === session) socket.close(INVALID_TOKEN);
  }

  #say(socket: WebSocket, message: PushMessage): void {
    if (!this.silent) socket.send(JSON.stringify(message));
  }
}
