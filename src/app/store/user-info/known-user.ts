import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, defer, first } from 'rxjs';
import { Loads } from '../../core/loads';
import type { UserInfo } from '../../services/account.provider';
import { getUserInfoState } from '../slices';
import { UserInfoActions } from './actions';
import { isUserKnown } from './selectors';

/** The member's own record, for pages that need it: after a reload in the browser it is still on its way, or couldn't be had. */
export function knownUser(): Observable<UserInfo> {
  const store = inject(Store);
  const known = store.selectSignal(isUserKnown);
  const load = inject(Loads).of('userInfo');
  return defer(() => {
    if (!known() && !load.running()) store.dispatch(UserInfoActions.Load());
    return store.select(getUserInfoState).pipe(first(({ userName }) => userName !== ''));
  });
}
