/**
 * Renders the drawings of `art/` into `src/assets/`.
 * `art/imgs/login/logo.png.svg` becomes `src/assets/imgs/login/logo.png`; families of pictures come from the tables in `art/families`.
 * Chinese text needs the font "Noto Sans CJK SC" on the machine that runs this.
 */
import { globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { Pictures } from '../art/compose.ts';
import { casino } from '../art/families/casino.ts';
import { events } from '../art/families/events.ts';
import { games } from '../art/families/games.ts';
import { lotteries } from '../art/families/lotteries.ts';
import { menus } from '../art/families/menus.ts';
import { money } from '../art/families/money.ts';
import { orders } from '../art/families/orders.ts';
import { promotions } from '../art/families/promotions.ts';
import { waiting } from '../art/waiting.ts';

const art = join(import.meta.dirname, '../art');
const assets = join(import.meta.dirname, '../src/assets');

/**
 * The key is the path below `art/` without its last `.svg`, so what remains names the output
 * format. A name such as `a.svg.svg` keeps one `.svg` and is copied as text instead of being
 * rendered.
 */
const single: Pictures = Object.fromEntries(
  globSync('{icon,imgs}/**/*.svg', { cwd: art }).map((file) => [file.replace(/\.svg$/, ''), readFileSync(join(art, file), 'utf8')]),
);

// Where two sources have the same path, the later spread wins, so a family's picture replaces a
// single drawing. Rendering is awaited one picture at a time, and a drawing that fails ends the
// run with the earlier files already written.
for (const [path, svg] of Object.entries({
  ...single,
  ...menus,
  ...lotteries,
  ...games,
  ...orders,
  ...money,
  ...casino,
  ...events,
  ...promotions,
}))
  save(path, path.endsWith('.svg') ? svg : await render(path, svg));

save('imgs/order/loading.gif', await animate(waiting));

function save(path: string, content: string | Buffer): void {
  const target = join(assets, path);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, content);
}

/** Small pictures are sharp on every phone, large ones stay light. */
async function render(path: string, svg: string): Promise<Buffer> {
  const { width } = await sharp(Buffer.from(svg)).metadata();
  // At a density of 72 an SVG comes out at its own size. One 200 wide is therefore drawn three
  // times as large, 600 pixels, while one 201 wide is only doubled, to 402. JPEG has no
  // transparency, hence the white ground below.
  const image = sharp(Buffer.from(svg), { density: 72 * (width > 200 ? 2 : 3) });
  return path.endsWith('.jpg')
    ? image.flatten({ background: '#fff' }).jpeg({ quality: 78, mozjpeg: true }).toBuffer()
    : image.png({ palette: true, quality: 100, dither: 0, effort: 10 }).toBuffer();
}

async function animate({ frames, delay }: typeof waiting): Promise<Buffer> {
  const images = await Promise.all(frames.map((svg) => sharp(Buffer.from(svg), { density: 144 }).png().toBuffer()));
  // Joins the frames as pages of one animation. The GIF takes a delay for each page, so the single
  // value is repeated, and `loop: 0` means without end.
  return sharp(images, { join: { animated: true } })
    .gif({ delay: frames.map(() => delay), loop: 0, dither: 0, effort: 10 })
    .toBuffer();
}
