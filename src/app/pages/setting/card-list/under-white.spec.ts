/*
 * Checks each darkened bank colour against the contrast ratio of 4.5 that WCAG asks for normal
 * text.
 */
import { bankColors } from '../../../store/master/option-tables';
import { underWhite } from './under-white';

it('white letters can be read on the card of every bank', () => {
  const contrast = (color: string) => {
    const [red, green, blue] = color.match(/\d+/g)!.map((value) => {
      const share = Number(value) / 255;
      return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
    });
    // The 1.05 is the luminance of white plus 0.05. Black gives 1.05 / 0.05 = 21, and a paler
    // ground gives less.
    return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
  };
  const colors = bankColors.flatMap(({ bankColor }) => underWhite(bankColor.join()).split(','));
  expect(colors.filter((color) => contrast(color) < 4.5)).toEqual([]);
});
