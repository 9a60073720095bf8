import { createHash } from 'node:crypto';
import { refuse, type Routes } from './call.ts';
import { openLottery } from './lotteries.ts';

/** Games on the hashes of blocks. Members bet by transferring coins, so all that the client needs are addresses. */
export const coinGames: Routes = {
  'GET app/coin/config/:coinID': ({ params }) => config(params.coinID),
  'GET app/coin/wallet/:coinID': ({ params }) => ({ walletAddress: walletAddress(coin(params.coinID).lotteryID) }),
};

/** Each game with what can be bet on, and what that pays. */
const games: Record<string, { name: string; odds: Record<string, number>; desc: string }> = {
  hashdx: {
    name: '哈希大小',
    odds: { 大: 1.95, 小: 1.95 },
    desc: '<p>取区块哈希的<b>最后一位数字</b>，0至4为小，5至9为大。</p><ol><li>转账后60秒内开奖。</li><li>奖金自动转回付款地址。</li></ol>',
  },
  hashds: {
    name: '哈希单双',
    odds: { 单: 1.95, 双: 1.95 },
    desc: '<p>取区块哈希的<b>最后一位数字</b>，判断单双。</p><img src="x" onerror="alert(1)"><script>alert(2)</script>',
  },
  hashniu: { name: '哈希牛牛', odds: { 庄闲: 1.9 }, desc: '<p>区块哈希的后五位与前五位比牛，牛大者胜。</p>' },
};

/** One bet of each game, and what it pays. */
export const coinBets = Object.values(games).map(({ name, odds }) => ({ gameName: name, odds: Object.values(odds)[0] }));

const coin = (coinID: string) => {
  const lottery = openLottery(coinID);
  return lottery.lotteryGroupID === 'hash' ? lottery : refuse('该彩种维护中，请稍候再试！');
};

function config(coinID: string) {
  const { lotteryName } = coin(coinID);
  // The banner is the second picture.
  const imgURL = 'assets/imgs/cty/hash.png,assets/imgs/home/banner_2.png';
  return {
    coinID,
    coinName: lotteryName,
    minMode: 10,
    maxMode: 5000,
    maxBonus: 10000,
    games: Object.entries(games).map(([gameID, { name, odds, desc }]) => ({
      gameID,
      gameName: name,
      imgURL,
      minMode: 10,
      maxMode: gameID === 'hashniu' ? 500 : 5000,
      gameDesc: desc,
      odds: Object.entries(odds).map(([oddsName, value]) => ({
        oddsName,
        odds: value,
        walletAddress: walletAddress(`${coinID} ${gameID} ${oddsName}`),
      })),
    })),
  };
}

const signs = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';

/** An address of the usual shape, which nobody owns. */
function walletAddress(purpose: string): string {
  const bytes = createHash('sha512').update(purpose).digest().subarray(0, 33);
  return `T${Array.from(bytes, (byte) => signs[byte % signs.length]).join('')}`;
}
