/*
 * Answers HTTP requests and WebSocket upgrades on all ports it opens, from one set of worlds,
 * faults and pages. A request becomes a visit, which names its area and route; `suffer` then
 * either lets `#answer` produce the reply or spoils it, and `#serve` writes the outcome. Upgrades
 * go the same way, but what `suffer` gives them is a bare status, with 101 for a connection that
 * may be made. Ports differ in nothing but the faults handed to `open`.
 */
import { randomBytes } from 'node:crypto';
import { createServer, STATUS_CODES, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { WebSocketServer } from 'ws';
import { answer } from './api/answer.ts';
import { api, sockets } from './api/index.ts';
import { suffer, type Faults } from './faults.ts';
import type { Pages } from './pages.ts';
import { Router } from './router.ts';
import { HttpError, isCompressed, readAddress, writeEnvelope, type Address, type Reply } from './wire.ts';
import type { Area, World } from './world.ts';

interface Parts {
  worlds: Record<Area, World>;
  faults: Faults;
  pages: Pages;
  /** Answers what comes under "/control". */
  control: (address: Address) => Reply;
}

interface Visit extends Address {
  world: World;
  /** As the route table writes it. */
  name: string;
}

/** Takes everything that comes in, on any port, to where it is answered. */
export class Gateway {
  readonly #parts: Parts;
  readonly #router = new Router(Object.values(api));
  /**
   * Listens on no port itself; `#upgrade` hands it the sockets.
   */
  readonly #webSockets = new WebSocketServer({ noServer: true });
  readonly #closing: (() => Promise<void>)[] = [];

  constructor(parts: Parts) {
    this.#parts = parts;
  }

  /** Opens a port, any free one for 0, and gives its number. `own` are the faults of this port alone. */
  async open(port: number, own?: Faults): Promise<number> {
    const server = createServer((request, response) => void this.#serve(request, response, own));
    server.on('upgrade', (request, socket, head) => void this.#upgrade(request, socket as Socket, head, own));
    // `server.close` waits for open connections, and a silent fault or a web socket would keep it
    // waiting, so `close` must be able to destroy them.
    const connections = new Set<Socket>();
    server.on('connection', (socket) => {
      connections.add(socket);
      socket.on('close', () => connections.delete(socket));
    });
    // A port that can't be opened rejects here, before anything is added to `#closing`.
    await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, resolve));
    this.#closing.push(async () => {
      // New connections are stopped first, then the open ones are destroyed; awaiting `closed`
      // before that could wait for ever.
      const closed = new Promise((resolve) => server.close(resolve));
      for (const socket of connections) socket.destroy();
      await closed;
    });
    return (server.address() as AddressInfo).port;
  }

  async close(): Promise<void> {
    await Promise.all(this.#closing.map((close) => close()));
  }

  async #serve(request: IncomingMessage, response: ServerResponse, own?: Faults): Promise<void> {
    // Set before the reply is known, so errors and cut answers carry these too. Scripts of another
    // origin can't read `Date` unless it is exposed.
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Expose-Headers', 'Date');
    const reply = await this.#reply(request, response, own).catch((error: unknown): Reply => {
      if (error instanceof HttpError) return { status: error.status, body: error.message };
      // The query is left out of the log, as it can hold a token.
      console.error(`${request.method} ${request.url?.split('?')[0]}`, error);
      return { status: 500 };
    });
    if (reply === 'cut') {
      // An answer has begun: browsers repeat by themselves what is cut off before, even a payment.
      response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
      // One byte was promised and none comes, so the client sees a broken answer. For 'silent'
      // nothing is written and the response stays open.
      request.socket.destroySoon();
    } else if (reply !== 'silent') {
      response.statusCode = reply.status;
      response.setHeaders(new Map(Object.entries(reply.headers ?? {}))).end(reply.body);
    }
  }

  async #reply(request: IncomingMessage, response: ServerResponse, own?: Faults): Promise<Reply | 'cut' | 'silent'> {
    if (request.method === 'OPTIONS') return preflight;
    const visit = this.#visit(request);
    // Comes before the faults, so that a fault on "*" can't block the request that clears it.
    if (visit.segments[0] === 'control') return this.#parts.control(visit);
    return suffer(this.#fault(visit, own), () => this.#answer(request, response, visit), {
      status: (status) => ({ status }),
      refusal: (errorMessage, errorCode) => writeEnvelope({ success: false, items: null, errorMessage, errorCode }, isCompressed(request)),
    });
  }

  async #answer(request: IncomingMessage, response: ServerResponse, { world, segments, query }: Visit): Promise<Reply> {
    const { method = 'GET', headers } = request;
    // Throws before a route is looked up, so a refused request changes nothing.
    checkCookie(request, response);
    const found = this.#router.find(method, segments);
    if (found) return answer(request, found.route, { world, query, params: found.params });
    if (method !== 'GET' && method !== 'HEAD') throw new HttpError(404);
    return this.#parts.pages.reply(segments, headers);
  }

  async #upgrade(request: IncomingMessage, socket: Socket, head: Buffer, own?: Faults): Promise<void> {
    // An 'error' event without a listener would end the process.
    socket.on('error', () => socket.destroy());
    const visit = this.#visit(request);
    const connect = sockets[visit.segments.join('/')];
    const status = await suffer(this.#fault(visit, own), async () => (connect ? 101 : 404), {
      status: (status) => status,
      refusal: () => 403,
    });
    if (status === 'cut') socket.destroy();
    else if (connect && status === 101) {
      this.#webSockets.handleUpgrade(request, socket, head, (client) => {
        // It closes itself then; without a listener the whole platform would end.
        client.on('error', () => undefined);
        // The connection gets a way to take faults under names of its own choosing, those of this
        // port included.
        connect(visit.world, client, visit.query, (name) => this.#fault({ name }, own));
      });
    } else if (status !== 'silent') socket.end(`HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\nConnection: close\r\n\r\n`);
  }

  /** The address of the line list is also the test area's line. */
  #visit(request: IncomingMessage): Visit {
    const { segments, query } = readAddress(request.url ?? '');
    // "/api/domain/app/login" is `app/login` in the test area, while "/api/domain" alone has two
    // segments and stays in the real one. The name leaves the prefix out, so a fault fits both
    // areas.
    const test = segments.length > 2 && segments[0] === 'api' && segments[1] === 'domain';
    const inArea = test ? segments.slice(2) : segments;
    return { world: this.#parts.worlds[test ? 'test' : 'real'], segments: inArea, query, name: `${request.method} ${inArea.join('/')}` };
  }

  #fault({ name }: Pick<Visit, 'name'>, own?: Faults): ReturnType<Faults['take']> {
    // A fault of the port is looked for, and counted, only when no shared one fits.
    return this.#parts.faults.take(name) ?? own?.take(name);
  }
}

const preflight: Reply = {
  status: 204,
  headers: {
    'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
    'Access-Control-Allow-Headers': 'authorization, encrypt, content-type, x-client-id, x-xsrf-token',
    'Access-Control-Max-Age': '600',
  },
};

/** A page of ours can read our cookie and repeat it in a header; a foreign page can only send it along. */
function checkCookie({ method, headers }: IncomingMessage, response: ServerResponse): void {
  const cookie = /(?:^|; )XSRF-TOKEN=([^;]+)/.exec(headers.cookie ?? '')?.[1];
  // Not HttpOnly, since a script of the page has to read it to fill the header.
  if (!cookie) response.setHeader('Set-Cookie', `XSRF-TOKEN=${randomBytes(16).toString('hex')}; Path=/; SameSite=Lax`);
  else if (method !== 'GET' && method !== 'HEAD' && headers['x-xsrf-token'] !== cookie)
    throw new HttpError(403, 'X-XSRF-TOKEN and its cookie differ');
}
