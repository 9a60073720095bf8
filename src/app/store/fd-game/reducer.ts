/*
 * Holds what chip play shows and what is selected in it. Loading a lottery first clears the odds
 * and keyboards, then fills in the lottery with its odds, and the keyboards when they are ready.
 * The selection has no list of its own: it lives in the keyboard items as `status` and
 * `betAmount`, so new keyboards replace it as well. Changes of mode, taps and resets therefore all
 * go through one helper that rewrites items.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getFdGameGroupCatalog } from '../../rules/chip/catalog';
import type { FdKeyboardGroup, FdKeyboardItem } from '../../rules/chip/fd-game';
import { oddsAtMode } from '../../rules/chip/prize-mode';
import type { CreditLotteryConfig } from '../../services/lottery.provider';
import { ChosenPlays, OpenedLottery, chosenPlays } from '../betting/chosen-plays';
import { GameEditMode } from '../game-group/actions';
import { LoginActions } from '../login/actions';
import { isOfAnotherYear } from '../master/mark-six';
import { Chip, FdGameActions, fdPlayActions } from './actions';

export interface FdGameState extends ChosenPlays {
  /** Chip play has been loaded. */
  activate: boolean;
  /**
   * Null from the start of a load until it succeeds, unless the same lottery is opened again
   * within the same year.
   */
  lottery: OpenedLottery | null;
  /**
   * Odds as the server sent them, with the lowest mode of each game, from which the shown odds are
   * counted again.
   */
  config: CreditLotteryConfig | null;
  /** The group that the play picker shows. */
  activeFdGameGroupID: string | null;
  /**
   * Each item carries its own stake, so a later change of the chip amount doesn't touch what is
   * already selected.
   */
  keyboards: FdKeyboardGroup[];
  /** The play can be offered. */
  keyboardsOK: boolean;
  /**
   * Survives leaving the page, but not a login.
   */
  mode: number | null;
  /**
   * Stands in for a game that has no lowest mode of its own.
   */
  minMode: number | null;
  maxMode: number | null;
  /** What a tap on a play of the picker's catalogue does. */
  fdGameMode: GameEditMode;
  /** What a tap on a chosen play does in the picker. */
  editGameSign: GameEditMode;
  /** The chip amount: the stake of whatever is selected next. */
  betAmount: number | null;
  chips: readonly Chip[];
}

const initial: FdGameState = {
  activate: false,
  lottery: null,
  config: null,
  myGameIDs: [],
  activeGameID: null,
  activeFdGameGroupID: null,
  keyboards: [],
  keyboardsOK: false,
  mode: null,
  minMode: null,
  maxMode: null,
  fdGameMode: GameEditMode.ADD,
  editGameSign: GameEditMode.ADD,
  betAmount: 0,
  chips: [],
};

/**
 * A mark belongs to the last chip tapped, so it is dropped when chips come from storage or the
 * keyboards are new.
 */
const unmarked = (chips: readonly Chip[]) => chips.map((chip) => ({ ...chip, check: false }));

/** Replaces the items that a change names. */
const withItems = (keyboards: FdKeyboardGroup[], change: (item: FdKeyboardItem) => Partial<FdKeyboardItem> | null) =>
  keyboards.map((group) => ({
    ...group,
    keyboards: group.keyboards.map((item) => {
      // Null leaves the item as the same object; the groups around it are copied in either case.
      const changes = change(item);
      return changes ? { ...item, ...changes } : item;
    }),
  }));

/**
 * Clears status and stake together, because an item that isn't selected has a stake of null.
 */
const unselected = (state: FdGameState): FdGameState => ({
  ...state,
  keyboards: withItems(state.keyboards, ({ status }) => (status ? { status: false, betAmount: null } : null)),
});

/** Without a lottery; only the mode is kept. */
export function emptyFdGame({ mode }: FdGameState): FdGameState {
  // The chosen plays go too, so they have to be stored before this runs.
  return { ...initial, mode };
}

/**
 * An action may be named in more than one `on`; the handlers then run in the order listed.
 * `LoadSuccess` first takes over its payload and is later passed to `unselected`, which clears the
 * keyboards that came out of that.
 */
export const fdGameReducer = createReducer(
  initial,
  ...chosenPlays<FdGameState>(fdPlayActions),
  // Nobody bets on one lottery with another one's odds on the screen.
  on(FdGameActions.Load, (state, { payload }) =>
    sameCode(state.lottery?.lotteryID, payload.lotteryID) && !isOfAnotherYear(state.config)
      ? state
      : { ...state, lottery: null, config: null, keyboards: [], keyboardsOK: false },
  ),
  on(FdGameActions.LoadSuccess, (state, { payload }) => ({
    ...state,
    ...payload,
    activeFdGameGroupID: getFdGameGroupCatalog(payload.lottery.lotteryGroupID)[0].groupID,
    chips: unmarked(payload.chips),
  })),
  on(FdGameActions.RenewSuccess, (state, { payload: config }) => ({ ...state, config })),
  on(FdGameActions.LoadModeSuccess, (state, { payload }) => ({ ...state, ...payload })),
  on(FdGameActions.LoadKeyboardSuccess, (state, { payload }) => ({
    ...state,
    keyboards: payload,
    keyboardsOK: true,
    chips: unmarked(state.chips),
  })),
  on(FdGameActions.LoadKeyboardError, (state) => ({ ...state, keyboards: [], keyboardsOK: false })),

  on(FdGameActions.UpdateMode, (state, { payload: mode }) => ({
    ...state,
    mode,
    keyboards: withItems(state.keyboards, ({ odds, gameID }) => {
      // A lowest mode of 0 counts as none, hence `||`, since the odds are divided by it.
      const minMode = state.config?.games[gameID]?.minMode || state.minMode;
      // Starts from the basic `odds`, so repeated changes don't add up: 2 at mode 1850 with a
      // lowest mode of 1800 gives 2.055556. Without a lowest mode the odds stay as they are.
      return minMode ? { cOdds: oddsAtMode(odds, mode, minMode) } : null;
    }),
  })),
  on(FdGameActions.ToggleClickKeyboard, (state, { payload }) => ({
    ...state,
    keyboards: withItems(state.keyboards, ({ oddsCode, gameID, status }) =>
      oddsCode === payload.oddsCode && gameID === payload.gameID ? { status: !status, betAmount: status ? null : state.betAmount } : null,
    ),
  })),
  on(FdGameActions.ChangeBetAmount, (state, { payload }) => ({ ...state, betAmount: payload })),
  on(FdGameActions.AddBetAmount, (state, { payload: { betAmount, index } }) => ({
    ...state,
    betAmount: (state.betAmount ?? 0) + betAmount,
    chips: state.chips.map((chip, position) => ({ ...chip, check: chip.code === betAmount && position === index })),
  })),
  on(FdGameActions.Rest, FdGameActions.CreateOrderSuccess, FdGameActions.LoadSuccess, FdGameActions.UpdateFdGameIDSuccess, unselected),

  on(FdGameActions.UpdateFdGameListSign, (state, { payload }) => ({ ...state, editGameSign: payload })),
  on(FdGameActions.UpdateFdGameGroupID, (state, { payload }) => ({ ...state, activeFdGameGroupID: payload })),
  on(FdGameActions.RestPage, emptyFdGame),
  on(LoginActions.LoginSuccess, () => initial),
);
