import type { Member } from './members.ts';
import type { Session, World } from '../world.ts';

export interface Call {
  world: World;
  /** The address under which the client reached this server. */
  origin: string;
  /** The path's values by the names that the route gives them. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
}

export interface MemberCall extends Call {
  session: Session;
  member: Member;
}

/** Gives the answer's `items`, or nothing where nobody reads them, or a `Page`, or `Content`; refuses by `refuse`. May be asynchronous. */
export type Handler<Of = MemberCall> = (call: Of) => unknown;

/**
 * A plain handler serves members who have finished their login. `entering` also serves those who haven't: the client
 * already sends some requests then, and a 401 would throw the member out. `anyone` needs no token.
 */
export type Route = Handler | { entering: Handler } | { anyone: Handler<Call> };
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`, Route>;

export class Refusal extends Error {
  readonly errorCode?: number;

  constructor(message: string, errorCode?: number) {
    super(message);
    this.errorCode = errorCode;
  }
}

export function refuse(message: string, errorCode?: number): never {
  throw new Refusal(message, errorCode);
}

/** One page of a list. */
export class Page<Row = unknown> {
  readonly items: unknown[];
  readonly totalPage: number;

  /** `query` is the request's body, with `page` (from 1) and `pageSize`; `record` makes what is sent of a row. */
  constructor(rows: readonly Row[], query: unknown, record: (row: Row) => unknown = (row) => row) {
    const page = number(query, 'page');
    const size = number(query, 'pageSize');
    if (page < 1 || size < 1) refuse('参数错误！');
    this.items = rows.slice((page - 1) * size, page * size).map(record);
    this.totalPage = Math.ceil(rows.length / size);
  }
}

/** An answer that is no envelope: a picture or a web page. */
export class Content {
  readonly type: string;
  readonly body: string;

  constructor(type: string, body: string) {
    this.type = type;
    this.body = body;
  }
}

/** Gives one after the other: what nobody reads may be anything, and whoever reads it all the same finds out. */
const inTurn = <T>(...all: T[]) => {
  let last = -1;
  return (): T => all[(last = (last + 1) % all.length)];
};

/** The `items` of an answer of which only `success` counts. */
export const unread = inTurn<unknown>(null, 'ok', {}, [], true, 1);

/** A whole answer of which only the status counts. */
export const unreadAnswer = inTurn(
  new Content('text/plain', 'ok'),
  new Content('text/html', '<!doctype html><title>OK</title>'),
  new Content('application/json', '{"status":"UP"}'),
  new Content('text/plain', ''),
);

/** An answer whose fields stand beside `success`, not in its `items`. */
export class Beside {
  readonly fields: object;

  constructor(fields: object) {
    this.fields = fields;
  }
}

/** A text field of a body. The client never leaves one out, unless `absent` says what that means. */
export function text(body: unknown, field: string, absent?: string): string {
  const value = read(body, field) ?? absent;
  return typeof value === 'string' ? value : refuse('参数错误！');
}

export function number(body: unknown, field: string): number {
  const value = read(body, field);
  return typeof value === 'number' ? value : refuse('参数错误！');
}

/** A list of records. */
export function list(body: unknown): unknown[] {
  return Array.isArray(body) && body.length ? body : refuse('参数错误！');
}

export function read(body: unknown, field: string): unknown {
  return (body as Record<string, unknown> | null)?.[field];
}
