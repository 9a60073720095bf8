/** The brightest ground on which white letters can be read. */
const BRIGHTEST = 0.18;

/** Some banks' colours are too pale for white letters: those grow as dark as it takes. */
export const underWhite = (colors: string): string => colors.replace(/#(..)(..)(..)\w*/g, (_, ...parts) => darkened(parts.slice(0, 3)));

function darkened(parts: string[]): string {
  const rgb = parts.map((part) => parseInt(part, 16));
  const [red, green, blue] = rgb.map((value) => (value / 255) ** 2.2);
  const share = Math.min(1, (BRIGHTEST / (0.2126 * red + 0.7152 * green + 0.0722 * blue)) ** (1 / 2.2));
  return `rgb(${rgb.map((value) => Math.round(value * share)).join(' ')})`;
}
