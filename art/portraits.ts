/*
 * Composes chat portraits from a few interchangeable parts: ground, clothes, skin, haircut and
 * extras. All parts are drawn for the same square of 64 with the head centred at 32, 28, so they
 * fit together without being moved. The finished SVG strings are built when the module loads, and
 * no drawing is read from disk.
 */
import { brand, gold, ink, picture, white } from './compose.ts';

/**
 * In this and the next three lines a name gets its colour by position, so both sides must keep the
 * same order.
 */
const [green, blue, violet] = ['#1f8f5a', '#2f6fde', '#7a4fc0'];
const [rosy, sandy, minty, airy, lilac] = ['#fbe3dd', '#f9e8c8', '#d5ede0', '#d9e6fb', '#e9e0f7'];
const [black, brown, grey] = [ink, '#7a4a32', '#a3a9b2'];
const [light, tanned] = ['#f8cdb0', '#e3a983'];

/** In the hair's colour: what lies behind the head, and what lies on it. */
const cuts = {
  short: ['', '<path d="M18 28c-1.5-11 5-17 14.5-17S47.5 17 46 28c-1.5-4-3.5-6.5-6-8-5 3-13.5 3.5-17.5 1.5-2 1.5-3.5 3.5-4.5 6.5z"/>'],
  cropped: ['', '<path d="M18.5 25c0-9 6-13.5 13.5-13.5S45.5 16 45.5 25c-3-4-7-5.5-13.5-5.5S21.5 21 18.5 25z"/>'],
  long: ['<path d="M15.5 28a16.5 17.5 0 0 1 33 0v20a5 5 0 0 1-5 5h-23a5 5 0 0 1-5-5z"/>', '<path d="M17.5 29c-1-11 6-17 14.5-17s15.5 6 14.5 17c-6-1-11-4-13.5-9-3 5-9 8-15.5 9z"/>'],
  bob: ['<path d="M16 27a16 16 0 0 1 32 0v9a4 4 0 0 1-4 4H20a4 4 0 0 1-4-4z"/>', '<path d="M18 26c0-9 6-14 14-14s14 5 14 14c-9-3.5-19-3.5-28 0z"/>'],
  bun: ['<circle cx="32" cy="10" r="6"/>', '<path d="M17.8 28c-1-10 5.5-15.5 14.2-15.5S47.2 18 46.2 28c-2.2-5.5-7-9-14.2-9s-12 3.5-14.2 9z"/>'],
  curls: ['', '<circle cx="20" cy="24.5" r="4.2"/><circle cx="22.5" cy="18" r="5"/><circle cx="29" cy="14.5" r="5.5"/><circle cx="36.5" cy="14.8" r="5.5"/><circle cx="42" cy="18.5" r="5"/><circle cx="44" cy="24.5" r="4.2"/>'],
};
/**
 * The lenses lie 5.5 to either side of the head's middle at 32.
 */
const glasses = `<g fill="none" stroke="${ink}" stroke-width="1.6"><circle cx="26.5" cy="28.5" r="4"/><circle cx="37.5" cy="28.5" r="4"/><path d="M30.5 28h3"/></g>`;
/**
 * Callers pass the hair colour so that both match. The white shape is the mouth.
 */
const beard = (color: string) => `<path d="M18.5 27c1.5 5 3.5 7.5 6.5 7.5 2.5 0 4-1.5 7-1.5s4.5 1.5 7 1.5c3 0 5-2.5 6.5-7.5C47 38 42 46 32 46S17 38 18.5 27z" fill="${color}"/><path d="M28.5 37h7a3.5 3 0 0 1-7 0z" fill="${white}"/>`;
/**
 * Must come after the hair, which it covers at the top.
 */
const cap = `<path d="M17 20c0-7 6-11 15-11s15 4 15 11z" fill="${white}"/><path d="M17.5 19h29v4.5q-14.5-4-29 0z" fill="${ink}"/>`;

/**
 * `more` is painted last, over face and hair, so glasses, beard and cap go there. Within it order
 * counts too.
 */
function person(ground: string, clothes: string, skin: string, cut: keyof typeof cuts, hair: string, more = ''): string {
  const [behind, above] = cuts[cut];
  // The order makes the depth. Hair behind the head comes before clothes and skin, so long hair
  // falls behind the shoulders; the front part comes after the skin to lie on the forehead. The
  // faint path between is the chin's shadow on the neck, black by default and hence the low
  // opacity.
  return picture(64, 64, `<rect width="64" height="64" fill="${ground}"/><g fill="${hair}">${behind}</g>`,
    `<path d="M8 66c1-13.5 10-20 24-20s23 6.5 24 20z" fill="${clothes}"/>`,
    `<g fill="${skin}"><path d="M25 40h14v8a7 7 0 0 1-14 0z"/><circle cx="32" cy="28" r="13.5"/></g>`,
    `<path d="M25.5 40.2a13.5 13.5 0 0 0 13 0q-6.5 6-13 0z" opacity=".12"/><g fill="${hair}">${above}</g>`, more);
}

/** Heads of people who play, for their chats. */
export const portraits = {
  boss: person(sandy, ink, light, 'cropped', grey, glasses),
  leader: person(rosy, brand, light, 'short', black),
  singer: person(airy, blue, light, 'long', black),
  sister: person(minty, brand, light, 'bun', brown),
  student: person(lilac, violet, light, 'bob', black, glasses),
  master: person(minty, gold, tanned, 'bun', grey, beard(grey)),
  captain: person(airy, ink, tanned, 'cropped', grey, beard(grey) + cap),
  dreamer: person(lilac, white, light, 'long', black),
  runner: person(sandy, green, tanned, 'cropped', black),
  painter: person(rosy, violet, light, 'curls', brown),
  driver: person(airy, gold, tanned, 'short', brown, beard(brown)),
  cook: person(sandy, brand, light, 'bob', brown),
};
