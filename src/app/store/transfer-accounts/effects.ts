/*
 * Loads the wallets, moves money and opens accounts. `CheckTransfer` leads to `Transfer` and that
 * to `TransferSuccess`, which shows its message and leaves the page. Both successes come back to
 * `Load`, so the list is read again after each change.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions, showPrompt, showSuccess } from '../../core/app-actions';
import { CasinoProvider, CasinoTransferRequest, walletsShape } from '../../services/casino.provider';
import { follow } from '../follow';
import { payloadCheck } from '../form';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { change, read } from '../request';
import { TransferAccountsActions } from './actions';
import { openAccount } from './open-account';

/** The member's wallets on outside platforms, and the money that moves between them and the main balance. */
@Injectable()
export class TransferAccountsEffects {
  private readonly casinoProvider = inject(CasinoProvider);

  /**
   * Neither success brings a balance, so the wallets have to be asked for again.
   */
  readonly reload$ = createEffect(
    follow([TransferAccountsActions.OpenGameSuccess, TransferAccountsActions.TransferSuccess], () => TransferAccountsActions.Load()),
  );

  readonly load$ = createEffect(
    read({
      on: TransferAccountsActions.Load,
      call: () => this.casinoProvider.getCasinoBalanceList(),
      fills: 'transferAccounts',
      expects: walletsShape,
      done: (wallets) => TransferAccountsActions.LoadSuccess(wallets),
      overlay: false,
      ends: [TransferAccountsActions.RevertPage],
    }),
  );

  /**
   * The condition describes what is refused: a `credit` of 0 or an empty one makes `!credit` true
   * and stops there, while 100 goes on to `Transfer`.
   */
  readonly checkTransfer$ = createEffect(
    payloadCheck<CasinoTransferRequest>(
      TransferAccountsActions.CheckTransfer,
      [[({ credit }) => !credit, '转账金额不能为空或者为0!']],
      TransferAccountsActions.Transfer,
    ),
  );

  readonly transfer$ = createEffect(
    change({
      on: TransferAccountsActions.Transfer,
      // Picks the three fields by name, so whatever else the payload may hold is not sent.
      call: ({ transferType, credit, casinoCode }) => this.casinoProvider.doTransfer({ transferType, credit, casinoCode }),
      done: () => TransferAccountsActions.TransferSuccess('转账成功!'),
      // It is also reached from the halls, which show the wallets, too.
      shows: () => [TransferAccountsActions.Load(), NewGameLobbyActions.LoadCasino()],
      money: true,
      doubt: {
        name: '[transfer-accounts] Transfer',
        // Any type but 'IN' reads as a transfer out: platform 'X', 'IN' and 50 give 'X转入50元', and
        // with another type 'X转出50元'.
        about: ({ transferType, credit, casinoCode }) => `${casinoCode}${transferType === 'IN' ? '转入' : '转出'}${credit}元`,
        records: '真人账变记录',
      },
    }),
  );

  /**
   * The prompt is listed before the step back, and its text is the payload set in `transfer$`.
   */
  readonly transferSuccess$ = createEffect(
    follow(TransferAccountsActions.TransferSuccess, ({ payload }) => [showPrompt(payload), AppActions.NavPop()]),
  );

  readonly openGame$ = createEffect(
    openAccount({
      on: TransferAccountsActions.OpenGame,
      platform: ({ payload }) => payload,
      // The answer may be null, so the code is taken from the action; the reducer finds the wallet
      // by it.
      done: (_, { payload }) => TransferAccountsActions.OpenGameSuccess(payload),
      shows: () => TransferAccountsActions.Load(),
    }),
  );

  readonly openGameSuccess$ = createEffect(follow(TransferAccountsActions.OpenGameSuccess, () => showSuccess('开通成功!')));
}
