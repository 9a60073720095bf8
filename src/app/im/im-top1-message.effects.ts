import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ImTop1MessageActions } from '../store/im-top1-message/actions';
import { loadRows } from './load-rows';
import { ImMessageProvider } from './sql/im-message.provider';

@Injectable({ providedIn: 'root' })
export class ImTop1MessageEffects {
  private readonly imMessageProvider = inject(ImMessageProvider);

  readonly loadMessage$ = createEffect(
    loadRows(
      ImTop1MessageActions.LoadTop1MessageList,
      () => this.imMessageProvider.selectTop1List(),
      ImTop1MessageActions.LoadTop1MessageListSuccess,
    ),
  );
}
