import { createHash, randomInt } from 'node:crypto';
import LZString from 'lz-string';
import type { World } from '../world.ts';
import { Content, refuse, text, type Call, type Routes } from './call.ts';

export const captcha: Routes = { 'GET app/captcha': { anyone: draw } };

/** Accepted with every picture, so that nobody has to read one on a developer's machine. */
export const EASY_CAPTCHA = '0000';

/** The texts of the pictures by the device identifier that asked for them. */
export const captchas = () => new Map<string, string>();

/** Without signs that look alike. */
const signs = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
const inks = ['#a61c28', '#1f5fa8', '#23774a', '#7a4a12', '#5b3a91'];

function draw({ world, query }: Call): Content {
  const deviceID = query.get('deviceID') || refuse('参数错误！');
  const text = Array.from({ length: 4 }, () => pick(signs)).join('');
  world.state(captchas).set(deviceID, text);
  return new Content('image/svg+xml', picture(text));
}

function picture(text: string): string {
  const letters = [...text].map((sign, index) => {
    const [x, y] = [18 + index * 26, 30 + randomInt(-3, 4)];
    return `<text x="${x}" y="${y}" fill="${pick(inks)}" transform="rotate(${randomInt(-24, 25)} ${x} ${y - 8})">${sign}</text>`;
  });
  const lines = Array.from({ length: 5 }, () => {
    const [from, over, to] = [randomInt(44), randomInt(44), randomInt(44)];
    return `<path d="M0 ${from}Q${randomInt(30, 90)} ${over} 120 ${to}" stroke="${pick(inks)}" opacity=".45" fill="none"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="44" viewBox="0 0 120 44"><rect width="120" height="44" fill="#f6f1ea"/>
<g font-family="Georgia,serif" font-size="28" font-weight="700" text-anchor="middle">${letters.join('')}</g>${lines.join('')}</svg>`;
}

function pick<Item>(from: ArrayLike<Item>): Item {
  return from[randomInt(from.length)];
}

/** Refuses a login whose captcha isn't the one in the picture, or whose proof doesn't belong to captcha and device. */
export function checkCaptcha(world: World, login: unknown): void {
  const typed = text(login, 'captcha', '').toLowerCase();
  const deviceID = text(login, 'deviceID');
  if (!typed) refuse('请输入验证码！');
  if (typed !== EASY_CAPTCHA && typed !== world.state(captchas).get(deviceID)?.toLowerCase()) refuse('验证码错误！');
  if (text(login, 'randtx') !== proof(typed, deviceID)) refuse('验证码校验失败！');
}

/** Characters of the device identifier that go into the proof twice. */
const PROOF_COUNT = 4;

function proof(captcha: string, deviceID: string): string {
  const device = deviceID + deviceID.slice(0, PROOF_COUNT) + deviceID + deviceID.slice(-PROOF_COUNT);
  const digest = createHash('md5').update(captcha + LZString.compressToBase64(device));
  return LZString.compressToBase64(digest.digest('hex'));
}
