/*
 * Holds the table of casino platforms with their categories and games, and the check that a
 * platform is open. The keys of the table are the codes used for members' wallets, in requests and
 * in the book, so renaming one breaks entries that already carry it. The order of the table is the
 * order of the lists, and the first category serves as the fallback when a visit names no known
 * game.
 */
import { refuse } from './call.ts';

/** A platform of another operator, with its games. */
export interface CasinoPlatform {
  name: string;
  /** The lobbies in which it stands: 1 live casino, 2 electronic games, 3 sports. Nobody offers sports there yet. */
  lobbies: number[];
  /**
   * Keyed by the game type that is written to the book with each bet.
   */
  categories: Record<string, Category>;
  /** Not open yet. */
  announced?: boolean;
  /** Open, but nobody is let in. */
  busy?: boolean;
  remark?: string;
}

interface Category {
  name: string;
  /** How many games the list shows side by side. */
  cols: 1 | 2 | 3;
  games: CasinoGame[];
}

export interface CasinoGame {
  /**
   * Empty for the entry to the whole hall. A visit without a game looks for exactly this value.
   */
  gameID: string;
  gameName: string;
  remake: string;
  enableStatus: 0 | 1;
}

/**
 * The extra fields are spread last, so they override the defaults: no remark and open.
 */
const game = (gameID: string, gameName: string, more: Partial<CasinoGame> = {}): CasinoGame => ({
  ...{ gameID, gameName, remake: '', enableStatus: 1 },
  ...more,
});

const themes = ['水果', '海盗', '金瓶', '埃及', '龙门', '丛林', '星际', '武侠', '财神', '麻将', '西游', '糖果'];
const endings = ['拉霸', '传奇', '大冒险', '宝藏', '连环爆', '之夜', '狂欢节'];
/**
 * Twelve themes and seven endings give 84 different names, so with 95 games S85 is called the same
 * as S1; only the ID tells them apart. The closed test gets the index from 0: index % 7 === 3
 * closes S4, S11, S18 and so on.
 */
const slots = (count: number, closed: (index: number) => boolean) =>
  Array.from({ length: count }, (_, index) =>
    game(`S${index + 1}`, themes[index % themes.length] + endings[index % endings.length], { enableStatus: closed(index) ? 0 : 1 }),
  );

/**
 * AG, SEXY and OG share this one array, so a change to it shows in all three.
 */
const live: CasinoGame[] = [
  game('B1', '极速百家乐', { remake: '每局 20 秒，限红 10 至 50,000 元。' }),
  game('B2', '旗舰厅多台百家乐・龙虎・轮盘・骰宝一站式同时下注专享桌', { remake: '本桌仅限 VIP 会员。' }),
  game('', '进入大厅'),
];

export const casinoPlatforms: Record<string, CasinoPlatform> = {
  AG: {
    name: 'AG国际厅',
    lobbies: [1, 2],
    categories: {
      ROUND: { name: '真人视讯', cols: 2, games: live },
      SLOT: { name: '电子游艺', cols: 3, games: slots(95, (index) => index % 7 === 3) },
      HUNTER: { name: '捕鱼王', cols: 2, games: [game('H1', '捕鱼王'), game('H2', '捕鱼王之深海大富翁')] },
      SPORT: { name: '体育竞技', cols: 1, games: [game('', '体育竞技')] },
      YOPLAY: { name: 'YOPLAY', cols: 3, games: [game('Y1', '水果拉霸'), game('Y2', '疯狂赛车'), game('Y3', '森林舞会')] },
    },
    remark: '每周三 09:00-11:00 例行维护，请提前转出余额。',
  },
  SEXY: { name: 'SEXY真人', lobbies: [1], categories: { ROUND: { name: '真人百家乐', cols: 1, games: live } } },
  PT: {
    name: 'PT电子',
    lobbies: [2],
    categories: {
      // The whole first page is closed.
      SLOT: { name: '老虎机', cols: 3, games: slots(64, (index) => index < 30) },
      TABLE: { name: '桌面游戏', cols: 2, games: slots(7, () => false) },
      JACKPOT: { name: '累积奖池游戏', cols: 2, games: [] },
    },
  },
  VR: { name: 'VR彩票', lobbies: [2], categories: { LOTTERY: { name: 'VR彩票', cols: 2, games: [game('V1', 'VR赛车')] } } },
  OG: { name: 'OG东方馆', lobbies: [1], categories: { ROUND: { name: '真人视讯', cols: 2, games: live } }, busy: true },
  KY: { name: '开元棋牌', lobbies: [2], categories: { TABLE: { name: '棋牌', cols: 3, games: [] } }, announced: true },
  SPORT: {
    name: '体育竞技',
    lobbies: [1],
    categories: { FOOTBALL: { name: '足球', cols: 2, games: [] }, BASKETBALL: { name: '篮球', cols: 2, games: [] } },
    announced: true,
  },
};

/**
 * Looks at own keys only, so a code such as toString isn't taken for a platform. Unknown and
 * announced platforms get the same refusal; a busy one passes, and connect turns it away later.
 */
export function openPlatform(code: string): CasinoPlatform {
  const platform = Object.hasOwn(casinoPlatforms, code) ? casinoPlatforms[code] : undefined;
  return platform && !platform.announced ? platform : refuse('该平台暂未开放！');
}
