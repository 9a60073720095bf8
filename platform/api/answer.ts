/*
 * Turns one request into one reply. The token is checked before the body is read, and what the
 * handler returns decides the form of the reply by its class: Content goes out as it is,
 * everything else inside an envelope. A Refusal becomes an envelope with success false, while
 * other errors go on to the caller.
 */
import type { IncomingMessage } from 'node:http';
import { HttpError, isCompressed, readBody, writeEnvelope, type Reply } from '../wire.ts';
import type { World } from '../world.ts';
import { Beside, Content, Page, Refusal, unread, type Call, type MemberCall, type Route } from './call.ts';

/** Answers a request by its route: checks the token, decodes what came and encodes what goes. */
export async function answer(
  request: IncomingMessage,
  route: Route,
  { world, params, query }: Pick<Call, 'world' | 'params' | 'query'>,
): Promise<Reply> {
  const { headers } = request;
  // Stands outside the try: the 401 that choose throws is an HttpError for the caller, not an
  // envelope.
  const handler = choose(route, world, String(headers.authorization));
  const call = { world, params, query, headers, origin: `http://${headers.host}`, body: await readBody(request) };
  try {
    const result = await handler(call);
    if (result instanceof Content)
      return { status: 200, headers: { 'Content-Type': result.type, 'Cache-Control': 'no-store' }, body: result.body };
    // In the Beside case null comes before the spread, so a field named items would replace it.
    const answer =
      result instanceof Page
        ? result
        : result instanceof Beside
          ? { items: null, ...result.fields }
          : { items: result === undefined ? unread() : result };
    return writeEnvelope({ success: true, ...answer }, isCompressed(request));
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return writeEnvelope({ success: false, items: null, errorMessage: error.message, errorCode: error.errorCode }, isCompressed(request));
  }
}

function choose(route: Route, world: World, token: string): (call: Call) => unknown {
  if ('anyone' in route) return route.anyone;
  const session = world.sessions.get(token);
  const entered = session && !session.needsCode && !session.needsPlace;
  // An entering route needs a session too, but not a finished login; a plain route gives false or
  // undefined here until both flags are cleared, which ends in the 401 below.
  const handler = 'entering' in route ? route.entering : entered && route;
  if (!session || !handler) throw new HttpError(401);
  return (call): unknown => handler({ ...call, session, member: session.member } satisfies MemberCall);
}
