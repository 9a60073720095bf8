import { setTimeout as sleep } from 'node:timers/promises';

/** What goes wrong with a request. Without anything but a delay, the request is merely slow. */
export interface Fault {
  /** Milliseconds before anything else happens. */
  delay?: number;
  /** The API refuses with this message. */
  refuse?: string;
  /** The code that comes with the refusal. */
  code?: number;
  /** An HTTP status instead of an answer. */
  status?: number;
  /** The connection is cut off, or stays open without an answer. */
  lost?: 'cut' | 'silent';
  /** The request takes effect all the same: only its answer suffers. */
  done?: boolean;
  /** What a chat server sends arrives twice. */
  twice?: boolean;
  /** How many requests suffer; all of them until cleared, when absent. */
  times?: number;
}

interface Standing {
  request: RegExp;
  fault: Fault;
  left: number;
}

export class Faults {
  #standing: Standing[] = [];

  /** `request` reads like the route table: "POST app/login", "app/login" for any method, "*" for anything or any part. */
  add(request: string, fault: Fault): void {
    const pattern = request
      .split('*')
      .map((part) => RegExp.escape(part))
      .join('.*');
    this.#standing.unshift({ request: new RegExp(`^([A-Z]+ )?${pattern}$`), fault, left: fault.times ?? Infinity });
  }

  clear(): void {
    this.#standing = [];
  }

  /** The newest fault that fits, which counts as one of its times. */
  take(request: string): Fault | undefined {
    const standing = this.#standing.find((each) => each.left > 0 && each.request.test(request));
    if (standing) standing.left--;
    return standing?.fault;
  }
}

/** Produces an answer the way the fault lets it. */
export async function suffer<Answer>(
  fault: Fault | undefined,
  produce: () => Promise<Answer>,
  instead: { status(status: number): Answer; refusal(message: string, code?: number): Answer },
): Promise<Answer | 'cut' | 'silent'> {
  if (!fault) return produce();
  const answer = fault.done ? await produce() : undefined;
  if (fault.delay) await sleep(fault.delay, undefined, { ref: false });
  if (fault.lost) return fault.lost;
  if (fault.status) return instead.status(fault.status);
  if (fault.refuse !== undefined || fault.code) return instead.refusal(fault.refuse ?? '', fault.code);
  return answer ?? produce();
}
