/** The plays that the picker shows under one heading. */
export interface PlayGroup {
  gameGroupID: string;
  gameGroupName: string;
  games: { gameID: string; gameName: string }[];
}

/** Each group by what its id adds to the family's prefix: its name, and its plays by what their ids add. */
type Table = Record<string, [name: string, plays: Record<string, string>]>;

const family = (prefix: string, table: Table): PlayGroup[] =>
  Object.entries(table).map(([id, [gameGroupName, plays]]) => ({
    gameGroupID: prefix + id,
    gameGroupName,
    games: Object.entries(plays).map(([play, gameName]) => ({ gameID: prefix + play, gameName })),
  }));

const kinds: Record<string, string> = {
  ixfs: '直选复式',
  ixds: '直选单式',
  ixzh: '直选组合',
  ixhz: '直选和值',
  ixkd: '直选跨度',
  ux120: '组选120',
  ux60: '组选60',
  ux30: '组选30',
  ux24: '组选24',
  ux20: '组选20',
  ux12: '组选12',
  ux10: '组选10',
  ux6: '组选6',
  ux5: '组选5',
  ux4: '组选4',
  u3fs: '组三复式',
  u3ds: '组三单式',
  u3dt: '组三胆拖',
  u6fs: '组六复式',
  u6ds: '组六单式',
  u6dt: '组六胆拖',
  uxfs: '组选复式',
  uxds: '组选单式',
  uxhz: '组选和值',
  uxbd: '组选包胆',
  uxhh: '混合组选',
  zhdxds: '总和大小单双',
  mixfs: '直选复式',
  mixds: '直选单式',
  muxfs: '组选复式',
  muxdt: '组选胆拖',
};

/** Plays of several kinds on the same positions. */
const each = (positions: string, name: string, wanted: string) =>
  Object.fromEntries(wanted.split(' ').map((kind) => [positions + kind, name + kinds[kind]]));

const fiveStar = 'ixfs ixds ixzh ux120 ux60 ux30 ux20 ux10 ux5 zhdxds';
const fourStar = 'ixfs ixds ixzh ux24 ux12 ux6 ux4';
const threeStar = 'ixfs ixds ixhz ixkd ixzh u3fs u3dt u6fs u3ds u6ds u6dt uxhz uxbd uxhh';
const twoStar = 'ixfs ixds ixhz ixkd uxfs uxds uxhz uxbd';

const pairs = { wq: '万千', wb: '万百', ws: '万十', wg: '万个', qb: '千百', qs: '千十', qg: '千个', bs: '百十', bg: '百个', sg: '十个' };
const dragons = (ending: string) => Object.fromEntries(Object.entries(pairs).map(([pair, name]) => [`qw2${pair}${ending}`, `${name}龙虎`]));

const fiveDigits: Table = {
  '5x': ['五星', each('5x11111', '五星', fiveStar)],
  q4: ['前四', each('4x11110', '前四', fourStar)],
  h4: ['后四', each('4x01111', '后四', fourStar)],
  q3: ['前三', each('3x11100', '前三', threeStar)],
  z3: ['中三', each('3x01110', '中三', threeStar)],
  h3: ['后三', each('3x00111', '后三', threeStar)],
  q2: ['前二', each('2x11000', '前二', twoStar)],
  h2: ['后二', each('2x00011', '后二', twoStar)],
  dwd: ['定位胆', { '1xdwd': '定位胆' }],
  bdw: [
    '不定位',
    {
      '3x111001mbdw': '前三一码',
      '3x011101mbdw': '中三一码',
      '3x001111mbdw': '后三一码',
      '3x111002mbdw': '前三二码',
      '3x011102mbdw': '中三二码',
      '3x001112mbdw': '后三二码',
      '4x111101mbdw': '前四一码',
      '4x111102mbdw': '前四二码',
      '4x011111mbdw': '后四一码',
      '4x011112mbdw': '后四二码',
      '5x111111mbdw': '五星一码',
      '5x111112mbdw': '五星二码',
      '5x111113mbdw': '五星三码',
      '5x111112mjc': '五星二码计次',
      '5x111113mjc': '五星三码计次',
    },
  ],
  dxds: ['大小单双', { '2x11000dxds': '前二大小单双', '2x00011dxds': '后二大小单双' }],
  qw: ['趣味', { qw1yffs: '一帆风顺', qw2hscs: '好事成双', qw3sxbx: '三星报喜', qw4sjfc: '四季发财' }],
  lh: ['龙虎和', dragons('lh')],
  newlh: ['龙虎', dragons('newlh')],
  r4: ['任选四', each('4r', '任四', 'ixfs ixds ux24 ux12 ux6 ux4')],
  r3: ['任选三', each('3r', '任三', 'ixfs ixds ixhz u3fs u6fs uxhh uxhz')],
  r2: ['任选二', each('2r', '任二', 'ixfs ixds ixhz uxfs uxds uxhz')],
};

