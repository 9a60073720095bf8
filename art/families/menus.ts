/*
 * Draws the icons for the profile, settings, home, discover and mail screens and collects them in
 * one map by asset path. Each kind has a table whose keys become file names and a loop that turns
 * its rows into SVG text when the module loads. Several tables write to the same folder, so a key
 * used twice there would silently keep just the later picture. Adding an icon mostly means adding
 * a row, and the glyph it names must exist on disk or the import throws.
 */
import { brand, glyph, glyphTile, gold, ink, picture, soft, strong, text, white, type Pictures } from '../compose.ts';

/** The small red sign that tells apart entries which show the same thing of somebody or some time else. */
const badges = {
  team: '<circle cx="18.2" cy="15.6" r="2.3"/><path d="M13.6 22.6c.2-2.7 2-4.1 4.6-4.1s4.4 1.4 4.6 4.1z"/>',
  day: `<circle cx="18.2" cy="18.2" r="2.5"/><path stroke="${brand}" stroke-width="1.4" d="M18.2 13.5v.2M18.2 22.7v.2M13.5 18.2h.2M22.7 18.2h.2M14.9 14.9l.1.1M21.4 21.4l.1.1M14.9 21.5l.1-.1M21.4 15l.1-.1"/>`,
  month: '<path d="M18.6 13.2a5 5 0 1 0 4.3 7.2 4.6 4.6 0 0 1-4.3-7.2z"/>',
  hour: '<circle cx="18.2" cy="18.2" r="4.8"/><path stroke="#fff" fill="none" stroke-width="1.4" d="M18.2 15.8v2.6l1.7 1"/>',
  back: '<circle cx="18.2" cy="18.2" r="4.8"/><path stroke="#fff" fill="none" stroke-width="1.3" d="M16 17.4h3.1a1.5 1.5 0 0 1 0 3h-1.6M17.3 15.9l-1.5 1.5 1.5 1.5"/>',
  prize: `<path stroke="${brand}" d="m18.2 13.6 1.45 3 3.25.45-2.35 2.3.55 3.25-2.9-1.55-2.9 1.55.55-3.25-2.35-2.3 3.25-.45z"/>`,
};

/**
 * Rows that share a glyph are told apart by the badge alone: `order_report` is plain `bars`,
 * `team_report` is `bars` with `team`. A new row needs a pair that isn't taken yet.
 */
const profileMenu: Record<string, [glyph: string, badge?: keyof typeof badges]> = {
  order_hist: ['records'],
  add_order_hist: ['chase'],
  order_report: ['bars'],
  order_cty_report: ['pie'],
  dw_hist: ['inout'],
  cash_hist: ['ledger'],
  rebate_hist: ['percent'],
  sin_report: ['casino-report'],
  sin_cash: ['casino-ledger'],
  coin_order_list: ['coin'],
  agent: ['tree'],
  account: ['person-add'],
  team_report: ['bars', 'team'],
  member: ['people'],
  team_cash_hist: ['ledger', 'team'],
  team_order_hist: ['records', 'team'],
  team_add_order_hist: ['chase', 'team'],
  team_dw_hist: ['inout', 'team'],
  team_sin_report: ['casino-report', 'team'],
  team_sin_cash: ['casino-ledger', 'team'],
  salary: ['banknote'],
  dividend: ['coins'],
  dailyDividend: ['coins', 'day'],
  return_dividend: ['banknote', 'prize'],
  time_dividend: ['banknote', 'hour'],
  draw_dividend: ['banknote', 'back'],
  moon_dividend: ['coins', 'month'],
};

function menuIcon(name: string, badge?: keyof typeof badges): string {
  // No ink is passed, so the glyph keeps its brand-coloured accents.
  if (!badge) return picture(32, 32, glyph(name, { size: 32, weight: 1.5 }));
  // The mask's unfilled circle is black and cuts a hole in the glyph, leaving a gap round the
  // badge. Passing `ink`, though it is the default, turns the glyph's red accents dark too, so the
  // badge is the only red. The stroke is 1.68 because it shrinks with the size: 28.5 × 1.68 ≈ 47.9
  // matches the plain icon's 32 × 1.5 = 48. Badges are drawn on a grid of 24, hence the scale of
  // 4/3 to 32.
  return picture(32, 32,
    '<mask id="free"><rect width="32" height="32" fill="#fff"/><circle cx="24.4" cy="24" r="9.2"/></mask>',
    `<g mask="url(#free)">${glyph(name, { x: -0.5, y: -0.5, size: 28.5, weight: 1.68, ink })}</g>`,
    `<g transform="scale(${4 / 3})" fill="${brand}" stroke-linecap="round" stroke-linejoin="round">${badges[badge]}</g>`);
}

/**
 * File name to glyph name; the two often differ.
 */
