import { HttpErrorResponse } from '@angular/common/http';
import { HTTP_TIMEOUT } from '../constants';

let lost = false;

/** Code that is asked for when it is needed. Without it a request fails, as without a line. */
export async function loadCode<T>(load: () => Promise<T>): Promise<T> {
  // Swallowed by a dead line, unless it comes after all.
  let late = false;
  const waiting = setTimeout(() => (late = lost = true), HTTP_TIMEOUT);
  try {
    if (lost) await startAnew();
    const code = await load();
    if (late) lost = false;
    return code;
  } catch (error) {
    lost = true;
    throw new HttpErrorResponse({ status: 0, statusText: 'Code is missing', error });
  } finally {
    clearTimeout(waiting);
  }
}

/** A browser never asks again for code that it failed to get: when the server can be reached, the app starts anew. */
export async function startAnew(address?: string): Promise<never> {
  const { ok } = await fetch(location.href, { method: 'HEAD', cache: 'no-store' });
  if (!ok) throw new Error('The server cannot be reached.');
  if (address !== undefined) location.hash = address;
  location.reload();
  return new Promise(() => undefined);
}
