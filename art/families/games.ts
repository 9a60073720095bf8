/*
 * Draws the numbered cars and the betting chips as SVG text and collects them by asset path while
 * the module loads. Colour tables drive two loops, and each loop hands its colours to one drawing
 * function.
 */
import { picture, text, white, type Pictures } from '../compose.ts';

/**
 * The place in the list is the car's number, so inserting a colour renumbers those after it.
 */
const cars = ['#d9a900', '#2b9be0', '#59616b', '#e4670b', '#17a9b4', '#4b45d6'];

/** Chips in the order of their places, with the suffix of their file names. */
const chips: Record<string, string> = { '': '#5b6b7c', _y: '#d9a020', _p: '#7a56d6', _g: '#1f8f5a', _b: '#2f6fde', _r: '#d8323c' };

function car(number: number, color: string): string {
  return picture(30, 30,
    '<rect x="4" y="21" width="5.5" height="6.5" rx="1.8" fill="#31363e"/><rect x="20.5" y="21" width="5.5" height="6.5" rx="1.8" fill="#31363e"/>',
    `<path d="M8.6 3.5h12.8a2.5 2.5 0 0 1 2.4 1.7L26 11.7a3 3 0 0 1 2 2.8v7a2.5 2.5 0 0 1-2.5 2.5h-21A2.5 2.5 0 0 1 2 21.5v-7a3 3 0 0 1 2-2.8l2.2-6.5a2.5 2.5 0 0 1 2.4-1.7z" fill="${color}"/>`,
    '<path d="M9.2 5.5h11.6a1 1 0 0 1 .95.68l1.45 4.32H6.8l1.45-4.32a1 1 0 0 1 .95-.68z" fill="#eaf4fb"/>',
    '<circle cx="6.3" cy="17" r="1.9" fill="#fff3c4"/><circle cx="23.7" cy="17" r="1.9" fill="#fff3c4"/>',
    text(String(number), { x: 15, y: 21.8, size: 12.5, color: white, weight: 700 }));
}

/** The page prints the chip's value on its white middle. */
function chip(color: string, pressed: boolean): string {
  // Scaling by .9 works from the corner, so the shift of 2.8 brings the centre back: 2.8 + 28 × .9
  // = 28. The dashes repeat every 23.67, and the ring is 2π × 22.6 ≈ 142 round, which gives six
  // even marks.
  return picture(56, 56,
    `<g transform="${pressed ? 'translate(2.8 2.8) scale(.9)' : ''}">`,
    `<circle cx="28" cy="28" r="27" fill="${color}"/>`,
    `<circle cx="28" cy="28" r="22.6" fill="none" stroke="#fff" stroke-width="4" stroke-dasharray="8.9 14.77" opacity=".92"/>`,
    `<circle cx="28" cy="28" r="19" fill="${pressed ? '#fff1cf' : white}"/></g>`);
}

export const games: Pictures = {};

cars.forEach((color, index) => (games[`imgs/game/pk6_${index + 1}.png`] = car(index + 1, color)));

for (const [suffix, color] of Object.entries(chips)) {
  // The suffix comes before the `_2` of the pressed state: `_y` gives `img_bg_y.png` and
  // `img_bg_y_2.png`.
  games[`imgs/fd-game/img_bg${suffix}.png`] = chip(color, false);
  games[`imgs/fd-game/img_bg${suffix}_2.png`] = chip(color, true);
}
