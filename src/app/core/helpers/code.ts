import { HttpErrorResponse } from '@angular/common/http';
import { attempt } from '../../device/memory';
import { within } from '../../device/within';
import { HTTP_TIMEOUT } from '../constants';

/** For the server to tell which version it has. */
const ANSWER_WITHIN = 5000;

/** Between two starts: a server that is being updated may send the old page once more. */
const PAUSE = 3000;

/** By file those that it imports, once it has come. Whoever asks meanwhile, as with another tap, waits for the same request. */
const files = new Map<string, Promise<string[]>>();

/** To a request it looks like a missing line. */
export class MissingCode extends HttpErrorResponse {
  /** Not even a new start has brought it. */
  hopeless = false;

  constructor(
    readonly code: string,
    error: unknown,
    /** It has come and can't run, or the browser waits for it in vain: only a new start may help. */
    readonly broken: boolean,
  ) {
    super({ error, status: 0, statusText: `Code is missing: ${code}` });
  }
}

/**
 * Code that is asked for when it is needed. Its name tells it from other code. Browsers never ask again for a module that
 * nobody answers for, nor Firefox for one that got lost. So its files come first, and `import()` finds them in the cache.
 */
export async function loadCode<T>(name: string, load: () => Promise<T>): Promise<T> {
  // The first page stands sooner without, and before it a new start costs nobody anything.
  const quick = !document.querySelector('ion-nav > .ion-page') && !/Firefox/.test(navigator.userAgent);
  let broken = quick;
  const filesFirst = async () => {
    broken = false;
    await within(HTTP_TIMEOUT, fetchAll(importsOf(String(load).replace('import(', 'import'))));
    broken = true;
    // With all its time: a new start, because they came late, would cost what is typed.
    return within(HTTP_TIMEOUT, load());
  };
  return (quick ? within(HTTP_TIMEOUT, load().catch(filesFirst)) : filesFirst()).catch((error) => {
    throw new MissingCode(name, error, broken);
  });
}

const importsOf = (code: string) => Array.from(code.matchAll(/(?:from|import)\s*["'`]\.\/(chunk-[\w-]+\.js)/g), ([, file]) => file);

async function fetchAll(wanted: string[], asked = new Set<string>()): Promise<void> {
  const fetched = wanted.map(async (file) => {
    if (asked.has(file)) return;
    asked.add(file);
    if (!files.has(file)) files.set(file, fetchFile(file));
    await fetchAll(await files.get(file)!, asked);
  });
  await Promise.all(fetched);
}

async function fetchFile(file: string): Promise<string[]> {
  const ask = async (limit: number, cache?: RequestCache) => {
    const text = await textOf(file, limit, cache);
    // Somebody else may answer, with a page; and Firefox takes what a cut line has brought for the whole.
    if (!/export\s*\{[^}]*\}|^\/\/# sourceMappingURL/.test(text)) throw new Error(`Not code, or not all: ${file}`);
    return importsOf(text);
  };
  try {
    // For what may come from its cache, a browser waits until an earlier request is answered.
    return await ask(HTTP_TIMEOUT / 2).catch(() => calm().then(() => ask(2 * HTTP_TIMEOUT, 'reload')));
  } catch (error) {
    files.delete(file);
    throw error;
  }
}

/** Browsers keep nothing that is asked for in the very moment in which they break off a request for the same. */
const calm = () => new Promise((resolve) => setTimeout(resolve, 500));

/** Fails when nothing more has come for so long: a slow line brings it all the same, a dead one never. */
async function textOf(file: string, limit: number, cache?: RequestCache): Promise<string> {
  const patience = new AbortController();
  const next = <P>(part: Promise<P>) =>
    within(limit, part).catch((error) => {
      patience.abort();
      throw error;
    });
  const { body } = await next(fetch(file, { cache, signal: patience.signal }));
  const reader = body!.pipeThrough(new TextDecoderStream()).getReader();
  let text = '';
  for (let part = await next(reader.read()); !part.done; part = await next(reader.read())) text += part.value;
  return text;
}

/**
 * For `loadCode(...).catch(orReload)`: has the app start anew where that may help, but only once for the same code. What is
 * to outlive the restart is kept in `before`; false calls it off.
 */
export async function orReload(error: MissingCode, before?: () => unknown): Promise<never> {
  const replaced = await within(ANSWER_WITHIN, isReplaced()).catch(() => null);
  if (replaced === null) throw error;
  const start = `started-for-${error.code}-${version()}`;
  error.hopeless = hasBeen(start);
  if (error.hopeless || !(replaced || error.broken) || (await before?.()) === false) throw error;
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
const hasBeen = (start: string) => attempt(() => sessionStorage.getItem(start) !== null) ?? true;
