/** The codes of a bet, row by row. */
type Rows = string[][];

/** Decides about bets by the numbers that were drawn where their play looks. */
export interface Judge {
  /** How many bets the codes make, where that is known. */
  count?: (rows: Rows) => number;
  /** How many of them win. */
  hits: (rows: Rows, numbers: string[], ticked?: string) => number;
  /** Whether the numbers decide nothing: all bets on them come back. */
  cancels?: (numbers: string[]) => boolean;
}

export const rowsOf = (betNum: string): Rows => betNum.split('|').map((row) => row.split(',').filter(Boolean));

export const sum = (numbers: (string | number)[]) => numbers.reduce<number>((total, number) => total + Number(number), 0);

/** How many ways there are to choose so many. */
export function combinations(of: number, picks: number): number {
  if (picks < 0 || picks > of) return 0;
  return Math.round(Array.from({ length: picks }, (_, index) => (of - index) / (index + 1)).reduce((ways, factor) => ways * factor, 1));
}

/** Every choice of so many. */
export function choose<Item>(items: Item[], picks: number): Item[][] {
  if (!picks) return [[]];
  return items.flatMap((first, index) => choose(items.slice(index + 1), picks - 1).map((others) => [first, ...others]));
}

export const timesOf = (number: string, numbers: string[]) => numbers.filter((other) => other === number).length;

/** How often each different number was drawn, the most frequent first: "221" are two pairs and a single one. */
const patternOf = (numbers: string[]) =>
  Array.from(new Set(numbers), (number) => timesOf(number, numbers))
    .sort()
    .reverse()
    .join('');

export const marked = (mask: string) => [...mask].flatMap((mark, place) => (mark === '1' ? place : []));
const from = (drawn: string[], places: number[]) => places.map((place) => drawn[place]);
const codes = (rows: Rows) => rows.flat().length;

/** Looks at these places alone. */
export const at = (places: number[], { count, hits, cancels }: Judge): Judge => ({
  count,
  hits: (rows, drawn) => hits(rows, from(drawn, places)),
  cancels: (drawn) => cancels?.(from(drawn, places)) ?? false,
});

/** Looks at every so many of the places that the member has ticked. */
export const anywhere = (places: number, { hits }: Judge): Judge => ({
  hits: (rows, drawn, ticked = '') => sum(choose(marked(ticked), places).map((chosen) => hits(rows, from(drawn, chosen)))),
});

/** Only numbers that repeat like this can win. */
export const when = (pattern: string, { hits }: Judge): Judge => ({
  hits: (rows, numbers) => (patternOf(numbers) === pattern ? hits(rows, numbers) : 0),
});

/** Each code is a bet of its own. */
export const each = (wins: (code: string, numbers: string[]) => boolean): Judge => ({
  count: codes,
  hits: ([row], numbers) => row.filter((code) => wins(code, numbers)).length,
});

/** A row for each place. Every so many codes that came at their places win. */
export const inPlace = (picks: number, count?: Judge['count']): Judge => ({
  count,
  hits: (rows, numbers) => combinations(numbers.filter((number, place) => rows[place]?.includes(number)).length, picks),
});
export const onePlace = inPlace(1, codes);

/** One code from each row. Where no number is drawn twice, none stands twice in a bet either. */
export function inOrder(places: number, twice: boolean): Judge {
  const ways = ([row, ...rows]: Rows, taken: string[] = []): number =>
    row.filter((code) => twice || !taken.includes(code)).reduce((bets, code) => bets + (rows.length ? ways(rows, [...taken, code]) : 1), 0);
  return inPlace(places, (rows) => (rows.length === places ? ways(rows) : 0));
}

/** Each selection is also a bet on every shorter ending. */
export const endings: Judge = {
  hits: (rows, numbers) =>
    numbers.filter((_, first) => numbers.every((number, place) => place < first || rows[place]?.includes(number))).length,
};

/** Every so many codes are a bet: all of them are drawn, or all that is drawn is among them. Of two rows, each bet has the whole first. */
export const among = (picks: number): Judge => ({
  hits: (rows, numbers) => {
    const [fixed, free] = rows.length > 1 ? rows : [[], rows[0]];
    const drawn = (row: string[]) => row.filter((code) => numbers.includes(code)).length;
    const needed = Math.min(picks, numbers.length) - drawn(fixed);
    return combinations(drawn(free), needed) * combinations(free.length - drawn(free), picks - fixed.length - needed);
  },
});

/** Every so many codes are a bet, and none of them is drawn. */
export const noneOf = (picks: number): Judge => ({
  hits: ([row], numbers) => combinations(row.filter((code) => !numbers.includes(code)).length, picks),
});

/** A row for the numbers of each frequency in the pattern, or one for all. */
export const repeated = (pattern: string): Judge => {
  const rowOf = (times: number) => [...new Set(pattern)].indexOf(String(times));
  const fits = (rows: Rows, numbers: string[]) =>
    numbers.every((number) => (rows[rowOf(timesOf(number, numbers))] ?? rows[0]).includes(number));
  return when(pattern, { hits: (rows, numbers) => Number(fits(rows, numbers)) });
};

/** Typed bets, judged one by one. */
const typed = (wins: (entry: string[], numbers: string[]) => boolean): Judge =>
  each((entry, numbers) => wins(entry.match(numbers[0]?.length > 1 ? /\d\d/g : /\d/g) ?? [], numbers));

export const typedInOrder = typed((entry, numbers) => entry.join() === numbers.join());
export const typedInAnyOrder = typed((entry, numbers) => entry.sort().join() === numbers.toSorted().join());
export const typedAmong = (picks: number) => typed((entry, numbers) => among(picks).hits([entry], numbers) > 0);

export const isSide = (code: string, number: number, firstBig: number) =>
  ({ 大: number >= firstBig, 小: number < firstBig, 单: number % 2 === 1, 双: number % 2 === 0 })[code] ?? false;

/** A row of sides for each place. */
export const sides = (firstBig: number): Judge => ({
  hits: (rows, numbers) =>
    numbers.reduce((bets, number, place) => bets * (rows[place] ?? []).filter((code) => isSide(code, Number(number), firstBig)).length, 1),
});

/** The first of two numbers is higher, lower, or the same. */
export const dragon = each((code, [first, second]) => code === (first > second ? '龙' : first < second ? '虎' : '和'));
/** The same where there is no bet on a tie. */
export const dragonOrTiger: Judge = { ...dragon, cancels: ([first, second]) => first === second };
