/**
 * Rounds to 6 decimals, an exact half up. The 15 digits that a double holds for certain decide,
 * so that the noise of earlier steps doesn't turn a half into a little less.
 */
export const round6 = (value: number): number => Math.round(Number((value * 1e6).toPrecision(15))) / 1e6;
