/*
 * Checks that chip colors are readable under the text color that isPale selects, black on pale and
 * white otherwise.
 */
import { getMark6Color, getMark6NumberColor, getPcddColor, isPale } from './colors';

/**
 * Relative luminance as WCAG defines it, from 0 for black to 1 for white.
 */
const brightness = (color: string) => {
  const parts = [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16) / 255);
  const [red, green, blue] = parts.map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

it.each([
  getMark6Color('weishu', '1')!,
  ...['01', '03', '05'].map((number) => getMark6NumberColor(number)!),
  ...['0', '1', '2', '3'].map(getPcddColor),
])('what is written on %s, in white or in black, has a contrast of 4.5 at least', (color) => {
  const ground = brightness(color) + 0.05;
  expect(isPale(color) ? ground / 0.05 : 1.05 / ground).toBeGreaterThanOrEqual(4.5);
});
