import { createAction } from '@ngrx/store';
import { Topic } from '../../core/app-events';
import { payload } from '../../core/payload';
import type { LotteryConfig } from '../../services/lottery.provider';
import type { CheckResult } from '../../rules/check-result';
import type { GameContext } from '../../rules/play-config';
import type { OpenedLottery, PlayActions } from '../betting/chosen-plays';

/** One row of codes to choose from. */
export interface KeyboardGroup {
  title: string;
  keyboards: { code: string; status: boolean }[];
}

/** A position of plays that can be bet on several; its code is 1 while it is chosen. */
export interface PositionFlag {
  code: number;
  name: string;
}

/** What a check has passed is stored together with its result. */
type Checked<Change> = { checkResult: CheckResult } & Change;

export const GameActions = {
  Load: createAction('[game] Load', payload<OpenedLottery>()),
  LoadApi: createAction('[game] Load Api', payload<OpenedLottery & { myGameIDs: string[] | null }>()),
  /** What the open lottery offers may be old, behind the window over it. */
  Renew: createAction('[game] Renew', payload()),
  /** The official plays of the lottery being opened are ready. */
  LoadSuccess: createAction(
    '[game] Load Success',
    payload<{ lottery: OpenedLottery; lotteryConfig: LotteryConfig; myGameIDs: string[]; activeGameID: string }>(),
  ),
  /** The play that is shown has other odds or limits: what has been chosen on it stays. */
  RenewSuccess: createAction('[game] Renew Success', payload<{ lotteryConfig: LotteryConfig; memoryMode: number | null }>()),
  LoadContextSuccess: createAction(
    '[game] Load Context Success',
    payload<{ gameContext: GameContext; memoryMode: number | null; memoryUnit: number | null; memoryMultiCount: number | null }>(),
  ),
  LoadContextError: createAction('[game] Load Context Error', payload()),
  LoadKeyboardSuccess: createAction('[game] Load Keyboard Success', payload<KeyboardGroup[]>()),
  ResetItemSuccess: createAction('[game] Reset Item Success', payload<GameContext>()),
  ResetKeyboardSuccess: createAction('[game] Reset Keyboard Success', payload<GameContext>()),
  LoadCheckResultSuccess: createAction('[game] Load Check Result Success', payload<CheckResult>()),
  LoadCheckResultFail: createAction('[game] Load Check Result Fail', payload<string>()),

  UpdateKeyboard: createAction('[game] Update Keyboard', payload<KeyboardGroup[]>()),
  UpdateKeyboardSuccess: createAction(
    '[game] Update Keyboard Success',
    payload<Checked<{ keyboardGroups: KeyboardGroup[]; betNum: string }>>(),
  ),
  UpdateKeyboardFail: createAction('[game] Update Keyboard Fail', payload<string>()),
  ChangeBetNum: createAction('[game] Change BetNum', payload<string>()),
  UpdateBetNumSuccess: createAction('[game] Update BetNum Success', payload<Checked<{ betNum: string }>>()),
  UpdateBetNumFail: createAction('[game] Update BetNum Fail', payload<string>()),
  /** Position `i` is ticked with 1, and no longer with 0. */
  ChangeSubIDs: createAction('[game] Change SubIDs', payload<{ i: number; result: number }>()),
  UpdateSubIDs: createAction('[game] Update SubIDs', payload<PositionFlag[]>()),
  UpdateSubIDsSuccess: createAction('[game] Update SubIDs Success', payload<Checked<{ subIDs: PositionFlag[]; subID: string }>>()),
  UpdateSubIDsFail: createAction('[game] Update SubIDs Fail', payload<string>()),
  UpdateUnit: createAction('[game] Update Unit', payload<number>()),
  UpdateUnitSuccess: createAction('[game] Update Unit Success', payload<Checked<{ unit: number }>>()),
  UpdateUnitFail: createAction('[game] Update Unit Fail', payload<string>()),
  UpdateMode: createAction('[game] Update Mode', payload<number>()),
  UpdateModeSuccess: createAction('[game] Update Mode Success', payload<Checked<{ mode: number }>>()),
  UpdateModeFail: createAction('[game] Update Mode Fail', payload<string>()),
  /** Null while the field is empty. */
  UpdateMultiCount: createAction('[game] Update Multi Count', payload<number | null>()),
  UpdateMultiCountSuccess: createAction('[game] Update Multi Count Success', payload<Checked<{ multiCount: number | null }>>()),
  UpdateMultiCountFail: createAction('[game] Update Multi Count Fail', payload<string>()),

  ToggleSingleKeyboard: createAction('[game] Toggle Single Keyboard', payload<{ gIndex: number; index: number }>()),
  // The tools of a row.
  SelectAllKeyboard: createAction('[game] Select All Keyboard', payload<number>()),
  SelectBigKeyboard: createAction('[game] Select Big Keyboard', payload<number>()),
  SelectSmallKeyboard: createAction('[game] Select Small Keyboard', payload<number>()),
  SelectOddKeyboard: createAction('[game] Select Odd Keyboard', payload<number>()),
  SelectEvenKeyboard: createAction('[game] Select Even Keyboard', payload<number>()),
  SelectClearKeyboard: createAction('[game] Select Clear Keyboard', payload<number>()),

  UpdateGameIDSuccess: createAction('[game] Update GameID Success', payload<string>()),
  AddGame: createAction('[game] Add Game', payload<string>()),
  AddGameSuccess: createAction('[game] Add Game Success', payload<string>()),
  RemoveGameSuccess: createAction('[game] Remove Game Success', payload<string>()),
  SaveMyGameIDs: createAction('[game] Save MyGame IDS', payload<string>()),
  RestPage: createAction('[game] Rest Page', payload()),
  /** A bet came too late for its issue. */
  UpdateShowLoading: createAction('[game] Update Show Loading', payload<boolean>()),
  /** The sound of a closing issue. */
  UpdateAutoPlay: createAction('[game] Update Auto Play', payload<boolean>()),
};

export const playActions: PlayActions = {
  add: GameActions.AddGame,
  added: GameActions.AddGameSuccess,
  removed: GameActions.RemoveGameSuccess,
  shown: GameActions.UpdateGameIDSuccess,
  save: GameActions.SaveMyGameIDs,
};

/** The rules of the play that is now shown. */
export const GAME_CONTEXT_EVENT = new Topic<GameContext>('game-context');
