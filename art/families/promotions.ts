/*
 * Draws the home banners, the long promotion pages and the pictures that advertise the phone app,
 * as SVG text keyed by asset path. The long pages are stacked from helpers that return bare
 * fragments, and `picture` wraps the result. Nothing is laid out automatically: positions are
 * absolute, so a taller card or an added row means moving what comes below by hand. Later
 * fragments cover earlier ones.
 */
import { brand, gold, ground, ink, picture, scene, soft, strong, text, white, type Pictures } from '../compose.ts';

/**
 * The order gives the file number, starting at `banner_1`. The three colours become gradient stops
 * at 0, 0.5 and 1.
 */
const banners: [title: string, hint: string, scene: string, colors: [string, string, string]][] = [
  ['新人首充礼', '首次充值满额，即领礼金', 'gift', ['#5a1420', '#a3242f', '#d98a3a']],
  ['推荐有礼', '邀请好友，一起分享好运', 'envelope', ['#3a1c52', '#7a3f8f', '#e08f6a']],
  ['网银充值送', '充得快，送得多', 'card', ['#123a5e', '#1f6f96', '#67b7a4']],
  ['每分钟开奖', '热门彩种，好运随时到', 'balls', ['#5a1420', '#b4232c', '#e0663f']],
];

/** The long promotion pages share their top: title, hint and an illustration on red. */
function hero(title: string, hint: string, illustration: string): string {
  // Made for a page 390 wide. The illustration is centred by 85 + 110 = 195, and its height is 220
  // × 140 / 160 = 192.5, so it ends at 310.5. The pages put their first card at 304, over the
  // lower edge of this red area, which works only if the hero is painted first.
  return [
    '<linearGradient id="hero" x2="0" y2="1"><stop stop-color="#b4232c"/><stop offset=".5" stop-color="#d8323c"/><stop offset="1" stop-color="#ee7a4a"/></linearGradient>',
    '<rect width="390" height="330" fill="url(#hero)"/>',
    '<circle cx="330" cy="60" r="170" fill="#fff" opacity=".06"/><circle cx="330" cy="60" r="110" fill="#fff" opacity=".06"/>',
    text(title, { x: 195, y: 74, size: 38, color: white, weight: 700 }),
    text(hint, { x: 195, y: 106, size: 15, color: '#ffe9cf' }),
    scene(illustration, 85, 118, 220),
  ].join('');
}

function card(y: number, height: number, title: string, content: string): string {
  // `content` isn't moved by `y`; the caller gives it page coordinates of its own. A card at 304
  // with height 262 has its title at 340 and ends at 566, 16 above the next card at 582.
  return `<rect x="16" y="${y}" width="358" height="${height}" rx="14" fill="#fff"/>` + text(title, { x: 195, y: y + 36, size: 18, color: brand, weight: 700 }) + content;
}

/**
 * `y` is the centre of the first numbered circle, and rows follow every 68: 374, 442, 510.
 */
function steps(y: number, rows: [string, string][]): string {
  // The dashed line joins a circle to the next, from 23 to 45 below its centre. That leaves 6 free
  // at either end, as the radius is 17 and the next circle begins at 68 - 17 = 51. The last row
  // has no line.
  return rows.map(([title, hint], index) => {
    const top = y + index * 68;
    return `<circle cx="54" cy="${top}" r="17" fill="#fdf0f0"/>`
      + text(String(index + 1), { x: 54, y: top + 6, size: 17, color: brand, weight: 700 })
      + (index < rows.length - 1 ? `<path d="M54 ${top + 23}v22" stroke="#f3c6c8" stroke-width="2" stroke-dasharray="3 4"/>` : '')
      + text(title, { x: 86, y: top - 1, size: 16, color: strong, weight: 500, anchor: 'start' })
      + text(hint, { x: 86, y: top + 20, size: 13, color: soft, anchor: 'start' });
  }).join('');
}

function lines(y: number, rows: string[]): string {
  // SVG text doesn't wrap, so each string must fit on one line. `y` is the baseline of the first.
  return rows.map((row, index) => text(row, { x: 36, y: y + index * 28, size: 14, color: ink, anchor: 'start' })).join('');
}

export const promotions: Pictures = {};

banners.forEach(([title, hint, illustration, colors], index) => {
  // Text stays on the left and the illustration on the right: it starts at 207, ends at 343 of 351
  // and is 119 high.
  promotions[`imgs/home/banner_${index + 1}.png`] = picture(351, 148,
    ground(...colors), '<rect width="351" height="148" fill="url(#ground)"/>',
    '<circle cx="292" cy="30" r="120" fill="#fff" opacity=".05"/><circle cx="292" cy="30" r="78" fill="#fff" opacity=".06"/>',
    text(title, { x: 22, y: 62, size: 25, color: white, weight: 700, anchor: 'start' }),
    text(hint, { x: 22, y: 88, size: 13, color: '#ffeeda', anchor: 'start' }),
    scene(illustration, 207, 12, 136));
});

