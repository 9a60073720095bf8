import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { finalize } from 'rxjs';
import { AppActions, showSuccess } from '../../core/app-actions';
import { AppEvents, LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { CasinoProvider } from '../../services/casino.provider';
import { follow } from '../follow';
import { LoginActions } from '../login/actions';
import { request } from '../request';
import { openAccount } from '../transfer-accounts/open-account';
import { LobbySegment, NewGameLobbyActions } from './actions';

/** The casino halls of the lobby. */
@Injectable()
export class NewGameLobbyEffects {
  private readonly casinoProvider = inject(CasinoProvider);
  private readonly events = inject(AppEvents);

  private readonly halls = {
    call: () => this.casinoProvider.getCasinoLobbyList(),
    fills: 'casinos',
    expects: 'list',
    done: NewGameLobbyActions.LoadCasinoSuccess,
    ends: [LoginActions.LoginSuccess],
  } as const;

  readonly tryLoad$ = createEffect(
    follow(NewGameLobbyActions.ChangeSegment, ({ payload }) =>
      payload === LobbySegment.CASINOS ? NewGameLobbyActions.LoadCasino() : AppActions.NoneAction(null),
    ),
  );

  readonly loadGameLobby$ = createEffect(
    request({
      ...this.halls,
      on: [NewGameLobbyActions.LoadCasino, NewGameLobbyActions.OpenGameSuccess, '[transfer-accounts] Transfer Success'],
    }),
  );

  readonly refLottery$ = createEffect(
    request({
      ...this.halls,
      on: NewGameLobbyActions.Refresher,
      call: () => this.casinoProvider.getCasinoLobbyList().pipe(finalize(() => this.events.publish(LOBBY_REFRESHER_EVENT, undefined))),
      overlay: false,
    }),
  );

  readonly openGame$ = createEffect(openAccount(NewGameLobbyActions.OpenGame, NewGameLobbyActions.OpenGameSuccess));

  readonly openGameSuccess$ = createEffect(follow(NewGameLobbyActions.OpenGameSuccess, () => showSuccess('开通成功!')));
}
