/*
 * Draws round signs for banks and wallets and square ones for the ways to pay, as SVG text keyed
 * by asset path. Two tables feed two loops that run when the module loads, and each glyph named
 * there is read from disk at that time. One more small sign is added by hand at the end.
 */
import { brand, glyph, glyphTile, gold, picture, white, type Pictures } from '../compose.ts';

/**
 * Colour first, glyph second, the other way round than in `payTypes`. Both are strings, so the
 * compiler doesn't notice a swap; the glyph's colour would then be looked up as a file name.
 */
const banks: Record<string, [color: string, glyph: string]> = {
  CCB: ['#2655be', 'bridge'], ECITIC: ['#dd3f3a', 'shield'], BCCB: ['#d13630', 'bank'], BOC: ['#ae202c', 'coins'],
  HXB: ['#c12e29', 'mountain'], ICBC: ['#cc2f21', 'safe'], PINGAN: ['#d07f57', 'sun'], PSBC: ['#438947', 'envelope'],
  SPDB: ['#313599', 'sail'], SDB: ['#3b7fc5', 'key'], BEA: ['#cb3a40', 'sun'], BOCOM: ['#4347a2', 'route'],
  BHB: ['#5a8f6f', 'sail'], HSBANK: ['#cc564c', 'mountain'], NBB: ['#d38a22', 'bridge'], BOS: ['#c99b17', 'bank'],
  CEBBANK: ['#7c4796', 'sun'], CGB: ['#d02d2d', 'key'], CIB: ['#274d8d', 'mountain'], CMBC: ['#cf3732', 'leaf'],
  CMBCS: ['#5370bb', 'shield'], ABC: ['#438bad', 'leaf'], RCB: ['#5b8829', 'leaf'], BOG: ['#2b7a78', 'bank'],
  USDT: ['#0f9d74', 'coin'], BTC: ['#e09a0c', 'coin'], LTC: ['#8c8b8b', 'coin'], BCB: ['#327ffa', 'coins'],
  ETH: ['#3c7697', 'coin'], USDTERC: ['#308d71', 'coin'], DC: ['#4766c0', 'coin'], ETC: ['#5fae5f', 'coin'],
  BCH: ['#35a534', 'coin'], ECNY: ['#bd2337', 'phone-pay'], OKPAY: ['#149eb5', 'wallet'], TOPAY: ['#9d8353', 'wallet'],
  HH5PAY: ['#1287ad', 'phone-pay'], KBPAY: ['#b98f08', 'wallet'], GOPAY: ['#0e3d71', 'wallet'], MBPAY: ['#378a26', 'phone-pay'],
  ALIPAY: ['#0980fc', 'qr'],
};

const payTypes: Record<string, [glyph: string, color: string]> = {
  bank: ['bank', brand],
  card: ['bank-cards', '#2f6fde'],
  transfer: ['transfer', gold],
  qr: ['qr', '#1f8f5a'],
  h5: ['phone-pay', '#2f9ad6'],
  wallet: ['wallet', '#7a56d6'],
  coin: ['coin', '#0f9d74'],
};

export const money: Pictures = {};

// The code follows `SQ_` in the file name. The glyph is centred by 9 + 26 + 9 = 44 and drawn
// wholly in the row's colour.
for (const [code, [color, name]] of Object.entries(banks))
  money[`imgs/bank/SQ_${code}.png`] = picture(44, 44, '<circle cx="22" cy="22" r="22" fill="#fff"/>', glyph(name, { x: 9, y: 9, size: 26, ink: color }));

for (const [id, [name, color]] of Object.entries(payTypes)) money[`imgs/pay-type/${id}.png`] = picture(48, 48, glyphTile(name, color));

// At size 9 strokes shrink strongly, so the weight is raised from the usual 1.7 to 2.4.
money['imgs/pay-type/sign.png'] = picture(16, 16, `<circle cx="8" cy="8" r="8" fill="${gold}"/>`, glyph('pen', { x: 3.5, y: 3.5, size: 9, ink: white, weight: 2.4 }));
