import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { DomainActions } from '../../store/domain-health/actions';
import { perform } from '../../store/follow';
import { LoginPasswordActions } from '../../store/login-password/actions';
import { LoginActions } from '../../store/login/actions';
import { WsClient } from './ws-client';

@Injectable()
export class WsClientEffects {
  private readonly wsClient = inject(WsClient);

  readonly closeSocket$ = createEffect(
    perform([LoginActions.Logout, LoginPasswordActions.UpdateSuccess, DomainActions.ToRealMode, DomainActions.ToTestMode], () =>
      this.wsClient.closeSocket(),
    ),
  );
}
