/*
 * Fetches the casino halls when their segment is chosen, fetches them again after an account is
 * opened or a transfer made, and opens accounts. A normal load and a pull to refresh share the
 * same request settings and both store their result through LoadCasinoSuccess. The refresh shows
 * no overlay and gives way to a normal load.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions, showSuccess } from '../../core/app-actions';
import { LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { CasinoProvider, hallsShape } from '../../services/casino.provider';
import { follow } from '../follow';
import { read } from '../request';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { openAccount } from '../transfer-accounts/open-account';
import { LobbySegment, NewGameLobbyActions } from './actions';

/** The casino halls of the lobby. */
@Injectable()
export class NewGameLobbyEffects {
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly util = inject(UtilProvider);

  private readonly halls = {
    call: () => this.casinoProvider.getCasinoLobbyList(),
    fills: 'casinos',
    expects: hallsShape,
    done: NewGameLobbyActions.LoadCasinoSuccess,
  } as const;

  /**
   * Code 2, the casinos, loads the halls anew each time it is chosen; another code becomes
   * NoneAction and asks for nothing.
   */
  readonly tryLoad$ = createEffect(
    follow(NewGameLobbyActions.ChangeSegment, ({ payload }) =>
      payload === LobbySegment.CASINOS ? NewGameLobbyActions.LoadCasino() : AppActions.NoneAction(null),
    ),
  );

  readonly reload$ = createEffect(
    follow([NewGameLobbyActions.OpenGameSuccess, TransferAccountsActions.TransferSuccess], () => NewGameLobbyActions.LoadCasino()),
  );

  readonly loadGameLobby$ = createEffect(
    read({
      ...this.halls,
      on: NewGameLobbyActions.LoadCasino,
      // Who has gone back to the lotteries waits for nothing there, and isn't told that the halls have failed.
      ends: [NewGameLobbyActions.ChangeSegment],
    }),
  );

  readonly refLottery$ = createEffect(
    read({
      ...this.halls,
      on: NewGameLobbyActions.Refresher,
      overlay: false,
      // It may have begun before a transfer, and would bring the old amounts back.
      ends: [NewGameLobbyActions.LoadCasino],
      // Has to run after a failure and offline too, or the refresher would stay open.
      finally: () => this.util.refresherComplete(LOBBY_REFRESHER_EVENT),
    }),
  );

  /**
   * The platform's code travels on in OpenGameSuccess, so the opened hall can be told from the
   * others before the reload is answered.
   */
  readonly openGame$ = createEffect(
    openAccount({
      on: NewGameLobbyActions.OpenGame,
      platform: ({ payload }) => payload,
      done: (_, { payload }) => NewGameLobbyActions.OpenGameSuccess(payload),
      shows: () => NewGameLobbyActions.LoadCasino(),
    }),
  );

  readonly openGameSuccess$ = createEffect(follow(NewGameLobbyActions.OpenGameSuccess, () => showSuccess('开通成功!')));
}
