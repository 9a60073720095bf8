import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { WsClient } from '../../core/push/ws-client';
import { DomainActions } from '../domain-health/actions';
import { LoginActions } from '../login/actions';
import { LoginPasswordActions } from '../login-password/actions';

@Injectable()
export class WsClientEffects {
  private readonly actions = inject(Actions);
  private readonly wsClient = inject(WsClient);

  readonly closeSocket$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(LoginActions.Logout, LoginPasswordActions.UpdateSuccess, DomainActions.ToRealMode, DomainActions.ToTestMode),
        tap(() => this.wsClient.closeSocket()),
      ),
    { dispatch: false },
  );
}
