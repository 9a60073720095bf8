/*
 * Holds the lottery catalogue and the IDs the member has chosen from it.
 */
import { createReducer, on } from '@ngrx/store';
import type { LotteryGroup } from '../../services/lottery.provider';
import { LoginActions } from '../login/actions';
import { LotteryActions } from './actions';

export interface LotteryState {
  lotteryGroups: LotteryGroup[];
  /** The chosen lotteries, in the order of choosing. */
  myLotteryIds: string[];
}

const initial: LotteryState = { lotteryGroups: [], myLotteryIds: [] };

/**
 * LoadMyLotterySuccess keeps just the IDs that are open in the catalogue held at that moment, so
 * LoadSuccess has to come first: with no groups yet, every ID would be dropped. ToggleLottery goes
 * by the payload's `isChecked`, the state before the tap: true removes the ID, otherwise it is
 * added at the end.
 */
export const lotteryReducer = createReducer(
  initial,
  on(LotteryActions.LoadSuccess, (state, { payload }) => ({ ...state, lotteryGroups: payload })),
  on(LotteryActions.LoadMyLotterySuccess, (state, { payload }) => ({
    ...state,
    myLotteryIds: payload.filter((id) => openLotteries(state.lotteryGroups).some(({ lotteryID }) => lotteryID === id)),
  })),
  on(LotteryActions.ToggleLottery, (state, { payload: { lotteryID, isChecked } }) => ({
    ...state,
    myLotteryIds: isChecked ? state.myLotteryIds.filter((id) => id !== lotteryID) : [...state.myLotteryIds, lotteryID],
  })),
  on(LoginActions.LoginSuccess, (state) => ({ ...state, lotteryGroups: state.lotteryGroups.map(withoutAccounts) })),
);

/**
 * Flattens the groups in catalogue order. The comparison is strict, so a status of "1" as text
 * would count as closed.
 */
export const openLotteries = (groups: readonly LotteryGroup[]) =>
  groups.flatMap(({ lotteries }) => lotteries).filter(({ enableStatus }) => enableStatus === 1);

/** Whoever logs in must not enter an outside platform with the account of the member before. */
const withoutAccounts = (group: LotteryGroup): LotteryGroup => ({
  ...group,
  lotteries: group.lotteries.map((lottery) => ({ ...lottery, connectURL: undefined })),
});
