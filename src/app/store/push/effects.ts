/*
 * Closes the push socket when the session or the server mode changes: on logout, after a new login
 * password, and on a switch between real and test mode. Nothing here opens it again.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { WsClient } from '../../core/push/ws-client';
import { DomainActions } from '../domain-health/actions';
import { perform } from '../follow';
import { LoginPasswordActions } from '../login-password/actions';
import { LoginActions } from '../login/actions';

@Injectable()
export class WsClientEffects {
  private readonly wsClient = inject(WsClient);

  readonly closeSocket$ = createEffect(
    perform([LoginActions.Logout, LoginPasswordActions.UpdateSuccess, DomainActions.ToRealMode, DomainActions.ToTestMode], () =>
      this.wsClient.closeSocket(),
    ),
  );
}
