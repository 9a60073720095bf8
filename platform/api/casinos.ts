import { openWallet } from './book.ts';
import { refuse, type MemberCall, type Routes } from './call.ts';

/** Casino platforms of other operators, on which each member has wallets of their own. */
export const casinos: Routes = {
  'GET app/sin/lobby/list': lobby,
  'GET app/sin/open/:casinoCode': openAccount,
};

interface Platform {
  name: string;
  /** Game categories with their codes. */
  types: Record<string, string>;
  /** How many games the list shows side by side. */
  cols?: number;
  announced?: boolean;
  remark?: string;
}

const platforms: Record<string, Platform> = {
  AG: {
    name: 'AG国际厅',
    types: { LIVE: '真人视讯', SLOT: '电子游艺', HUNTER: '捕鱼王', SPORT: '体育竞技' },
    cols: 2,
    remark: '每周三 09:00-11:00 例行维护，请提前转出余额。',
  },
  SEXY: { name: 'SEXY真人', types: { LIVE: '真人百家乐' }, cols: 1 },
  PT: { name: 'PT电子', types: { SLOT: '老虎机', TABLE: '桌面游戏', JACKPOT: '累积奖池游戏' }, cols: 3 },
  VR: { name: 'VR彩票', types: { LOTTERY: 'VR彩票' }, cols: 2 },
  SPORT: { name: '体育竞技', types: { FOOTBALL: '足球', BASKETBALL: '篮球' }, announced: true },
};

function lobby({ member: { wallets } }: MemberCall) {
  return Object.entries(platforms).map(([casinoPfCode, { name, types, cols = 2, announced, remark = '' }]) => ({
    casinoPfCode,
    casinoPfName: name,
    casinoStatus: casinoPfCode in wallets ? 1 : 0,
    enableStatus: announced ? 0 : 1,
    balanceAmount: wallets[casinoPfCode] ?? 0,
    remark,
    casinoLobbyTypes: Object.entries(types).map(([casinoTypeCode, casinoTypeName]) => ({
      casinoTypeCode,
      casinoTypeName,
      cols: String(cols),
    })),
  }));
}

function openAccount({ member, params: { casinoCode }, origin }: MemberCall) {
  if (!Object.hasOwn(platforms, casinoCode) || platforms[casinoCode].announced) refuse('该平台暂未开放！');
  if (casinoCode in member.wallets) refuse('您已开通该平台！');
  openWallet(member, casinoCode);
  return { status: 1, connectURL: `${origin}/outside/casino` };
}
