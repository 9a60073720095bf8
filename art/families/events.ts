/*
 * Draws the pictures of the red packet and of the check-in and draw events as SVG text, keyed by
 * asset path. Small helpers build the parts that recur, and one object literal puts them together
 * when the module loads. Within a picture the pieces are painted in the order of the arguments, so
 * moving one changes what covers what. A .jpg or .png in a key has no effect on the value, which
 * is SVG markup.
 */
import { brand, picture, scene, soft, text, white, type Pictures } from '../compose.ts';

/**
 * Half the height as corner radius makes the ends full half circles. The 5.5 added to the middle
 * sets the baseline for type of size 15 and has to change with it: height 48 gives 29.5.
 */
const pill = (width: number, height: number, content: string, fill: string, color: string) =>
  picture(width, height, `<rect width="${width}" height="${height}" rx="${height / 2}" fill="${fill}"/>`, text(content, { x: width / 2, y: height / 2 + 5.5, size: 15, color, weight: 500 }));

/**
 * Runs from top to bottom. It only defines the gradient, so a picture that fills with
 * `url(#paper)` must include this string itself.
 */
const packet = '<linearGradient id="paper" x2="0" y2="1"><stop stop-color="#e5484f"/><stop offset="1" stop-color="#c92b35"/></linearGradient>';
/**
 * `y` is the centre of the disc, and the label's baseline lies 13 below it to suit size 36. The x
 * of 135 is half the packet's width of 270, so the seal fits no other width without a change.
 */
const seal = (y: number, label: string) =>
  `<circle cx="135" cy="${y}" r="43" fill="#dc9f3c"/><circle cx="135" cy="${y}" r="38" fill="#f6c968"/>` + text(label, { x: 135, y: y + 13, size: 36, color: '#9a5f14', weight: 700 });

/**
 * The closed flap's curve has its control point 78 below the edge and so dips by half of that, to
 * 196 + 39 = 235, which is why the seal is centred at 234. In the opened packet the order is back,
 * sheet, front: the sheet goes down to 308, but the front pocket covers it from a curve that is
 * lowest at 190 + 46 = 236. Anything meant to be read on the sheet has to stay above that curve.
 */
export const events: Pictures = {
  'imgs/red-packet/closed.png': picture(270, 360, packet,
    '<rect width="270" height="360" rx="18" fill="url(#paper)"/>',
    '<path d="M0 18A18 18 0 0 1 18 0h234a18 18 0 0 1 18 18v178q-135 78-270 0z" fill="#d8323c"/><path d="M0 196q135 78 270 0" fill="none" stroke="#b4232c" stroke-width="2" opacity=".6"/>',
    text('恭喜发财', { x: 135, y: 82, size: 30, color: '#fdebc8', weight: 700 }),
    text('好运连连，大吉大利', { x: 135, y: 116, size: 15, color: '#fbd9b0' }),
    seal(234, '开'),
    text('点一下，拆红包', { x: 135, y: 322, size: 14, color: '#fbd9b0' })),
  // The result is printed on the white sheet.
  'imgs/red-packet/opened.png': picture(270, 360, packet,
    '<rect y="120" width="270" height="240" rx="18" fill="#a81f29"/>',
    '<rect x="18" y="8" width="234" height="300" rx="12" fill="#fffaf0"/><rect x="26" y="16" width="218" height="284" rx="8" fill="none" stroke="#f3d9a4" stroke-width="1.5"/>',
    '<path d="M0 190q135 92 270 0v152a18 18 0 0 1-18 18H18a18 18 0 0 1-18-18z" fill="url(#paper)"/><path d="M0 190q135 92 270 0" fill="none" stroke="#f6c968" stroke-width="3"/>',
    text('大吉大利', { x: 135, y: 312, size: 22, color: '#fdebc8', weight: 700 })),
  'imgs/red-packet/no_prize.png': picture(180, 130,
    `<g opacity=".55">${scene('envelope', 40, 0, 100)}</g>`,
    text('这次没有中奖，再接再厉', { x: 90, y: 116, size: 14, color: soft })),
  'imgs/red-packet/close.png': picture(36, 36,
    '<circle cx="18" cy="18" r="17" fill="none" stroke="#fff" stroke-width="1.6"/><path d="m12.5 12.5 11 11M23.5 12.5l-11 11" stroke="#fff" stroke-width="2" stroke-linecap="round"/>'),
  'imgs/red-packet/rule.png': pill(96, 34, '活动规则', '#b4232c', '#fdebc8'),
  'imgs/red-packet/rule_on.png': pill(96, 34, '活动规则', '#f6c968', '#8a5a14'),

  'imgs/event/received.png': picture(50, 50,
    '<clipPath id="card"><path d="M12 0h38v50H0V12A12 12 0 0 1 12 0z"/></clipPath><g clip-path="url(#card)"><path d="M0 50V18L18 0h32z" fill="#1f8f5a"/></g>',
    `<g transform="rotate(-45 21 21)">${text('已领取', { x: 21, y: 22.5, size: 12, color: white, weight: 500 })}</g>`),
  'imgs/event/sign_bg.jpg': picture(390, 844,
    '<linearGradient id="ground" x2="0" y2="1"><stop stop-color="#c92b35"/><stop offset=".45" stop-color="#e5604c"/><stop offset="1" stop-color="#f7c795"/></linearGradient><rect width="390" height="844" fill="url(#ground)"/>',
    '<g fill="#fff" opacity=".06"><circle cx="195" cy="110" r="300"/><circle cx="195" cy="110" r="210"/><circle cx="195" cy="110" r="120"/></g>',
    text('每日签到', { x: 195, y: 62, size: 30, color: white, weight: 700 }),
    scene('gift', 120, 76, 150)),
  'imgs/event/checkin_done.png': pill(156, 48, '今日已签到', '#e9f5ef', '#1f8f5a'),
  'imgs/event/checkin_on.png': pill(156, 48, '立即签到', brand, white),
  'imgs/event/checkin_off.png': pill(156, 48, '还不能签到', '#e4e7ec', '#8f959e'),
  'imgs/event/draw_on.png': pill(156, 48, '立即抽奖', '#b9852b', white),
  'imgs/event/draw_off.png': pill(156, 48, '还不能抽奖', '#e4e7ec', '#8f959e'),
};
