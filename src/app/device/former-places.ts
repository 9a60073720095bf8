import { keys } from 'idb-keyval';
import { database } from './database';

/** Until 2027, the database alone held these. */
const small =
  /^(my-(lottery|games-.*|fd-games-.*)|(real|test)-domains|auto-(login|toggle)|fast-order|(fd-)?mode|multi-count|unit|show-suspension|sound|fd-bet-amount|chips)$/;

/** They count as written just now: whoever has written since the start didn't know them. */
export async function formerTimes(): Promise<Record<string, number>> {
  const found = (await keys<string>(database)).filter((name) => small.test(name));
  return Object.fromEntries(found.map((name) => [name, Date.now()]));
}
