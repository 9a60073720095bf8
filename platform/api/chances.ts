/**
 * How likely one bet of an official play wins, by its id; the first that fits counts. `of` is how many numbers there are
 * to draw from.
 */
const plays: [id: RegExp, chance: (found: string[], of: number) => number][] = [
  // Digits, some of them at marked positions.
  [/^[a-z]{3}(\d)[xr]\d*ux(\d+)$/, ([, places, ways]) => Number(ways) / 10 ** Number(places)],
  [/^[a-z]{3}3[xr]\d*u3/, () => 3 / 1000],
  [/^[a-z]{3}3[xr]\d*u/, () => 6 / 1000],
  [/^[a-z]{3}2[xr]\d*u/, () => 2 / 100],
  [/^[a-z]{3}(\d)[xr]\d*ix/, ([, places]) => 0.1 ** Number(places)],
  [/zhdxds$/, () => 0.5],
  [/2x\d+dxds$/, () => 0.25],
  [/3x\d{5}1mbdw$/, () => 0.271],
  [/3x\d{5}2mbdw$/, () => 0.054],
  [/4x\d{5}1mbdw$/, () => 0.3439],
  [/4x\d{5}2mbdw$/, () => 0.0974],
  [/5x\d{5}1m/, () => 0.4095],
  [/5x\d{5}2m/, () => 0.1467],
  [/5x\d{5}3m/, () => 0.0453],
  [/qw1yffs$/, () => 0.4095],
  [/qw2hscs$/, () => 0.0815],
  [/qw3sxbx$/, () => 0.0086],
  [/qw4sjfc$/, () => 0.0005],
  [/qw2..(new)?lh$/, () => 0.45],
  // Three digits.
  [/^(fc3d|pcdd)(q3)?ix/, () => 1 / 1000],
  [/^(fc3d|pcdd)u3/, () => 3 / 1000],
  [/^(fc3d|pcdd)u/, () => 6 / 1000],
  [/^(fc3d|pcdd)[qh]2/, () => 1 / 100],
  [/^(fc3d|pcdd)bdw$/, () => 0.271],
  [/^(fc3d|pcdd)dxhz$/, () => 0.165],
  [/^(fc3d|pcdd)qwjo$/, () => 0.125],
  [/^(fc3d|pcdd)qwtlj$/, () => 0.016],
  // Dice.
  [/^k33thbz$/, () => 1 / 216],
  [/^k3(2thbz|3thtx)$/, ([, kind]) => (kind === '2thbz' ? 3 : 6) / 216],
  [/^k32thfs$/, () => 16 / 216],
  [/^k3(3bt|3lhbz)/, () => 6 / 216],
  [/^k32bt/, () => 30 / 216],
  [/^k33lhtx$/, () => 24 / 216],
  [/^k33xhz$/, () => 1 / 216],
  // Numbers and cars of which each comes once: in order, in any order, among all that are drawn.
  [/^(syxw|klsf).*r?[xd].*?(\d)z\d$/, ([, , picks], of) => among(Number(picks), of)],
  [/[qzhr](\d)m?ux/, ([, places], of) => factorial(Number(places)) / inOrder(Number(places), of)],
  [/[qzhr](\d)m?ix/, ([, places], of) => 1 / inOrder(Number(places), of)],
  [/[qr](\d)hz$/, ([, places], of) => factorial(Number(places)) / inOrder(Number(places), of)],
  [/\dxd[xs]$/, () => 0.5],
  [/^syxw..bdw$/, () => 3 / 11],
  [/^syxwqwds$/, () => 200 / 462],
  [/^syxwqwzs$/, () => 100 / 462],
  [/dwd/, (_, of) => 1 / of],
];

const numbers: Record<string, number> = { klsf: 20, pk10: 10, pk6: 6, syxw: 11 };

/** How likely one bet wins. */
export function chanceOf(lotteryGroupID: string, gameID: string): number {
  for (const [id, chance] of plays) {
    const found = id.exec(gameID);
    if (found) return chance(found, numbers[lotteryGroupID] ?? 10);
  }
  return 0.5;
}

/** Plays whose choices pay differently. */
const choices: [id: RegExp, chances: Record<string, number>][] = [
  [/qw2..lh$/, { 龙: 0.45, 虎: 0.45, 和: 0.1 }],
  [
    /^k33xhz$/,
    Object.fromEntries([1, 3, 6, 10, 15, 21, 25, 27, 27, 25, 21, 15, 10, 6, 3, 1].map((ways, index) => [index + 3, ways / 216])),
  ],
  [/^syxwqwds$/, Object.fromEntries([1, 30, 150, 200, 75, 6].map((ways, odd) => [`${odd}单${5 - odd}双`, ways / 462]))],
  [/^syxwqwzs$/, Object.fromEntries([28, 63, 90, 100, 90, 63, 28].map((ways, index) => [`0${index + 3}`, ways / 462]))],
];

export function choicesOf(gameID: string): Record<string, number> | undefined {
  return choices.find(([id]) => id.test(gameID))?.[1];
}

/** What a bet of 1 yuan pays when it wins, at a prize mode. Mode 2000 would be a fair game. */
export function payout(chance: number, mode: number): number {
  return Math.round(mode / 2 / chance) / 1000;
}

function inOrder(places: number, of: number): number {
  return Array.from({ length: places }, (_, index) => of - index).reduce((product, factor) => product * factor, 1);
}

function factorial(number: number): number {
  return inOrder(number, number);
}

function combinations(picks: number, of: number): number {
  return picks > of ? 0 : inOrder(picks, of) / factorial(picks);
}

/** All picks are drawn; with more picks than are drawn, all that are drawn are picks. */
function among(picks: number, of: number): number {
  const drawn = of === 20 ? 8 : 5;
  const [fewer, more] = [Math.min(picks, drawn), Math.max(picks, drawn)];
  return combinations(fewer, more) / combinations(fewer, of);
}
