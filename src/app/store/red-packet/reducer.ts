import { createReducer, on } from '@ngrx/store';
import type { RedPacketPrize } from '../../services/home.provider';
import { HomeActions } from '../home/actions';
import { LoginActions } from '../login/actions';

export interface RedPacketState {
  /** How many may be opened, as last reported. */
  redPacketNumber: number | null;
  /** What was in the last one; null while it is being opened. */
  redPacket: RedPacketPrize | null;
}

const initial: RedPacketState = { redPacketNumber: null, redPacket: null };

export const redPacketReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(
    HomeActions.GetModalRedPacketNumberSuccess,
    HomeActions.UpdateModalRedPacketNumber,
    HomeActions.ChangeModalRedPacketNumber,
    (state, { payload }) => ({ ...state, redPacketNumber: payload }),
  ),
  // The prize before must not be taken for the one in this packet.
  on(HomeActions.GetRedPacket, (state) => ({ ...state, redPacket: null })),
  on(HomeActions.GetModalRedPacketSuccess, HomeActions.RedPacketUnopened, (state, { payload }) => ({ ...state, redPacket: payload })),
);
