/**
 * Renders the drawings of `art/` into `src/assets/`.
 * `art/imgs/login/logo.png.svg` becomes `src/assets/imgs/login/logo.png`; families of pictures come from the tables of `art/families`.
 * Chinese text needs the font "Noto Sans CJK SC" on the machine that runs this.
 */
import { globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { casino } from '../art/families/casino.ts';
import { games } from '../art/families/games.ts';
import { lotteries } from '../art/families/lotteries.ts';
import { menus } from '../art/families/menus.ts';
import { money } from '../art/families/money.ts';
import { orders } from '../art/families/orders.ts';

const art = join(import.meta.dirname, '../art');
const assets = join(import.meta.dirname, '../src/assets');

const pictures = { ...menus, ...lotteries, ...games, ...orders, ...money, ...casino };
for (const file of globSync('{icon,imgs}/**/*.svg', { cwd: art })) pictures[file.replace(/\.svg$/, '')] = readFileSync(join(art, file), 'utf8');

for (const [path, svg] of Object.entries(pictures)) {
  const target = join(assets, path);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, await render(path, svg));
}

/** Small pictures are sharp on every phone, large ones stay light. */
async function render(path: string, svg: string): Promise<Buffer | string> {
  if (path.endsWith('.svg')) return svg;
  const { width } = await sharp(Buffer.from(svg)).metadata();
  const image = sharp(Buffer.from(svg), { density: 72 * (width > 200 ? 2 : 3) });
  return path.endsWith('.jpg')
    ? image.flatten({ background: '#fff' }).jpeg({ quality: 78, mozjpeg: true }).toBuffer()
    : image.png({ palette: true, quality: 100, effort: 10 }).toBuffer();
}