const settings: Record<string, string> = {
  lock: 'lock',
  money: 'lock-cash',
  security: 'shield',
  card: 'id-card',
  cardTwo: 'bank-cards',
  music: 'music',
  fast: 'bolt',
  'auto-login': 'login-auto',
  'line-switch': 'route',
  GA: 'phone-code',
  cloud: 'cloud-up',
  heart: 'heart',
};

const homeSections: Record<string, [title: string, glyph: string, color: string]> = {
  sec_str: ['购彩大厅', 'balls', brand],
  sec_cas: ['真人娱乐', 'cards', '#7a56d6'],
  sec_video: ['电子游艺', 'gamepad', '#2f6fde'],
  sec_sport: ['体育竞技', 'football', '#1f8f5a'],
};

const homeShortcuts: Record<string, [glyph: string, color: string]> = {
  cz: ['deposit', brand],
  tx: ['withdraw', gold],
  tzjl: ['records', '#2f6fde'],
  zxkf: ['headset', '#1f8f5a'],
};

const discover: Record<string, [title: string, hint: string, glyph: string, color: string, pale: string]> = {
  yhhd: ['优惠活动', '回馈新老客户', 'gift', brand, '#fdf0f0'],
  kjgg: ['开奖公告', '掌握最新情报', 'megaphone', gold, '#fbf4e6'],
  xyxh: ['幸运选号', '敬请您的期待', 'wand', '#7a56d6', '#f4f0fc'],
};

/**
 * A row without a colour stands for the normal look, dark on a light page.
 */
const purse: Record<string, [title: string, glyph: string, color?: string]> = {
  // Stands on the brand's red.
  deposit: ['充值', 'deposit', white],
  transfer: ['转账', 'transfer'],
  withdraw: ['提现', 'withdraw'],
};

const mail: Record<string, [glyph: string, color: string, pale: string]> = {
  agent: ['crown', gold, '#fbf4e6'],
  junior: ['people', '#2f6fde', '#eaf1fd'],
  cs: ['headset', '#1f8f5a', '#e9f5ef'],
};

/**
 * Shared by all the loops and assignments below, which each add their own keys.
 */
export const menus: Pictures = {};

for (const [key, [name, badge]] of Object.entries(profileMenu)) menus[`imgs/profile/${key}.png`] = menuIcon(name, badge);

// The glyph's own svg element is the whole document here, with no `picture` round it.
for (const [key, name] of Object.entries(settings)) menus[`imgs/settings/${key}.svg`] = glyph(name, { size: 24 });

// The tile is 48 wide and starts at 18, which leaves 18 on the right of 84 as well. The title is
// centred below it at 42.
for (const [key, [title, name, color]] of Object.entries(homeSections))
  menus[`imgs/home/${key}.png`] = picture(84, 80, glyphTile(name, color, 18, 2), text(title, { x: 42, y: 72, size: 13, color: strong }));

// The tile fills the whole picture, and no title is drawn.
for (const [key, [name, color]] of Object.entries(homeShortcuts)) menus[`imgs/home/${key}.png`] = picture(48, 48, glyphTile(name, color));

// `pale` is the card behind, `color` the tile on it. The tile is centred by 32 + 48 + 32 = 112.
for (const [key, [title, hint, name, color, pale]] of Object.entries(discover))
  menus[`imgs/discover/${key}.png`] = picture(112, 128,
    `<rect width="112" height="128" rx="12" fill="${pale}"/>`,
    glyphTile(name, color, 32, 16),
    text(title, { x: 56, y: 89, size: 15, color: strong, weight: 700 }),
    text(hint, { x: 56, y: 109, size: 11, color: soft }));

// Without a colour the spread adds nothing, so `glyph` falls back to its own ink and red accents.
// With one, the accent is set as well, or it would take the ink's white and the drawing would lose
// its second colour. The title starts at 52, 10 after the glyph's end at 16 + 26 = 42.
for (const [key, [title, name, color]] of Object.entries(purse))
  menus[`imgs/profile/${key}.png`] = picture(112, 48,
    glyph(name, { x: 16, y: 11, size: 26, ...(color && { ink: color, accent: '#f6c56f' }) }),
    text(title, { x: 52, y: 30, size: 16, color: color ?? strong, weight: 500, anchor: 'start' }));

// The colour goes in as ink alone, so the accents follow it and the drawing has a single colour.
for (const [key, [name, color, pale]] of Object.entries(mail))
  menus[`imgs/mail/${key}.svg`] = picture(40, 40, `<circle cx="20" cy="20" r="20" fill="${pale}"/>`, glyph(name, { x: 9, y: 9, size: 22, ink: color }));

menus['imgs/mail/write_mes.svg'] = picture(48, 48, `<circle cx="24" cy="24" r="24" fill="${brand}"/>`, glyph('pen', { x: 12, y: 12, size: 24, ink: white }));
// White lines with no ground of their own, so they show only on a darker surface.
menus['imgs/profile/ico_mail.png'] = picture(24, 24, glyph('envelope', { size: 24, ink: white }));
menus['imgs/profile/ico_set.png'] = picture(24, 24, glyph('gear', { size: 24, ink: white }));
