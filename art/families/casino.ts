/*
 * Fills one map with SVG markup for the game platforms and some lobby signs, keyed by asset path.
 * All of it runs while the module loads: a loop draws every platform in three formats from one row
 * of the table, then single assignments add the signs. Glyphs are read from disk at that moment,
 * so a row naming a drawing that isn't there makes the import itself throw. The keys end in .png
 * or .svg, but each value is SVG text either way.
 */
import { brand, glyph, gold, ground, picture, text, white, type Pictures } from '../compose.ts';

/** Platforms by code, with the two colours of their pictures. */
const platforms: Record<string, [glyph: string, from: string, to: string]> = {
  AG: ['cards', '#a3242f', '#5a1420'],
  DT: ['dice', '#d98a1f', '#8a4f0c'],
  FY: ['bolt', '#3a4a8c', '#1e2750'],
  GGGAME: ['gamepad', '#1f8f8f', '#0f4a4f'],
  GGSLOT: ['clover', '#2f9e4f', '#14562b'],
  JF: ['coins', '#b9852b', '#6d4a12'],
  KY: ['cards', '#2c6aa0', '#163a5c'],
  OG: ['sail', '#b0432a', '#642012'],
  PS: ['cube', '#5b4fc9', '#2f2777'],
  PT: ['slot', '#2f6fde', '#1c3f86'],
  SB: ['ball', '#1f8f5a', '#0f4f38'],
  SEXY: ['crown', '#c9557f', '#7c2450'],
  SG: ['sun', '#d0642c', '#7d3212'],
  SPORT: ['football', '#1f8f5a', '#0f4f38'],
  VR: ['gamepad', '#7a56d6', '#40297f'],
  XJ: ['leaf', '#4c8a3a', '#244c1a'],
};

export const casino: Pictures = {};

// Each picture is a document of its own, so all of them can use the gradient id `ground` without
// clashing.
for (const [code, [name, from, to]] of Object.entries(platforms)) {
  // The lobby prints the code over the lower part.
  casino[`imgs/new-lobby/${code}.png`] = picture(88, 88,
    ground(from, to), '<rect width="88" height="88" rx="16" fill="url(#ground)"/>',
    '<circle cx="70" cy="14" r="40" fill="#fff" opacity=".08"/>',
    glyph(name, { x: 24, y: 11, size: 40, ink: white, accent: '#f6c56f', weight: 1.5 }));
  // The circles reach past the card, the larger one down to 54 + 112 = 166 of 128, so the clip
  // repeats the card's rounded outline to hold them in.
  casino[`imgs/real-per/${code}.png`] = picture(351, 128,
    ground(from, to), '<rect width="351" height="128" rx="12" fill="url(#ground)"/>',
    '<clipPath id="card"><rect width="351" height="128" rx="12"/></clipPath><g clip-path="url(#card)" fill="#fff">',
    '<circle cx="262" cy="54" r="112" opacity=".06"/><circle cx="262" cy="54" r="76" opacity=".07"/></g>',
    glyph(name, { x: 222, y: 14, size: 80, ink: white, accent: '#f6c56f', weight: 1.2 }));
  casino[`imgs/transfer-accounts/${code}.svg`] = picture(40, 40,
    ground(from, to), '<rect width="40" height="40" fill="url(#ground)"/>',
    glyph(name, { x: 9, y: 9, size: 22, ink: white, accent: '#f6c56f' }));
}

/**
 * SVG places text by its baseline, so the middle is lowered by 0.37 of the type size: height 26
 * and size 13 give 13 + 4.81 = 17.81.
 */
const label = (content: string, width: number, height: number, size: number) => picture(width, height,
  `<rect width="${width}" height="${height}" rx="${height / 2}" fill="${gold}"/>`,
  text(content, { x: width / 2, y: height / 2 + size * 0.37, size, color: white, weight: 500 }));

casino['imgs/new-lobby/will-open.png'] = label('即将开放', 76, 26, 13);
casino['imgs/real-per/AG_N.png'] = label('暂未开放', 108, 36, 17);
// With ink `none`, whatever the glyph paints in currentColor vanishes and just its accent parts
// show. The accent has to be given, since it would otherwise follow the ink and vanish too.
casino['imgs/new-lobby/gold.png'] = picture(20, 20, '<circle cx="10" cy="10" r="9" fill="#f3c66b"/><circle cx="10" cy="10" r="6.2" fill="#d9a441"/>', glyph('coin', { x: 2, y: 2, size: 16, ink: 'none', accent: white, weight: 2.2 }));
casino['imgs/new-lobby/kf.png'] = picture(20, 20, glyph('person-add', { size: 20 }));
// An ink without an accent recolours the accent parts as well, so this comes out in one colour.
casino['imgs/new-lobby/change-into.png'] = picture(18, 18, glyph('deposit', { size: 18, ink: brand, weight: 2 }));
casino['imgs/new-lobby/roll-out.png'] = picture(18, 18, glyph('withdraw', { size: 18, ink: brand, weight: 2 }));
