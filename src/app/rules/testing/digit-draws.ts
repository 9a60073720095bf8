/** Every draw of so many digits: "000" to "999". */
const allDraws = (length: number): string[] => Array.from({ length: 10 ** length }, (_, number) => String(number).padStart(length, '0'));

const isAscending = (draw: string): boolean => [...draw].every((digit, at) => at === 0 || draw[at - 1] <= digit);

/** The digits that the draw holds exactly so many times. */
export const drawnTimes = (draw: string, times: number): string[] =>
  [...new Set(draw)].filter((digit) => draw.split(digit).length - 1 === times);

/** Lists the single bets behind a selection: one for each draw that it wins. */
export const orderedBets = (length: number, wins: (draw: string) => boolean): number => allDraws(length).filter(wins).length;

/** The same for plays that don't look at the order of the digits. */
export const groupBets = (length: number, wins: (draw: string) => boolean): number =>
  allDraws(length).filter(isAscending).filter(wins).length;
