import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { FdKeyboardGroup, FdKeyboardItem } from '../../rules/chip/fd-game';
import type { CreditLotteryConfig } from '../../services/lottery.provider';
import type { CreditOrderItem } from '../../services/order.provider';
import type { OpenedLottery } from '../betting/chosen-plays';
import type { GameEditMode } from '../game-group/actions';

/** Tapping it adds its value to the chip amount. */
export interface Chip {
  code: number;
  /** It was tapped last. */
  check: boolean;
}

/** What the device remembers of chip play. */
interface Remembered {
  myGameIDs: string[] | null;
  betAmount: number;
  chips: readonly Chip[];
}

type FdItemID = Pick<FdKeyboardItem, 'oddsCode' | 'gameID'>;

/** What a bet was, for the screen that shows its success. */
export interface FdReceipt extends OpenedLottery {
  lotteryName: string;
  issueNO: string;
  totalBetAmount: number;
}

export const FdGameActions = {
  Load: createAction('[fd-game] Load', payload<OpenedLottery>()),
  LoadApi: createAction('[fd-game] Load Api', payload<Remembered & { lottery: OpenedLottery }>()),
  /** Renews what the device remembers of a lottery. What is on the screen keeps its odds until the next visit. */
  LoadApiRef: createAction('[fd-game] Load Api Ref', payload<string>()),
  LoadSuccess: createAction(
    '[fd-game] Load Success',
    payload<
      Remembered & { activate: true; lottery: OpenedLottery; config: CreditLotteryConfig; myGameIDs: string[]; activeGameID: string }
    >(),
  ),
  /** The play that is shown has other odds or limits: what is selected on it stays. */
  RenewSuccess: createAction('[fd-game] Renew Success', payload<CreditLotteryConfig>()),
  LoadModeSuccess: createAction('[fd-game] Load Mode Success', payload<{ mode: number; maxMode: number; minMode: number }>()),
  LoadKeyboardSuccess: createAction('[fd-game] Load Keyboard Success', payload<FdKeyboardGroup[]>()),
  LoadKeyboardError: createAction('[fd-game] Load Keyboard Error', payload()),

  UpdateMode: createAction('[fd-game] Update Mode', payload<number>()),
  ClickClickKeyboard: createAction('[fd-game] Click Click Keyboard', payload<FdItemID>()),
  ToggleClickKeyboard: createAction('[fd-game] Toggle Click Keyboard', payload<FdItemID>()),
  /** Replaces the selection of one keyboard. */
  SelectKeyboardByNums: createAction('[fd-game] Select Keyboard By Nums', payload<{ index: number; nums: readonly (string | number)[] }>()),
  /** Null while what is typed is no amount. */
  ChangeBetAmount: createAction('[fd-game] Change BetAmount', payload<number | null>()),
  AddBetAmount: createAction('[fd-game] Add BetAmount', payload<{ betAmount: number; index: number }>()),
  Rest: createAction('[fd-game] Rest', payload()),

  CreateOrder: createAction('[fd-game] Create Order', payload()),
  /** The selection as it was when the button was tapped. */
  SendOrder: createAction('[fd-game] Send Order', payload<{ orders: readonly CreditOrderItem[]; receipt: FdReceipt }>()),
  CreateOrderSuccess: createAction('[fd-game] Create Order Success', payload<FdReceipt & { redPacketAmount: number }>()),

  UpdateFdGameIDSuccess: createAction('[fd-game] Update Fd GameID Success', payload<string>()),
  AddFdGame: createAction('[fd-game] Add Fd Game', payload<string>()),
  AddFdGameSuccess: createAction('[fd-game] Add Fd Game Success', payload<string>()),
  RemoveFdGameSuccess: createAction('[fd-game] Remove Fd Game Success', payload<string>()),
  SaveMyFdGameIDs: createAction('[fd-game] Save My Fd Game IDS', payload<string>()),
  UpdateFdGameListSign: createAction('[fd-game] Update Fd Game List Sign', payload<GameEditMode>()),
  UpdateFdGameGroupID: createAction('[fd-game] Update Fd Game Group Id', payload<string>()),
  RestPage: createAction('[fd-game] Rest Page', payload()),
};

/** Those that change the menu of plays. */
export const fdPlayActions = {
  add: FdGameActions.AddFdGame,
  added: FdGameActions.AddFdGameSuccess,
  removed: FdGameActions.RemoveFdGameSuccess,
  shown: FdGameActions.UpdateFdGameIDSuccess,
  save: FdGameActions.SaveMyFdGameIDs,
};
