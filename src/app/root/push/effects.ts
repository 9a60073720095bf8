/*
 * Closes the push socket when the session ends, which also makes the WsClient forget its token and
 * its line.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { perform } from '../../store/follow';
import { WsClient } from './ws-client';

@Injectable()
export class WsClientEffects {
  private readonly wsClient = inject(WsClient);

  readonly closeSocket$ = createEffect(perform(AppActions.SessionEnded, () => this.wsClient.closeSocket()));
}
