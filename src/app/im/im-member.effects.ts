/*
 * Wires up the loading of the contacts: `loadRows` gets the action that asks for them, the
 * database query to run and the action for its rows.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ImMemberActions } from '../store/im-member/actions';
import { ImMemberProvider } from './sql/im-member.provider';
import { loadRows } from './load-rows';

@Injectable({ providedIn: 'root' })
export class ImMemberEffects {
  private readonly imMemberProvider = inject(ImMemberProvider);

  readonly cLoadMembers$ = createEffect(
    loadRows(ImMemberActions.LoadMemberList, () => this.imMemberProvider.selectList(), ImMemberActions.LoadMemberSuccess),
  );
}
