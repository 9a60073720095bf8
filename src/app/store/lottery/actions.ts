import { createAction } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { payload } from '../../core/payload';
import type { Lottery, LotteryGroup } from '../../services/lottery.provider';

export interface CheckableLottery extends Lottery {
  /** It is one of the chosen lotteries. */
  isChecked: boolean;
}

export const LotteryActions = {
  /** Loads the catalogue unless there is one. */
  TryLoad: createAction('[lottery] Try Load', payload()),
  Load: createAction('[lottery] Load', payload()),
  Refresher: createAction('[lottery] Refresher', payload()),
  LoadSuccess: createAction('[lottery] Load Success', payload<LotteryGroup[]>()),
  LoadMyLotterySuccess: createAction('[lottery] Load My Lottery Success', payload<string[]>()),
  LoadFavLotteryIds: createAction('[lottery] Load FAV Lottery IDS', payload()),
  ToggleLottery: createAction('[lottery] Toggle Lottery', payload<CheckableLottery>()),
  SaveMyLottery: createAction('[lottery] Save My Lottery', payload()),
};

/** The answer to whoever would play a lottery that is closed: its page goes. */
export const lotteryClosed = () => AppActions.LoadFailAndPop('该彩种维护中，请稍候再试！');
