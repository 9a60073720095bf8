import { memory } from '../device/memory';
import { CURRENT_LOTTERY_KEY } from './constants';
import { sameCode } from './helpers/numbers';
import { strToHex } from './helpers/text';

/** The lottery last opened on this device. */
export interface CurrentLottery {
  lotteryID: string;
  lotteryGroupID: string;
  lotteryName: string;
}

/** How it is named in the addresses of its pages. */
export const toAddress = ({ lotteryID, lotteryGroupID, lotteryName }: CurrentLottery) => ({
  lotteryID: strToHex(lotteryID),
  lotteryGroupID: strToHex(lotteryGroupID),
  lotteryName: strToHex(lotteryName),
});

export function getLotteryDatas(): CurrentLottery | null {
  const kept = memory.get<CurrentLottery>(CURRENT_LOTTERY_KEY);
  return kept?.lotteryID ? kept : null;
}

export function setLotteryDatas(lottery: CurrentLottery | null): void {
  const { lotteryID, lotteryGroupID, lotteryName } = lottery ?? {};
  void memory.set(CURRENT_LOTTERY_KEY, lottery && { lotteryID, lotteryGroupID, lotteryName });
}

/** For a page that closes: the page that follows may have stored its own lottery already. */
export function forgetLotteryDatas(own: CurrentLottery | null): void {
  if (sameCode(own?.lotteryID, getLotteryDatas()?.lotteryID)) setLotteryDatas(null);
}
