import { CURRENT_LOTTERY_KEY } from './constants';
import { sameCode } from './helpers/numbers';

/** The lottery last opened on this device. */
export interface CurrentLottery {
  lotteryID: string;
  lotteryGroupID: string;
  lotteryName: string;
}

export function getLotteryDatas(): CurrentLottery | null {
  try {
    return JSON.parse(localStorage.getItem(CURRENT_LOTTERY_KEY) ?? 'null');
  } catch {
    return null;
  }
}

export function setLotteryDatas(lottery: CurrentLottery | null): void {
  const { lotteryID, lotteryGroupID, lotteryName } = lottery ?? {};
  localStorage.setItem(CURRENT_LOTTERY_KEY, JSON.stringify(lottery && { lotteryID, lotteryGroupID, lotteryName }));
}

/** For a page that closes: the page that follows may have stored its own lottery already. */
export function forgetLotteryDatas(own: CurrentLottery | null): void {
  if (sameCode(own?.lotteryID, getLotteryDatas()?.lotteryID)) setLotteryDatas(null);
}
