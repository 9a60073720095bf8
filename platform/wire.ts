import { STATUS_CODES, type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import LZString from 'lz-string';
import lzma from 'lzma';

export interface Address {
  /** The path's parts as they came. Clients write a second slash before some paths; it means nothing. */
  segments: string[];
  query: URLSearchParams;
}

/** What every answer of the API looks like. */
interface Envelope {
  success: boolean;
  items: unknown;
  errorMessage?: string;
  errorCode?: number;
  totalPage?: number;
}

export interface Reply {
  status: number;
  headers?: Record<string, string>;
  body?: string | Buffer;
}

/** Answered with nothing but a status. */
export class HttpError extends Error {
  readonly status: number;

  constructor(status: number, message = STATUS_CODES[status]) {
    super(message);
    this.status = status;
  }
}

/** A classic stream: properties, dictionary size, length, and the coder's first byte, which is always 0. */
const lzmaHex = /^5d[0-9a-f]{24}00([0-9a-f]{2}){4,}$/;

export function readAddress(url: string): Address {
  const [path, query] = url.split(/\?(.*)/s);
  return { segments: path.split('/').filter(Boolean), query: new URLSearchParams(query) };
}

export function readSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    throw new HttpError(400, 'The address is not well encoded');
  }
}

/** A value in a path: percent-encoded, and compressed when the client compresses. */
export function readValue(segment: string): string {
  const value = readSegment(segment);
  return unpack(value) ?? value;
}

/** The text that was compressed and written in hex, if it is one. */
export function unpack(hex: string): string | undefined {
  if (!lzmaHex.test(hex)) return undefined;
  try {
    const text = lzma.decompress([...Buffer.from(hex, 'hex')]);
    return typeof text === 'string' ? text : undefined;
  } catch {
    return undefined;
  }
}

export function isCompressed(request: IncomingMessage): boolean {
  return request.headers.encrypt === '1';
}

export async function readBody(request: IncomingMessage): Promise<unknown> {
  try {
    const body = await text(request);
    if (!body) return null;
    const json = JSON.parse(body);
    return isCompressed(request) ? JSON.parse(LZString.decompressFromBase64(json.data)) : json;
  } catch {
    throw new HttpError(400, 'The body is not what its headers say');
  }
}

export function writeEnvelope(envelope: Envelope, compressed: boolean): Reply {
  const json = JSON.stringify(envelope);
  return {
    status: 200,
    headers: { 'Content-Type': 'application/json', 'Cache-Control': 'no-store' },
    body: compressed ? JSON.stringify(LZString.compressToBase64(json)) : json,
  };
}
