import { sameCode } from '../core/helpers/numbers';

/** What became of a bet, a chase or a member since its row arrived. The row stays where it is, also where its new status isn't the one that is listed. */
export function withNews<S extends object, R extends object>(list: S, rows: keyof S, id: keyof R & string, news: Partial<R>): S {
  const before = list[rows] as Record<string, number>[];
  const at = before.findIndex((row) => sameCode(row[id], news[id] as string));
  if (at < 0) return list;
  return { ...list, [rows]: before.with(at, { ...before[at], ...news, [id]: before[at][id] }) };
}
