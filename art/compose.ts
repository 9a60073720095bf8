import { readFileSync } from 'node:fs';

/** Path under `src/assets` to the drawing that stands there. */
export type Pictures = Record<string, string>;

export const ink = '#434a54';
export const strong = '#1f2329';
export const soft = '#646a73';
export const brand = '#d8323c';
export const gold = '#b9852b';
export const white = '#fff';

interface Look {
  x?: number;
  y?: number;
  size: number;
  ink?: string;
  accent?: string;
  weight?: number;
}

/** A drawing of `art/glyphs` in a size and two colours of its own. */
export function glyph(name: string, look: Look): string {
  const { x = 0, y = 0, size, weight = 1.7 } = look;
  const main = look.ink ?? ink;
  return readFileSync(new URL(`glyphs/${name}.svg`, import.meta.url), 'utf8')
    .replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" `)
    .replace('stroke-width="1.7"', `stroke-width="${weight}"`)
    .replaceAll(brand, look.accent ?? (look.ink ? main : brand))
    .replaceAll('currentColor', main);
}

/** A full-colour illustration of `art/scenes`, 160 by 140 at its own size. */
export function scene(name: string, x: number, y: number, width: number): string {
  return readFileSync(new URL(`scenes/${name}.svg`, import.meta.url), 'utf8').replace('<svg ', `<svg x="${x}" y="${y}" width="${width}" height="${(width * 140) / 160}" `);
}

export function picture(width: number, height: number, ...content: string[]): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content.join('')}</svg>`;
}

interface Type {
  x: number;
  y: number;
  size: number;
  color: string;
  weight?: number;
  anchor?: 'start' | 'middle' | 'end';
}

export function text(content: string, { x, y, size, color, weight = 400, anchor = 'middle' }: Type): string {
  return `<text xml:space="preserve" x="${x}" y="${y}" font-family="Noto Sans CJK SC" font-size="${size}" font-weight="${weight}" fill="${color}" text-anchor="${anchor}">${content}</text>`;
}

/** A slanting run of colours, to be used as `url(#ground)`. */
export function ground(...colors: string[]): string {
  const stops = colors.map((color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`);
  return `<linearGradient id="ground" x2="1" y2=".7">${stops.join('')}</linearGradient>`;
}

/** The round-cornered square on which the app shows what can be opened. */
export function tile(color: string, content: string, x = 0, y = 0): string {
  return `<svg x="${x}" y="${y}" width="48" height="48"><rect width="48" height="48" rx="16" fill="${color}"/>${content}</svg>`;
}

export function glyphTile(name: string, color: string, x = 0, y = 0): string {
  return tile(color, glyph(name, { x: 10, y: 10, size: 28, ink: white }), x, y);
}
