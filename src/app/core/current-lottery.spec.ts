/*
 * Writes, reads and clears the lottery last opened: a reader gets a record with an id or null.
 */
import { CURRENT_LOTTERY_KEY } from './constants';
import { getLotteryDatas, setLotteryDatas } from './current-lottery';

describe('the lottery last opened', () => {
  it('is kept without what else its tile carries, until it is cleared', () => {
    const hk6 = { lotteryID: 'hk6', lotteryGroupID: 'mark6', lotteryName: '香港六合彩' };
    expect(getLotteryDatas()).toBeNull();
    // The cast lets `noTrend` pass the type check; `toEqual` would fail if it were stored too.
    setLotteryDatas({ ...hk6, noTrend: true } as typeof hk6);
    expect(getLotteryDatas()).toEqual(hk6);
    setLotteryDatas(null);
    expect(getLotteryDatas()).toBeNull();
  });

  it('is none when the device holds something else', () => {
    // The text breaks off after the colon, so it can't be parsed.
    localStorage.setItem(CURRENT_LOTTERY_KEY, '{"lotteryID":');
    expect(getLotteryDatas()).toBeNull();
  });
});
