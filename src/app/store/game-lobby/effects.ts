/*
 * Loads the casino platforms of a lobby, opens the member's account on one of them and replaces
 * addresses that have been used. The answers don't go to the page but into the store, as Success
 * actions that the reducer files by lobby type and platform code. That is why the handlers carry
 * the lobby type or the platform's place over from the action that asked.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showPrompt, showSuccess } from '../../core/app-actions';
import { LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { received } from '../../core/door';
import { UtilProvider } from '../../core/util.provider';
import { CasinoProvider, accessShape, platformsShape } from '../../services/casino.provider';
import { follow } from '../follow';
import { read, unnoticed } from '../request';
import { getGameLobbyState } from '../slices';
import { openAccount } from '../transfer-accounts/open-account';
import { GameLobbyActions } from './actions';

/** The casino platforms by their kinds of games. */
@Injectable()
export class GameLobbyEffects {
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly util = inject(UtilProvider);
  private readonly state = inject(Store).selectSignal(getGameLobbyState);

  /**
   * What loading and refreshing have in common; they differ in how they show their progress and
   * failures.
   */
  private readonly platforms = {
    call: ({ payload }: { payload: number }) => this.casinoProvider.getCasinoList(payload),
    expects: platformsShape,
  } as const;

  /**
   * Asks only for a lobby whose list is absent. A list that arrived empty is still an array and
   * counts as loaded, so it isn't fetched again here.
   */
  readonly tryLoad$ = createEffect(
    follow(GameLobbyActions.TryLoad, ({ payload }) =>
      this.state().lobbyList[payload] ? AppActions.NoneAction(null) : GameLobbyActions.Load(payload),
    ),
  );

  readonly loadGameLobby$ = createEffect(
    read({
      ...this.platforms,
      on: GameLobbyActions.Load,
      // A refresh doesn't: another lobby may be on its way.
      fills: 'gameLobby',
      // The list itself doesn't say which lobby it is for; the type comes from the action, so the
      // answer to Load(2) is stored under 2.
      done: (list, { payload }) => GameLobbyActions.LoadSuccess({ lobbyType: payload, list }),
    }),
  );

  readonly refGameLobby$ = createEffect(
    read({
      ...this.platforms,
      on: GameLobbyActions.Refresher,
      done: (list, { payload }) => GameLobbyActions.RefresherSuccess({ lobbyType: payload, list }),
      network: 'skip',
      overlay: false,
      // Tells the page's refresher that the pull is over.
      finally: () => this.util.refresherComplete(LOBBY_REFRESHER_EVENT),
    }),
  );

  readonly openGame$ = createEffect(
    openAccount({
      on: GameLobbyActions.OpenGame,
      platform: ({ payload }) => payload.casinoCode,
      // Place and access go out together: the reducer needs the code to find the platform and the
      // lobby type to know where the address belongs.
      done: (account, { payload }) => GameLobbyActions.OpenGameSuccess({ ...payload, ...received(account, accessShape) }),
      shows: ({ payload }) => GameLobbyActions.Load(payload.lobbyType),
    }),
  );

  readonly openGameSuccess$ = createEffect(follow(GameLobbyActions.OpenGameSuccess, () => showSuccess('开通成功!')));

  /**
   * Asked for by CasinoEntrance once a stored address has had its 8 seconds. The options of
   * unnoticed come first, so the ones named here win over them.
   */
  readonly enterGame$ = createEffect(
    read({
      ...unnoticed,
      on: GameLobbyActions.EnterGame,
      call: ({ payload }) => this.casinoProvider.connectCasino(payload.casinoCode),
      expects: accessShape,
      done: (access, { payload }) => GameLobbyActions.EnterGameSuccess({ ...payload, ...access }),
      refused: showPrompt,
    }),
  );
}
