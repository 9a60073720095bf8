/*
 * Names the events of the wallets' page. A transfer begins with `CheckTransfer`, whose payload
 * goes on as that of `Transfer` once its amount passes. Both successes carry a text, but not of
 * one kind: `OpenGameSuccess` has the platform's code, `TransferSuccess` the message to show.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoBalance, CasinoTransferRequest } from '../../services/casino.provider';

export const TransferAccountsActions = {
  Load: createAction('[transfer-accounts] Load', payload()),
  LoadSuccess: createAction('[transfer-accounts] Load Success', payload<CasinoBalance[]>()),
  /** Opens the member's account on a platform; the payload is its code. */
  OpenGame: createAction('[transfer-accounts] Open Game', payload<string>()),
  OpenGameSuccess: createAction('[transfer-accounts] Open Game Success', payload<string>()),
  CheckTransfer: createAction('[transfer-accounts] Check Transfer', payload<CasinoTransferRequest>()),
  Transfer: createAction('[transfer-accounts] Transfer', payload<CasinoTransferRequest>()),
  TransferSuccess: createAction('[transfer-accounts] Transfer Success', payload<string>()),
  RevertPage: createAction('[transfer-accounts] Revert Page', payload()),
};
