import { del, get, keys, promisifyRequest, set } from 'idb-keyval';
import { database, lastingStore } from './database';

/** Until 2027, the database alone held these. */
const small =
  /^(my-(lottery|games-.*|fd-games-.*)|(real|test)-domains|auto-(login|toggle)|fast-order|(fd-)?mode|multi-count|unit|show-suspension|sound|fd-bet-amount|chips)$/;

/**
 * Puts what had places of its own where it belongs now, and tells what there is. It counts as written just now: whoever
 * has written since the start didn't know it.
 */
export async function formerTimes(local: (name: string) => unknown): Promise<Record<string, number>> {
  const names = await keys<string>(database);
  const found = names.filter((name) => small.test(name));
  const move = async (name: string, value: unknown) => {
    await set(name, value, database);
    found.push(name);
  };
  for (const name of names.filter((each) => each.startsWith('cart '))) {
    // Another window may have moved it just now.
    const { orders, at } = (await get<{ orders: unknown; at: number }>(name, database)) ?? { at: 0 };
    if (at > Number(local('cart-kept-at'))) await move('cart', orders);
    await del(name, database);
  }
  const sent = await lastingStore('unanswered', 'entries')('readonly', (store) => promisifyRequest(store.getAll()));
  if (sent.length) await move('unanswered', [...((local('unanswered') as unknown[]) ?? []), ...sent]);
  return Object.fromEntries(found.map((name) => [name, Date.now() + 1]));
}