const threeDigits: Table = {
  q3: ['三星', { ...each('q3', '', 'ixfs ixds'), ...each('', '', 'ixhz u3fs u3dt u6fs u6dt uxhh'), u3hz: '组三和值', u6hz: '组六和值' }],
  q2: ['前二', each('q2', '前二', 'ixfs ixds')],
  h2: ['后二', each('h2', '后二', 'ixfs ixds')],
  dwd: ['定位胆', { dwd1: '百位', dwd2: '十位', dwd3: '个位' }],
  qw: ['趣味', { bdw: '不定位', dxhz: '和值大小', qwjo: '奇偶', qwtlj: '拖拉机' }],
};

const sixCars: Table = {
  q: [
    '猜名次',
    {
      q1ixfs: '冠军',
      ...each('q2', '冠亚军', 'ixfs ixds'),
      ...each('q3', '前三名', 'ixfs ixds'),
      ...each('q4', '前四名', 'ixfs ixds'),
      ...each('q5', '前五名', 'ixfs ixds'),
    },
  ],
  dwd: ['定位胆', { dwd: '定位胆' }],
  dxds: [
    '大小单双',
    { '1xdx': '冠军大小', '2xdx': '亚军大小', '3xdx': '季军大小', '1xds': '冠军单双', '2xds': '亚军单双', '3xds': '季军单双' },
  ],
  hz: ['和值', { q2hz: '冠亚和值', q3hz: '冠亚季和值' }],
  r: ['任选', { ...each('r2', '任二', 'ixfs ixds'), ...each('r3', '任三', 'ixfs ixds'), r2hz: '任二和值', r3hz: '任三和值' }],
};

const numerals = ['一', '二', '三', '四', '五', '六', '七', '八'];
const places = Object.fromEntries(numerals.map((numeral, index) => [`dwd${index + 1}x`, `第${numeral}位`]));

/** Some numbers of which all are drawn, or five when there are more. */
const freePicks = (id: string, way: string, from = 1, to = 8) =>
  Object.fromEntries(
    numerals.slice(from - 1, to).map((numeral, index) => {
      const hits = Math.min(from + index, 5);
      return [`${id}${from + index}z${hits}`, `${numeral}中${numerals[hits - 1]}${way}`];
    }),
  );

const without = (ids: RegExp, groups: PlayGroup[]) =>
  groups.map((group) => ({ ...group, games: group.games.filter(({ gameID }) => !ids.test(gameID)) }));

/** By lottery group. Mark Six and hash lotteries have no official plays. */
export const playGroups: Record<string, PlayGroup[]> = {
  ssc: family('ssc', fiveDigits),
  gpssc: family('klc', fiveDigits),
  gpoffic: without(/4x\d+mbdw|2x\d+uxbd/, family('ffc', fiveDigits)),
  dp3d: family('fc3d', threeDigits),
  pcdd: family('pcdd', threeDigits),
  pk6: family('pk6', sixCars),
  pk10: family('pk10', {
    ...sixCars,
    dwd: ['定位胆', { dwd: '定位胆', dwd0: '前五定位胆', dwd1: '后五定位胆' }],
    lh: ['龙虎', { '1xlh': '一V十', '2xlh': '二V九', '3xlh': '三V八', '4xlh': '四V七', '5xlh': '五V六' }],
  }),
  k3: family('k3', {
    hz: ['和值', { '3xhz': '和值' }],
    '3th': ['三同号', { '3thbz': '三同号单选', '3thtx': '三同号通选' }],
    '2th': ['二同号', { '2thbz': '二同号单选', '2thfs': '二同号复选' }],
    '3bt': ['三不同号', { '3btbz': '三不同号标准', '3btdt': '三不同号胆拖' }],
    '2bt': ['二不同号', { '2btbz': '二不同号标准', '2btdt': '二不同号胆拖' }],
    '3lh': ['三连号', { '3lhtx': '三连号通选', '3lhbz': '三连号单选' }],
  }),
  klsf: family('klsf', {
    dwd: ['定位胆', places],
    lz: [
      '连直连组',
      { q2ixfs: '二连直', q2uxfs: '二连组', q3ixfs: '前三直选', h3ixfs: '后三直选', q3uxfs: '前三组选', h3uxfs: '后三组选' },
    ],
    rx: ['任选', freePicks('rx', '', 1, 5)],
    dt: ['胆拖', freePicks('dt', '胆拖', 2, 5)],
  }),
  syxw: family('syxw', {
    q3: ['前三', each('q3', '前三', 'mixfs mixds muxfs muxdt')],
    z3: ['中三', each('z3', '中三', 'mixfs mixds muxfs muxdt')],
    h3: ['后三', each('h3', '后三', 'mixfs mixds muxfs muxdt')],
    q2: ['前二', each('q2', '前二', 'mixfs mixds muxfs muxdt')],
    h2: ['后二', each('h2', '后二', 'mixfs mixds muxfs muxdt')],
    bdw: ['不定位', { q3bdw: '前三不定位', z3bdw: '中三不定位', h3bdw: '后三不定位' }],
    dwd: ['定位胆', { '1xdwd': '定位胆' }],
    qw: ['趣味', { qwds: '定单双', qwzs: '猜中数' }],
    rxfs: ['任选复式', freePicks('rxfs', '复式')],
    rxds: ['任选单式', freePicks('rxds', '单式')],
    rxdt: ['任选胆拖', freePicks('rxdt', '胆拖', 2)],
  }),
};
