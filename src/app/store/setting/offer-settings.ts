import type { Store } from '@ngrx/store';
import { AppActions, showError } from '../../core/app-actions';
import type { NavRequest } from '../../core/nav/nav-request';
import type { UserInfo } from '../../services/account.provider';
import { UserInfoActions } from '../user-info/actions';
import { getUserInfoState, isUserKnown } from '../user-info/selectors';

/** Leads to a page that needs something of the account, or offers to set it. */
export function pageOrSettings(store: Store, to: NavRequest, ready: (user: UserInfo) => unknown, message: string) {
  if (ready(store.selectSignal(getUserInfoState)())) return AppActions.NavPush(to);
  if (!store.selectSignal(isUserKnown)()) return [UserInfoActions.Load(), showError(null)];
  return AppActions.CreateCustomAlert({ message, okFun: () => store.dispatch(AppActions.NavPush({ page: 'SettingsPage' })) });
}
