import type { Store } from '@ngrx/store';
import { AppActions, showError } from '../../core/app-actions';
import type { PageName } from '../../core/nav/page-table';
import type { UserInfo } from '../../services/account.provider';
import { UserInfoActions } from '../user-info/actions';
import { getUserInfoState, isUserKnown } from '../user-info/selectors';

/** For members who want to go on without what their account still lacks. */
export const offerSettings = (store: Store, message: string) =>
  AppActions.CreateCustomAlert({ message, okFun: () => store.dispatch(AppActions.NavPush({ page: 'SettingsPage' })) });

/** Leads to a page that needs something of the account, or offers to set it. */
export function pageOrSettings(store: Store, page: PageName, ready: (user: UserInfo) => unknown, message: string) {
  if (!store.selectSignal(isUserKnown)()) return [UserInfoActions.Load(), showError(null)];
  return ready(store.selectSignal(getUserInfoState)()) ? AppActions.NavPush({ page }) : offerSettings(store, message);
}
