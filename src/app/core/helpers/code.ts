import { HttpErrorResponse } from '@angular/common/http';
import { within } from '../../device/within';
import { HTTP_TIMEOUT } from '../constants';

/** For a module whose files are there. What a dead line has swallowed may never come, though the line is back. */
const SECOND_WAIT = 3000;

/** Between two starts: a server that is being updated may send the old page once more. */
const PAUSE = 3000;

/** Firefox never asks again for a module that got lost. There its files are fetched first, and then found in the browser's cache. */
const asksOnce = globalThis.CSS?.supports('-moz-appearance', 'none');

/** The page itself has asked for what the app starts with. */
let first = true;

/** Code that got lost, or that a dead line has swallowed. */
const lost = new Set<string>();

/** Files that the browser has, with all that they import. */
const had = new Set<string>();

/** To a request it looks like a missing line. */
export class MissingCode extends HttpErrorResponse {
  /** `reload`: it only comes when the app starts anew. The server has another version by now, or the browser won't ask again. */
  constructor(readonly reload = false) {
    super({ status: 0, statusText: 'Code is missing' });
  }
}

/** Code that is asked for when it is needed. */
export async function loadCode<T>(load: () => Promise<T>): Promise<T> {
  const name = String(load);
  const again = async () => {
    const file = /import\(.\.\/(chunk-[\w-]+\.js)/.exec(name)?.[1];
    if (file) await fetchFile(file);
    return within(SECOND_WAIT, load()).catch(() => Promise.reject(new MissingCode(!!file)));
  };
  const careful = lost.has(name) || (asksOnce && !first);
  first = false;
  try {
    const code = await within(HTTP_TIMEOUT, careful ? again() : load().catch(again));
    lost.delete(name);
    return code;
  } catch (error) {
    lost.add(name);
    throw error instanceof MissingCode ? error : new MissingCode();
  }
}

/** For `loadCode(...).catch(orReload)`. What is to outlive the restart is kept in `before`. */
export async function orReload(error: MissingCode, before?: () => unknown): Promise<never> {
  if (!error.reload) throw error;
  await before?.();
  setTimeout(() => location.reload(), PAUSE - performance.now());
  return new Promise(() => undefined);
}

async function fetchFile(file: string, asked = new Set<string>()): Promise<void> {
  if (had.has(file) || asked.has(file)) return;
  asked.add(file);
  const answer = await fetch(file);
  // Many servers send their start page instead of a file that is gone.
  if (!answer.headers.get('Content-Type')?.includes('javascript')) throw new MissingCode(await isReplaced());
  const imports = (await answer.text()).matchAll(/(?:from|import)\s*["'`]\.\/(chunk-[\w-]+\.js)/g);
  await Promise.all(Array.from(imports, ([, needed]) => fetchFile(needed, asked)));
  had.add(file);
}

/** Whether the server has another version by now. A hotel's login page, which may answer as well, is none. */
async function isReplaced(): Promise<boolean> {
  const page = await (await fetch(location.href, { cache: 'no-store' })).text();
  return page.includes('<app-root') && !page.includes(document.querySelector('script[src*=main]')!.getAttribute('src')!);
}
