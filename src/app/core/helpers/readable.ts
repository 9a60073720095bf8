/** The brightest ground on which white letters can be read: 1.05 / (brightness + 0.05) is the contrast, 4.5 the least. */
const BRIGHTEST = 0.18;

/** White words can't be read on it, nor words in it on white. */
export const isPale = (color: string): boolean => brightness(rgbOf(color)) > BRIGHTEST;

/** Colours that are too pale for white letters grow as dark as it takes. */
export const underWhite = (colors: string): string =>
  colors.replace(/#\w+/g, (color) => {
    const rgb = rgbOf(color);
    const share = Math.min(1, (BRIGHTEST / brightness(rgb)) ** (1 / 2.2));
    return `rgb(${rgb.map((value) => Math.round(value * share)).join(' ')})`;
  });

const rgbOf = (color: string): number[] => [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));

function brightness(rgb: readonly number[]): number {
  const [red, green, blue] = rgb.map((value) => (value / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
