/*
 * Checks the colours that `readable` judges or darkens by the exact sRGB curve, while the code
 * under test comes near it with a plain power of 2.2.
 */
import { getMark6Color, getMark6NumberColor, getPcddColor } from '../../rules/chip/colors';
import { bankColors } from '../../store/card-list/bank-colors';
import { buildTrendTables } from '../../store/open-code-trend/trend-tables';
import { isPale, underWhite } from './readable';

const brightness = (color: string) => {
  const parts = color.startsWith('#')
    ? [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16))
    : color.match(/\d+/g)!.map(Number);
  // Up to 10 of 255, about 0.039, the curve is a straight line; above that it is a power.
  const [red, green, blue] = parts.map((part) => (part <= 10 ? part / 255 / 12.92 : ((part / 255 + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

it.each([
  getMark6Color('weishu', '1')!,
  ...['01', '03', '05'].map((number) => getMark6NumberColor(number)!),
  ...['0', '1', '2', '3'].map(getPcddColor),
])('what is written on %s, in white or in black, has a contrast of 4.5 at least', (color) => {
  const ground = brightness(color) + 0.05;
  // Black has a brightness of 0 and white one of 1, so with 0.05 added to each the contrast is
  // ground / 0.05 or 1.05 / ground.
  expect(isPale(color) ? ground / 0.05 : 1.05 / ground).toBeGreaterThanOrEqual(4.5);
});

it('white letters can be read on the card of every bank, and on the numbers of every trend', () => {
  const colors = [...bankColors.map(({ bankColor }) => bankColor.join()), ...buildTrendTables([], 'ssc').map(({ color }) => color)];
  // `underWhite` puts spaces between the parts of a colour, so the commas don't cut through one
  // that it wrote.
  const grounds = colors.flatMap((color) => underWhite(color).split(','));
  expect(grounds.filter((color) => 1.05 / (brightness(color) + 0.05) < 4.5)).toEqual([]);
});
