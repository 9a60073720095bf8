/*
 * Holds the chip menus that the lottery families show, as groups of plays. `play` and `group` only
 * shape the entries, and `ownGroup` wraps a play that has no siblings. Each play lists the server
 * plays behind it: their order is the order of the boards, and the first one sets the prize modes,
 * so reordering them changes more than the display.
 */
import { type FdGameCatalogEntry, type FdGameGroup, FdKeyboardType } from './fd-game';

const { NORMAL, BUTTON, ORDERS, ZODIAC } = FdKeyboardType;

/**
 * A play with no list of server plays stands for the one with its own id: `play('ssc5z1', …)` gets
 * `['ssc5z1']`.
 */
const play = (value: string, name: string, type: FdKeyboardType, gamesIDs: readonly string[] = [value]): FdGameCatalogEntry => ({
  value,
  name,
  type,
  gamesIDs,
});

const group = (groupID: string, groupName: string, games: readonly FdGameCatalogEntry[]): FdGameGroup => ({
  groupID,
  groupName,
  games,
});

const ownGroup = (game: FdGameCatalogEntry): FdGameGroup => group(game.value, game.name, [game]);

/**
 * The 龙虎 play has ten server plays, one for each pair among five places: 5 × 4 / 2.
 */
export const FIVE_DIGIT_CHIPS = [
  play('sscdwd', '1-5球', NORMAL, ['ssc1stdwd', 'ssc2nddwd', 'ssc3rddwd', 'ssc4thdwd', 'ssc5thdwd']),
  play('ssclmp', '两面', BUTTON, ['ssc1stlmp', 'ssc2ndlmp', 'ssc3rdlmp', 'ssc4thlmp', 'ssc5thlmp']),
  play('ssc3h', '三星和值', BUTTON, ['ssc3qxt', 'ssc3zxt', 'ssc3hxt', 'ssc2qhz', 'ssc2hhz', 'ssc5qhz']),
  play('ssclhd', '龙虎', BUTTON, [
    'sscwqlh',
    'sscwblh',
    'sscwslh',
    'sscwglh',
    'sscqblh',
    'sscqslh',
    'sscqglh',
    'sscbslh',
    'sscbglh',
    'sscsglh',
  ]),
  play('ssc5z1', '全5中1', NORMAL),
  play('ssc5douniu', '斗牛', BUTTON),
].map(ownGroup);

/**
 * The ids count places from 0, so 0st to 9th cover 第1-10名.
 */
export const PK10_CHIPS = [
  play('pkstdwd', '第1-10名', NORMAL, [
    'pk100stdwd',
    'pk101nddwd',
    'pk102rddwd',
    'pk103thdwd',
    'pk104thdwd',
    'pk105thdwd',
    'pk106thdwd',
    'pk107thdwd',
    'pk108thdwd',
    'pk109thdwd',
  ]),
  play('pkstdxds', '两面', BUTTON, [
    'pk100stdxds',
    'pk101nddxds',
    'pk102rddxds',
    'pk103thdxds',
    'pk104thdxds',
    'pk105thdxds',
    'pk106thdxds',
    'pk107thdxds',
    'pk108thdxds',
    'pk109thdxds',
  ]),
  play('pk10gyfs', '冠亚组合', BUTTON),
  play('pk10gyhz', '冠亚和值', BUTTON),
].map(ownGroup);

/**
 * 形态色波 takes its modes from pcddsb, which stands before the play's own id.
 */
export const PCDD_CHIPS = [
  play('pcdddxds', '两面盘', BUTTON, ['pcdddxds', 'pcddhhdxds', 'pcddjdjx']),
  play('pcddxt', '形态色波', BUTTON, ['pcddsb', 'pcddxt']),
  play('pcddtm', '特码', NORMAL),
  play('pcddqw', '趣味', BUTTON),
].map(ownGroup);

/**
 * `buildFdKeyboards` finds these plays by object identity to give them all 49 numbers, so the
 * mark6 menu must hold this very group, not a copy.
 */
export const LIAN_MA = group('lianma', '连码', [
  play('lm2qz', '二全中', NORMAL),
  play('lm2zt', '二中特', NORMAL),
  play('lm2tc', '特串', NORMAL),
  play('lm3qz', '三全中', NORMAL),
  play('lm3z2', '三中二', NORMAL),
  play('lm4qz', '四全中', NORMAL),
]);

/**
 * Plays that need several picks for a bet must also be in `PICKS_PER_BET` in count.ts under the
 * same id; otherwise each selected item counts as one bet.
 */
export const MARK6_CHIPS = [
  group('zhengma', '正码', [
    play('zhengma1', '正码1', NORMAL),
    play('zhengma2', '正码2', NORMAL),
    play('zhengma3', '正码3', NORMAL),
    play('zhengma4', '正码4', NORMAL),
    play('zhengma5', '正码5', NORMAL),
    play('zhengma6', '正码6', NORMAL),
  ]),
  group('tema', '特码', [play('tema', '特码', NORMAL)]),
  group('duping', '独平', [play('duping', '独平', NORMAL)]),
  group('banbo', '半波', [play('banbo', '半波', ORDERS)]),
  group('shengxiao', '生肖', [play('texiao', '特肖', ZODIAC), play('yixiao', '一肖', ZODIAC), play('liuxiao', '六肖', ZODIAC)]),
  group('weishu', '尾数', [play('weishu', '尾数', ORDERS)]),
  group('buzhong', '不中', [
    play('bz5', '五不中', NORMAL),
    play('bz6', '六不中', NORMAL),
    play('bz7', '七不中', NORMAL),
    play('bz8', '八不中', NORMAL),
    play('bz9', '九不中', NORMAL),
    play('bz10', '十不中', NORMAL),
  ]),
  LIAN_MA,
  group('lianxiao', '连肖', [
    play('erlxz', '二连肖中', ZODIAC),
    play('erlxbz', '二连肖不中', ZODIAC),
    play('sanlxz', '三连肖中', ZODIAC),
    play('sanlxbz', '三连肖不中', ZODIAC),
    play('silxz', '四连肖中', ZODIAC),
    play('silxbz', '四连肖不中', ZODIAC),
  ]),
];