// Three lines from 656 end at 712, which leaves room for the closing hint at 752 inside a card
// that ends at 776.
promotions['imgs/banner-detail/groom_bg.png'] = picture(390, 800,
  '<rect width="390" height="800" fill="#fbe9e4"/>',
  hero('推荐有礼', '邀请好友，一起分享好运', 'envelope'),
  card(304, 262, '三步拿礼金', steps(374, [
    ['分享推广链接', '在开户中心生成自己的链接'],
    ['好友注册并充值', '好友通过您的链接注册，完成充值'],
    ['礼金到账', '达到活动条件后，礼金进入余额'],
  ])),
  card(582, 194, '温馨提示', lines(656, [
    '· 奖励条件和金额以平台公告为准',
    '· 同一姓名、银行卡或设备只计一位好友',
    '· 奖励到账后，可在账变记录里查到',
  ]) + text('点右上角查看活动规则', { x: 195, y: 752, size: 13, color: gold })));

// `lines` starts its text at 36, and the shift of -12 brings it to 24, level with the dividing
// line. Long rules are split by hand; the leading spaces of the second half survive because `text`
// sets `xml:space` to preserve.
promotions['imgs/banner-detail/rule.png'] = picture(342, 410,
  '<rect width="342" height="410" rx="14" fill="#fff"/>',
  text('活动规则', { x: 171, y: 46, size: 20, color: brand, weight: 700 }),
  `<g transform="translate(-12 0)">${lines(90, [
    '1. 好友须通过您的推广链接注册。',
    '2. 奖励条件和金额以平台公告为准。',
    '3. 奖励直接派发到您的平台账户。',
    '4. 同一姓名、银行卡、设备或网络地址，',
    '    只计为一位好友。',
    '5. 自己推荐自己、批量注册等行为，',
    '    不计入活动。',
    '6. 平台保留对活动的最终解释权。',
  ])}</g>`,
  '<path d="M24 336h294" stroke="#ebedf0"/>',
  text('如有疑问，请联系在线客服', { x: 171, y: 374, size: 13, color: '#8f959e' }));

// The second card holds four lines, the last at 656 + 3 × 28 = 740, and ends at 768.
promotions['imgs/banner-detail/recharge_bg.png'] = picture(390, 844,
  '<rect width="390" height="844" fill="#fbe9e4"/>',
  hero('网银充值送', '充得快，送得多', 'card'),
  card(304, 262, '参加方法', steps(374, [
    ['选择网银充值', '个人中心，充值，支付类型'],
    ['完成付款', '按页面提示付款，金额保持一致'],
    ['礼金一起到账', '充值到账时，赠送金额同时入账'],
  ])),
  card(582, 186, '活动说明', lines(656, [
    '· 赠送比例以充值页面显示为准',
    '· 赠送金额与充值一起进入余额',
    '· 到账后，可在账变记录里查到',
    '· 平台保留对活动的最终解释权',
  ])));

promotions['imgs/home/top_bg.jpg'] = picture(390, 420,
  ground('#a3242f', '#d8323c', '#ee7a4a'), '<rect width="390" height="420" fill="url(#ground)"/>',
  '<circle cx="195" cy="268" r="180" fill="#fff" opacity=".06"/><circle cx="195" cy="268" r="124" fill="#fff" opacity=".07"/>',
  text('手机客户端', { x: 195, y: 70, size: 32, color: white, weight: 700 }),
  text('更快、更稳、更安全', { x: 195, y: 102, size: 15, color: '#ffe9cf' }),
  scene('phone', 50, 126, 290));

// The lower edge bulges by half of 34, to 132 + 17 = 149, just within the height of 150.
promotions['imgs/home/ad_bg_1.png'] = picture(300, 150,
  ground('#a3242f', '#d8323c', '#ee7a4a'), '<path d="M0 16A16 16 0 0 1 16 0h268a16 16 0 0 1 16 16v116q-150 34-300 0z" fill="url(#ground)"/>',
  '<circle cx="240" cy="20" r="86" fill="#fff" opacity=".06"/>',
  text('下载手机客户端', { x: 150, y: 66, size: 25, color: white, weight: 700 }),
  text('开奖提醒，一步不慢', { x: 150, y: 96, size: 14, color: '#ffe9cf' }));

// Has no ground, so the surroundings show through. At width 250 the scene is 218.75 high and fits
// into 220.
promotions['imgs/home/ad_bg_2.png'] = picture(300, 220, scene('phone', 25, 0, 250));
