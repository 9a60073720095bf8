import { HttpErrorResponse } from '@angular/common/http';
import { within } from '../../device/within';
import { HTTP_TIMEOUT } from '../constants';

/** For the server to tell which version it has. */
const ANSWER_WITHIN = 5000;

/** Between two starts: a server that is being updated may send the old page once more. */
const PAUSE = 3000;

/** Code that somebody has waited for in vain. */
const missed = new Set<string>();

/** To a request it looks like a missing line. */
export class MissingCode extends HttpErrorResponse {
  /** Not even a new start has brought it. */
  hopeless = false;

  constructor(
    readonly code: string,
    error: unknown,
  ) {
    super({ error, status: 0, statusText: `Code is missing: ${code}` });
  }
}

/** Code that is asked for when it is needed. Its name tells it from other code. */
export async function loadCode<T>(name: string, load: () => Promise<T>): Promise<T> {
  try {
    return await within(HTTP_TIMEOUT, load().catch(load));
  } catch (error) {
    throw new MissingCode(name, error);
  }
}

/**
 * For `loadCode(...).catch(orReload)`: has the app start anew where that may help, but only once for the same code. What is
 * to outlive the restart is kept in `before`; false calls it off.
 */
export async function orReload(error: MissingCode, before?: () => unknown): Promise<never> {
  // Some browsers never ask again for code that got lost.
  const again = missed.has(error.code);
  missed.add(error.code);
  const replaced = await within(ANSWER_WITHIN, isReplaced()).catch(() => null);
  if (replaced === null) throw error;
  const start = `started-for-${error.code}-${version()}`;
  error.hopeless = hasBeen(start);
  if (error.hopeless || !(replaced || again) || (await before?.()) === false) throw error;
  sessionStorage.setItem(start, 'yes');
  setTimeout(() => location.reload(), PAUSE - performance.now());
  return new Promise(() => undefined);
}

const version = () => document.querySelector('script[src*=main]')!.getAttribute('src')!;

/** Whether the server has another version by now. Fails without a line, and where a hotel's login page answers. */
async function isReplaced(): Promise<boolean> {
  const page = await (await fetch(location.href, { cache: 'no-store' })).text();
  if (!page.includes('<app-root')) throw new Error('Somebody else has answered.');
  return !page.includes(version());
}

/** In a browser that remembers nothing, the app would start anew for ever. */
function hasBeen(start: string): boolean {
  try {
    return sessionStorage.getItem(start) !== null;
  } catch {
    return true;
  }
}
