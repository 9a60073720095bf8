import { HttpErrorResponse } from '@angular/common/http';
import { HTTP_TIMEOUT } from '../constants';

/** What a dead line has swallowed may never come, though the line is back. */
const SECOND_WAIT = 5000;

let lost = false;

/** Code that is asked for when it is needed. Without it a request fails, as without a line. */
export async function loadCode<T>(load: () => Promise<T>, waits?: AbortSignal): Promise<T> {
  // Swallowed by a dead line, unless it comes after all.
  const waiting = setTimeout(() => (lost = true), HTTP_TIMEOUT);
  try {
    const code = await (lost ? loadAgain(load, undefined, waits) : load());
    lost = false;
    return code;
  } catch (error) {
    lost = true;
    throw new HttpErrorResponse({ status: 0, statusText: 'Code is missing', error });
  } finally {
    clearTimeout(waiting);
  }
}

/**
 * Code that couldn't be had before. Older browsers never ask for it again: with them the app starts anew, at the address,
 * when the server can be reached; unless whoever waits has gone elsewhere.
 */
export function loadAgain<T>(load: () => Promise<T>, address?: string, waits?: AbortSignal): Promise<T> {
  const waited = new Promise<never>((_, fail) => setTimeout(fail, SECOND_WAIT));
  return Promise.race([load(), waited]).catch(() => startAnew(address, waits));
}

async function startAnew(address?: string, signal?: AbortSignal): Promise<never> {
  const { ok } = await fetch(location.href, { method: 'HEAD', cache: 'no-store', signal });
  if (!ok) throw new Error('The server cannot be reached.');
  if (address !== undefined) location.hash = address;
  location.reload();
  return new Promise(() => undefined);
}
