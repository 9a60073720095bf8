import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, showError, showPrompt } from '../../core/app-actions';
import { Loads } from '../../core/loads';
import type { NavRequest } from '../../core/nav/nav-request';
import type { UserInfo } from '../../services/account.provider';
import { getUserInfoState } from '../slices';
import { UserInfoActions } from '../user-info/actions';
import { isUserKnown } from '../user-info/selectors';

/** Gives what leads to a page that needs something of the account, or offers to set it. */
export function pageOrSettings() {
  const store = inject(Store);
  const user = store.selectSignal(getUserInfoState);
  const known = store.selectSignal(isUserKnown);
  const load = inject(Loads).of('userInfo');
  return (to: NavRequest, ready: (user: UserInfo) => unknown, message: string) => {
    if (ready(user())) return AppActions.NavPush(to);
    // What is on its way may bring what was just set. Asked for again, it would begin anew with each tap, and on a slow line never arrive.
    if (load.running()) return showPrompt('加载中，请稍后...');
    if (!known()) return [UserInfoActions.Load(), showError(null)];
    return AppActions.CreateCustomAlert({ message, okFun: () => store.dispatch(AppActions.NavPush({ page: 'SettingsPage' })) });
  };
}
