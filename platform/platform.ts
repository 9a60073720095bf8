import { fileURLToPath } from 'node:url';
import { captchas } from './api/captcha.ts';
import { drawNow } from './api/draws.ts';
import { linePorts } from './api/lines.ts';
import { payPrize } from './api/prizes.ts';
import { release } from './api/service.ts';
import { ChatControl } from './chat/chat-control.ts';
import { createControl } from './control.ts';
import { Faults, type Fault } from './faults.ts';
import { Gateway } from './gateway.ts';
import { Pages } from './pages.ts';
import type { PushMessage } from './push.ts';
import { World } from './world.ts';

export interface Options {
  /** 0 takes free ports. */
  port?: number;
  /** The folder of the built client. */
  client?: string;
}

const built = fileURLToPath(new URL('../dist', import.meta.url));

/** How the lines differ: two get slower, two are down. The first is the one that a new client takes. */
const lineFaults: [request: string, fault: Fault][] = [
  ['GET app/health', { delay: 50 }],
  ['GET app/health', { delay: 1500 }],
  ['GET app/health', { delay: 3000 }],
  ['*', { status: 503 }],
  ['*', { lost: 'silent' }],
];

/** The servers' side of everything the client asks for. */
export class Platform {
  readonly world = new World('real');
  readonly testWorld = new World('test');
  readonly #worlds = [this.world, this.testWorld];
  readonly chats = new ChatControl(this.#worlds);
  readonly #faults = new Faults();
  readonly #gateway: Gateway;
  #port = 0;

  constructor(client: string) {
    this.#gateway = new Gateway({
      worlds: { real: this.world, test: this.testWorld },
      faults: this.#faults,
      pages: new Pages(client),
      control: createControl(this),
    });
  }

  get url(): string {
    return `http://localhost:${this.#port}`;
  }

  get lines(): string[] {
    return this.world.state(linePorts).map((port) => `http://localhost:${port}`);
  }

  async open(port: number): Promise<void> {
    this.#port = await this.#gateway.open(port);
    for (const [index, [request, fault]] of lineFaults.entries()) {
      const own = new Faults();
      own.add(request, fault);
      const wanted = port && port + index + 1;
      this.world.state(linePorts).push(await this.#gateway.open(wanted, own).catch(() => this.#gateway.open(0, own)));
    }
  }

  close(): Promise<void> {
    return this.#gateway.close();
  }

  /** Spoils requests, on every line and in both areas. `request` reads like the route table and may hold "*". */
  fault(request: string, fault: Fault): void {
    this.#faults.add(request, fault);
  }

  clearFaults(): void {
    this.#faults.clear();
  }

  /** The text in the picture that was drawn for a device identifier. */
  captcha(deviceID: string): string | undefined {
    return this.#worlds.map((world) => world.state(captchas).get(deviceID)).find(Boolean);
  }

  /** To everybody who is connected, or to one member. */
  push(message: PushMessage, userName?: string): void {
    for (const world of this.#worlds) world.push.send(message, userName);
  }

  /** Push sockets stay open, but nothing comes through them any more, not even the answer to a ping. */
  silence(silent = true): void {
    for (const world of this.#worlds) world.push.silent = silent;
  }

  /** Draws a lottery before its time. */
  draw(lotteryID: string, openCode?: string): void {
    for (const world of this.#worlds) drawNow(world, lotteryID, openCode);
  }

  win(userName: string, amount: number): void {
    for (const world of this.#worlds) payPrize(world, userName, amount);
  }

  /** A new version of the installed app. */
  release(version: string): void {
    for (const world of this.#worlds) world.state(release).version = version;
  }
}

export async function startPlatform({ port = 0, client = built }: Options = {}): Promise<Platform> {
  const platform = new Platform(client);
  await platform.open(port);
  return platform;
}
