/*
 * Answers LoadGroupUserList, which is dispatched once the tables exist, by reading the stored
 * group users and handing them to the store with LoadGroupUserListSuccess.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ImGroupUserActions } from '../store/im-group-user/actions';
import { loadRows } from './load-rows';
import { ImGroupUserProvider } from './sql/im-group-user.provider';

@Injectable({ providedIn: 'root' })
export class ImGroupUserEffects {
  private readonly imGroupUserProvider = inject(ImGroupUserProvider);

  readonly loadGroupUserList$ = createEffect(
    loadRows(
      ImGroupUserActions.LoadGroupUserList,
      () => this.imGroupUserProvider.selectList(),
      ImGroupUserActions.LoadGroupUserListSuccess,
    ),
  );
}
