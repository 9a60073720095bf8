/*
 * Holds the fixed catalogue of lotteries by group, and gives members the part of it they need. The
 * groups are built once, when the module loads: each lottery gets defaults that follow from its
 * family, then the traits that set it apart. The list that members see is this same shared array,
 * or a copy with addresses for those who have a VR wallet. Others look up open lotteries here, and
 * the draws make their drums from the same groups.
 */
import { refuse, type Routes } from './call.ts';
import { familyOf, type FamilyID } from './families.ts';

/** What the operator offers to play, and what members like to play. */
export const lotteries: Routes = {
  'GET app/cty/list': { entering: ({ member, origin }) => offer('VR' in member.wallets && origin) },
  'GET app/cty/fav/list': { entering: ({ member }) => favourites[member.userName] ?? [] },
};

/** By member. One of them is closed; most members have none. */
const favourites: Partial<Record<string, string[]>> = {
  demo: ['cqssc', 'wfssc', 'bjpk10', 'jsk3', 'hk6', 'xy28', 'gdsyxw', 'hashffc', 'fc3d'],
  player: ['cqssc', 'wfssc'],
};

export interface Lottery {
  lotteryID: string;
  lotteryName: string;
  lotteryGroupID: FamilyID;
  /**
   * Only lotteries with 1 are drawn and can be opened for betting; closed ones still stand in the
   * list.
   */
  enableStatus: 0 | 1;
  gameMode: number;
  /** 2 marks lotteries that are played with chips alone. */
  type: 1 | 2;
  imgURL: string;
  /**
   * Set for lotteries that another platform runs: they get no drum of their own in the draws.
   */
  casinoPfCode?: string;
  /**
   * Never part of the catalogue itself, as it depends on the request; it is added to copies.
   */
  connectURL?: string;
}

export interface LotteryGroup {
  lotteryGroupID: FamilyID;
  lotteryGroupName: string;
  pfCode?: string;
  lotteries: Lottery[];
}

const CLOSED = { enableStatus: 0 } as const;
const OFFICIAL = { gameMode: 1 } as const;
/** Says so though its family has no chip plays. */
const BOTH = { gameMode: 0 } as const;
const CHIPS = { gameMode: 2, type: 2 } as const;
const OF_VR = { casinoPfCode: 'VR', imgURL: 'assets/imgs/new-lobby/VR.png' };

/**
 * The ID and the group are left out because they come from where a lottery stands in the table.
 */
type Traits = Partial<Omit<Lottery, 'lotteryID' | 'lotteryGroupID'>>;

const group = (lotteryGroupID: FamilyID, lotteryGroupName: string, lotteries: Record<string, [name: string, ...traits: Traits[]]>) => ({
  lotteryGroupID,
  lotteryGroupName,
  lotteries: Object.entries(lotteries).map(([lotteryID, [lotteryName, ...traits]]): Lottery => {
    const imgURL = `assets/imgs/cty/${lotteryID}.png`;
    const gameMode = familyOf(lotteryGroupID).chips ? 0 : 1;
    // Later objects win, so traits override the defaults. The family k3 has no chip plays, which
    // makes gameMode 1; for hbk3 the trait CHIPS then turns that into 2 and type into 2.
    return Object.assign({ lotteryID, lotteryName, lotteryGroupID, enableStatus: 1, gameMode, type: 1, imgURL }, ...traits);
  }),
});

/**
 * The order matters: the draws count the open lotteries without a casinoPfCode and take each one's
 * offset and numbering from its place. jsffc is at index 5, so it is shifted by 85 seconds and
 * uses the second numbering. Opening wfssc, which stands before it, would move it to index 6, with
 * 102 seconds and the third numbering.
 */
export const lotteryGroups: LotteryGroup[] = [
  group('ssc', '时时彩', { cqssc: ['重庆时时彩'], xjssc: ['新疆时时彩'], tjssc: ['天津时时彩', OFFICIAL] }),
  group('gpssc', '分分彩', { ffssc: ['分分时时彩'], sfssc: ['三分时时彩', CHIPS], wfssc: ['五分时时彩', CLOSED] }),
  group('gpoffic', '官方高频彩', { jsffc: ['极速分分彩'], hnffc: ['河内分分彩'] }),
  group('pk10', '赛车', { bjpk10: ['北京赛车'], jspk10: ['极速赛车'], xyft: ['幸运飞艇'] }),
  group('pk6', '六车赛', { jspk6: ['极速六车赛'] }),
  group('k3', '快三', { jsk3: ['江苏快三'], ahk3: ['安徽快三', BOTH], gxk3: ['广西快三'], hbk3: ['湖北快三', CHIPS] }),
  group('syxw', '11选5', { gdsyxw: ['广东11选5'], sdsyxw: ['山东11选5'], jxsyxw: ['江西11选5'], shsyxw: ['上海11选5'] }),
  group('klsf', '快乐十分', { gdklsf: ['广东快乐十分'], cqklsf: ['重庆快乐十分'], hnklsf: ['湖南快乐十分'] }),
  group('pcdd', 'PC蛋蛋', { xy28: ['幸运28'], jnd28: ['加拿大28', CHIPS] }),
  group('mark6', '六合彩', { hk6: ['香港六合彩', CHIPS], jsmark6: ['极速六合彩', CHIPS] }),
  group('dp3d', '低频彩', { fc3d: ['福彩3D'], pl3: ['排列三'] }),
  group('hash', '哈希彩', { hashssc: ['哈希时时彩'], hashffc: ['哈希分分彩'] }),
  group('kl8', '快乐8', { bjkl8: ['北京快乐8', CLOSED] }),
  { ...group('vr', 'VR彩票', { vrracing: ['VR赛车', OF_VR], vrssc: ['VR三分彩', OF_VR] }), pfCode: 'VR' },
];

/** Games of the platform VR carry an address for those who have an account there. */
function offer(vrOrigin: string | false): LotteryGroup[] {
  if (!vrOrigin) return lotteryGroups;
  const connect = (lottery: Lottery) => (lottery.casinoPfCode ? { ...lottery, connectURL: `${vrOrigin}/outside/vr` } : lottery);
  // Groups and lotteries are copied, since the array is shared by all members and must not keep
  // one request's address.
  return lotteryGroups.map((each) => ({ ...each, lotteries: each.lotteries.map(connect) }));
}

/** A lottery that is open, or a refusal. */
export function openLottery(lotteryID: unknown): Lottery {
  // Strict comparison: a value that isn't text matches nothing and is refused like an unknown ID.
  const lottery = lotteryGroups.flatMap(({ lotteries }) => lotteries).find((each) => each.lotteryID === lotteryID);
  return lottery?.enableStatus ? lottery : refuse('该彩种维护中，请稍候再试！');
}
