/*
 * Draws a square tile for each lottery group and for each lottery with a sign of its own. A table
 * row holds a group's colour, glyph and signs, and loops at module load turn the rows into SVG
 * text keyed by asset path. Lotteries take colour and glyph from their group and differ from it
 * just by the sign.
 */
import { glyph, picture, text, tile, white, type Pictures } from '../compose.ts';

interface Family {
  /**
   * Printed on the group's own tile; the lotteries below bring their own.
   */
  sign: string;
  color: string;
  glyph: string;
  /** Sign of each lottery that has a picture of its own. */
  lotteries: Record<string, string>;
}

/** By lottery group; the group's own picture serves every lottery that isn't listed. */
const families: Record<string, Family> = {
  ssc: { sign: '时', color: '#e2574c', glyph: 'balls', lotteries: { cqssc: '渝', xjssc: '新', tjssc: '津' } },
  gpssc: { sign: '分', color: '#d24a7a', glyph: 'bolt', lotteries: { ffssc: '壹', sfssc: '叁', wfssc: '伍' } },
  gpoffic: { sign: '频', color: '#b9573c', glyph: 'megaphone', lotteries: { jsffc: '极', hnffc: '河' } },
  dp3d: { sign: '3D', color: '#5a78d6', glyph: 'cube', lotteries: { fc3d: '福', pl3: '排' } },
  k3: { sign: '三', color: '#3b82c4', glyph: 'dice', lotteries: { jsk3: '苏', ahk3: '皖', gxk3: '桂', hbk3: '鄂' } },
  klsf: { sign: '十', color: '#c8963e', glyph: 'clover', lotteries: { gdklsf: '粤', cqklsf: '渝', hnklsf: '湘' } },
  pcdd: { sign: '蛋', color: '#4a9aa8', glyph: 'ball', lotteries: { xy28: '幸', jnd28: '加' } },
  pk10: { sign: '赛', color: '#e08b2d', glyph: 'car', lotteries: { bjpk10: '京', jspk10: '极', xyft: '艇' } },
  pk6: { sign: '车', color: '#7d8a2e', glyph: 'car', lotteries: { jspk6: '极' } },
  syxw: { sign: '选', color: '#8a5cd0', glyph: 'hash', lotteries: { gdsyxw: '粤', sdsyxw: '鲁', jxsyxw: '赣', shsyxw: '沪' } },
  mark6: { sign: '六', color: '#1f8f5a', glyph: 'ball', lotteries: { hk6: '港', jsmark6: '极' } },
  hash: { sign: '哈', color: '#5b6b7c', glyph: 'cube', lotteries: { hashssc: '时', hashffc: '分' } },
};

function lotteryTile(sign: string, family: Family): string {
  // The glyph is a faint backdrop that runs off the corner: it starts at 17 and is 36 wide, so it
  // ends at 53 of 48. The clip repeats the tile's rounded square to cut it there. The sign comes
  // last so that it lies on top.
  return picture(48, 48, tile(family.color,
    `<clipPath id="edge"><rect width="48" height="48" rx="16"/></clipPath><g clip-path="url(#edge)" opacity=".22">${glyph(family.glyph, { x: 17, y: 17, size: 36, ink: white })}</g>`
    + text(sign, { x: 24, y: 31.5, size: 21, color: white, weight: 700 })));
}

export const lotteries: Pictures = {};

// Groups and lotteries write into the same folder, so an id must differ from every group key and
// from the ids of other groups, or the later picture replaces the earlier.
for (const [group, family] of Object.entries(families)) {
  lotteries[`imgs/cty/${group}.png`] = lotteryTile(family.sign, family);
  // For example, `cqssc` gets 渝 on the colour and glyph of `ssc`.
  for (const [id, sign] of Object.entries(family.lotteries)) lotteries[`imgs/cty/${id}.png`] = lotteryTile(sign, family);
}

/** Marks chip play; laid over a lottery's whole tile. */
lotteries['imgs/cty/fd_game_sign.png'] = picture(48, 48,
  '<circle cx="39" cy="9" r="9" fill="#fff"/><circle cx="39" cy="9" r="7.6" fill="#b9852b"/>',
  text('筹', { x: 39, y: 12.6, size: 10, color: white, weight: 700 }));
