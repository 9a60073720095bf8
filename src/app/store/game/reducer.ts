/*
 * Holds the state of the official play page and the pure transitions between its states. A lottery
 * arrives with its config and menu, then the context of the shown play sets mode, unit, multiple
 * and positions, and then the rows are filled in. Later changes come as success actions that carry
 * the changed fields together with a fresh check result. Closing the page keeps the amounts,
 * whereas logging in drops them too.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { CheckResult } from '../../rules/check-result';
import { round6 } from '../../rules/round6';
import type { GameConfig, LotteryConfig } from '../../services/lottery.provider';
import { ChosenPlays, OpenedLottery, chosenPlays } from '../betting/chosen-plays';
import { LoginActions } from '../login/actions';
import { GameActions, KeyboardGroup, PositionFlag, playActions } from './actions';
import { positionFlags } from './positions';

/** Official play. */
export interface GameState extends ChosenPlays {
  /**
   * Null until a lottery has loaded, and again after the page closes.
   */
  lottery: OpenedLottery | null;
  lotteryConfig: LotteryConfig | null;
  /** False while the rules don't know the play that is shown. */
  success: boolean;
  /** Empty for plays whose numbers are typed. */
  keyboardGroups: KeyboardGroup[];
  /**
   * Built anew with all codes 0 whenever a play's context loads or its keyboard is reset.
   */
  subIDs: PositionFlag[];
  /** Of the last change that passed: none that failed is ever held. */
  checkResult: Omit<CheckResult, 'success' | 'errorMessage'> & { success: boolean | null; errorMessage: string | null };
  betNum: string;
  /** The codes of `subIDs`, empty until one is ticked. */
  subID: string;
  /**
   * Can be null while the amount is empty; loading a play without a remembered value sets 1.
   */
  multiCount: number | null;
  mode: number | null;
  unit: number | null;
  /** A bet came too late for its issue. */
  showLoading: boolean;
  /** The sound of the closing issue. */
  autoPlay: boolean;
}

const initial: GameState = {
  lottery: null,
  lotteryConfig: null,
  myGameIDs: [],
  success: true,
  activeGameID: null,
  keyboardGroups: [],
  subIDs: [],
  checkResult: { success: null, errorMessage: null, betCount: 0, betAmount: 0, bonusAmount: 0 },
  betNum: '',
  subID: '',
  multiCount: 1,
  mode: null,
  unit: null,
  showLoading: false,
  autoPlay: false,
};

/**
 * Null when no play is shown, no config has arrived, or the config doesn't offer the shown play.
 */
export const activeConfig = ({ lotteryConfig, activeGameID }: Pick<GameState, 'lotteryConfig' | 'activeGameID'>): GameConfig | null =>
  (activeGameID !== null && lotteryConfig?.games[activeGameID]) || null;

/**
 * The remembered mode if it lies within the play's limits, both included, and the lottery lets
 * modes be chosen; otherwise the highest. With limits 1800 to 1900, 1850 stays and 1901 becomes
 * 1900. A remembered 0 or null also gives the highest.
 */
function openingMode(state: GameState, remembered: number | null): number | null {
  const play = activeConfig(state);
  if (!play) return null;
  const allowed = remembered && remembered >= play.minMode && remembered <= play.maxMode;
  return allowed && !sameCode(state.lotteryConfig?.isDragMode, 0) ? remembered : play.maxMode;
}

/** Some plays count with the dust of binary fractions. */
const rounded = (checkResult: CheckResult): CheckResult => ({ ...checkResult, betAmount: round6(checkResult.betAmount) });

/** Without a lottery, but with the amounts last used. */
export function emptyGame({ unit, mode, multiCount }: GameState): GameState {
  // The three amounts must follow the spread, or the initial values would overwrite them.
  return { ...initial, unit, mode, multiCount };
}

export const gameReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(GameActions.LoadSuccess, (state, { payload }) => ({ ...state, ...payload })),
  on(GameActions.RenewSuccess, (state, { payload: { lotteryConfig, memoryMode } }) => {
    // The new config goes in first because `openingMode` takes the limits from the state it is
    // given. If 1900 was remembered and the new highest mode is 1850, the mode becomes 1850; rows,
    // unit and multiple are untouched.
    const renewed = { ...state, lotteryConfig };
    return { ...renewed, mode: openingMode(renewed, memoryMode) };
  }),
  on(GameActions.LoadContextSuccess, (state, { payload }) => ({
    ...state,
    success: true,
    mode: openingMode(state, payload.memoryMode),
    unit: payload.memoryUnit ?? 1,
    multiCount: payload.memoryMultiCount ?? 1,
    subIDs: positionFlags(payload.gameContext.subType),
  })),
  on(GameActions.LoadContextError, (state) => ({ ...state, success: false, keyboardGroups: [] })),
  on(GameActions.LoadKeyboardSuccess, (state, { payload }) => ({ ...state, keyboardGroups: payload })),
  on(GameActions.ResetItemSuccess, (state) => ({ ...state, betNum: '', subID: '' })),
  on(GameActions.ResetKeyboardSuccess, (state, { payload }) => ({
    ...state,
    keyboardGroups: [],
    betNum: '',
    subID: '',
    subIDs: positionFlags(payload.subType),
  })),
  on(GameActions.LoadCheckResultSuccess, (state, { payload }) => ({ ...state, checkResult: rounded(payload) })),
  on(
    GameActions.UpdateKeyboardSuccess,
    GameActions.UpdateBetNumSuccess,
    GameActions.UpdateSubIDsSuccess,
    GameActions.UpdateUnitSuccess,
    GameActions.UpdateModeSuccess,
    GameActions.UpdateMultiCountSuccess,
    (state, { payload }) => ({ ...state, ...payload, checkResult: rounded(payload.checkResult) }),
  ),
  ...chosenPlays<GameState>(playActions),
  on(GameActions.RestPage, emptyGame),
  on(GameActions.UpdateShowLoading, (state, { payload }) => ({ ...state, showLoading: payload })),
  on(GameActions.UpdateAutoPlay, (state, { payload }) => ({ ...state, autoPlay: payload })),
);
