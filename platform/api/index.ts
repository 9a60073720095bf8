import type { WebSocket } from 'ws';
import { Visitor } from '../chat/visitor.ts';
import type { Fault } from '../faults.ts';
import type { World } from '../world.ts';
import { account } from './account.ts';
import { agents } from './agents.ts';
import { banners } from './banners.ts';
import { bets } from './bets.ts';
import type { Routes } from './call.ts';
import { captcha } from './captcha.ts';
import { cards } from './cards.ts';
import { cash } from './cash.ts';
import { casinoBets } from './casino-bets.ts';
import { casinoRecords } from './casino-records.ts';
import { casinoVisits } from './casino-visits.ts';
import { casinos } from './casinos.ts';
import { checkIn } from './check-in.ts';
import { coinGames } from './coin-games.ts';
import { coinOrders } from './coin-orders.ts';
import { contracts } from './contracts.ts';
import { discover } from './discover.ts';
import { draws } from './draws.ts';
import { events } from './events.ts';
import { groupChats } from './group-chats.ts';
import { lines } from './lines.ts';
import { lotteries } from './lotteries.ts';
import { mail } from './mail.ts';
import { notices } from './notices.ts';
import { payments } from './payments.ts';
import { orderLists } from './order-lists.ts';
import { playConfigs } from './play-configs.ts';
import { portraits } from './portraits.ts';
import { rankings } from './rankings.ts';
import { redPackets } from './red-packets.ts';
import { registration } from './registration.ts';
import { reports } from './reports.ts';
import { secrets } from './secrets.ts';
import { service } from './service.ts';
import { session } from './session.ts';

/**
 * The whole API. One file holds one family of requests and its seed data. To add one, write a file like
 * `notices.ts` and add its import and its line here.
 *
 * - What a handler gives back is the answer's `items`; where that is nothing, nobody reads them, and they may be anything.
 *   `refuse` answers with a message instead, `Page` with one page.
 * - Bodies, path values and tokens have been decoded and checked before; `secret` reads an encrypted password.
 * - `world.state(seed)` is what the family remembers: made by `seed` once, then the same object each time.
 * - Who is above whom is in `tree.ts`. Money moves by `move` of `book.ts` and in no other way; a state whose
 *   seed has a past tells the book of it: `withPast`.
 * - `queries.ts` reads the dates and filters of lists, `membersMeant` whom they are about.
 * - `world.push.send` speaks to the members who are connected. What happens by itself, such as draws, starts in the
 *   family's seed, on a timer that is `unref`ed.
 * - Requests that the client already sends while a login is being finished (the lottery list!) must be `entering`.
 */
export const api: Record<string, Routes> = {
  account,
  agents,
  banners,
  bets,
  captcha,
  cards,
  cash,
  casinos,
  casinoBets,
  casinoRecords,
  casinoVisits,
  checkIn,
  coinGames,
  coinOrders,
  contracts,
  discover,
  draws,
  events,
  groupChats,
  lines,
  lotteries,
  mail,
  notices,
  payments,
  orderLists,
  playConfigs,
  portraits,
  rankings,
  redPackets,
  registration,
  reports,
  secrets,
  service,
  session,
};

type Connect = (world: World, socket: WebSocket, query: URLSearchParams, faultOf: (name: string) => Fault | undefined) => void;

/** The API's sockets by their paths. */
export const sockets: Partial<Record<string, Connect>> = {
  'app/ws': (world, socket, query) => world.push.connect(socket, world.sessions.get(query.get('token') ?? '')),
  'app/goim': (world, socket, _, faultOf) => void new Visitor(world, socket, faultOf),
};
