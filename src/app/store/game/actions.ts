import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const GameActions = {
  /** The official plays of the lottery being opened are ready. */
  LoadSuccess: createAction('[game] Load Success', payload<{ lottery: { lotteryID: string; lotteryGroupID: string } }>()),
  RestPage: createAction('[game] Rest Page', payload()),
};
