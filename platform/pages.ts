import { readFile, stat } from 'node:fs/promises';
import type { IncomingHttpHeaders } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { HttpError, readSegment, type Reply } from './wire.ts';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const compressible = /^text|javascript|json|svg|wasm/;

/** The build writes a hash of their content into these names; those of pictures and sounds stay. */
const hashed = /^(media\/)?[^/]+-[\w-]{8}\.\w+$/;

/** No other site has the app in a frame, or a hand on its window. */
const ours = { 'Content-Security-Policy': "frame-ancestors 'none'", 'Cross-Origin-Opener-Policy': 'same-origin' };

const zip = promisify(gzip);

/** Serves a folder with the built client. */
export class Pages {
  readonly #root: string;
  readonly #zipped = new Map<string, { tag: string; body: Buffer }>();

  constructor(root: string) {
    this.#root = resolve(root);
  }

  async reply(segments: string[], headers: IncomingHttpHeaders): Promise<Reply> {
    const name = segments.length ? segments.map(readSegment).join('/') : 'index.html';
    const file = join(this.#root, name);
    const found = file.startsWith(this.#root + sep) && (await stat(file).catch(() => null));
    // Never `index.html` instead: browsers would keep it in the place of code. Addresses of pages stand behind "#".
    if (!found || !found.isFile())
      throw new HttpError(404, name === 'index.html' ? 'The client has not been built yet: ng build' : undefined);
    const type = types[extname(file)] ?? 'application/octet-stream';
    const zipped = compressible.test(type) && /\bgzip\b/.test(String(headers['accept-encoding']));
    const tag = `W/"${found.size.toString(36)}-${Math.trunc(found.mtimeMs).toString(36)}"`;
    const reply = {
      status: 200,
      headers: {
        'Content-Type': type,
        'Cache-Control': hashed.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ETag: tag,
        Vary: 'Accept-Encoding',
        ...(name === 'index.html' && ours),
        ...(zipped && { 'Content-Encoding': 'gzip' }),
      },
    };
    if (headers['if-none-match'] === tag) return { ...reply, status: 304 };
    return { ...reply, body: zipped ? await this.#zip(file, tag) : await readFile(file) };
  }

  async #zip(file: string, tag: string): Promise<Buffer> {
    const known = this.#zipped.get(file);
    if (known?.tag === tag) return known.body;
    const body = await zip(await readFile(file));
    this.#zipped.set(file, { tag, body });
    return body;
  }
}
